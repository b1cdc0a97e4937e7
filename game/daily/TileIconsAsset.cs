using Engine;

namespace Tiles;

/// <summary>The icons that a scrapbook brings for its tiles.</summary>
public sealed class TileIconsAsset
{
    public IReadOnlyList<Sprite> IconTextures { get; init; } = [];
}
