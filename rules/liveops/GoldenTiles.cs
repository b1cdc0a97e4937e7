namespace Tiles;

/// <summary>The golden-tiles event as one game takes part in it.</summary>
public sealed class GoldenTiles(GoldenTilesConfig config)
{
    public GoldenTilesConfig Config { get; } = config;
}
