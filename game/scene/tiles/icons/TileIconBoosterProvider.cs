/*
 * Answers with its one icon for a single tile id and with null otherwise, so that a caller can go
 * on to another provider.
 */
using Engine;

namespace Tiles;

/// <summary>The icon of transformed tiles.</summary>
public sealed class TileIconBoosterProvider(TileTransformBoosterIconData transformBoosterIconData) : ITileIconProvider, ITileIconCountProvider
{
    public int IconsCount => 1;

    public Sprite? GetIcon(Tile tile) => GetIcon(tile.TileIcon);

    public Sprite? GetIcon(int tileIcon) => tileIcon == TileTransformBoosterIconData.Id ? transformBoosterIconData.Icon : null;
}
