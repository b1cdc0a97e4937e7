using Engine;

namespace Tiles;

/// <summary>The icon that the transform booster gives to tiles.</summary>
public sealed class TileTransformBoosterIconData
{
    public const int Id = -2;

    public Sprite Icon { get; init; } = Sprite.Svg("art/tiles/wild", 104, 104);
}
