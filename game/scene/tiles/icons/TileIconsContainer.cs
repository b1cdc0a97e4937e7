using Engine;

namespace Tiles;

/// <summary>The icons that come with the game.</summary>
public sealed class TileIconsContainer
{
    public IReadOnlyList<Sprite> Icons { get; init; } = TileArt.Icons;
}
