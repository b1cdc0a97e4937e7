namespace Tiles;

public sealed class TilesUnlockedOverlayIntent
{
    /// <summary>The level just completed.</summary>
    public int Level { get; init; }

    /// <summary>The first picture of the new chapter.</summary>
    public int IconsOffset { get; init; }
}
