namespace Tiles;

/// <summary>The golden tiles of one level.</summary>
public sealed record GoldenTilesConfig
{
    public bool IsActive { get; init; }
    public int GoldenTilesCount { get; init; }

    /// <summary>The icon that all golden tiles of the level share.</summary>
    public int GoldenTileIcon { get; init; }
}
