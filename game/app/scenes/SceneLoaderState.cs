namespace Tiles;

/// <summary>Apart from the loader, for those that must not depend on it.</summary>
public sealed class SceneLoaderState
{
    public bool IsDuringTransition { get; set; }

    public string? ActiveScene { get; set; }
}
