namespace Tiles;

/// <summary>What the newest scene starts from.</summary>
public sealed class SceneActivationContextContainer
{
    public SceneActivationContext? SceneActivationContext { get; set; }
}
