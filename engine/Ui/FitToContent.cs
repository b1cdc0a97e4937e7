namespace Engine;

/// <summary>Gives its object the size that the content prefers.</summary>
public sealed class FitToContent : Component
{
    public bool Width { get; set; }

    public bool Height { get; set; }

    internal bool Fits(int axis) => Enabled && (axis == 0 ? Width : Height);
}
