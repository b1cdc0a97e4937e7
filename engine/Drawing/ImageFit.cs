namespace Engine;

public enum ImageFit
{
    /// <summary>Sliced when the sprite has a border, else stretched.</summary>
    Auto,
    Stretch,
    Slice,
    Cover,
    KeepRatio,
}
