using Engine;

namespace Tiles;

/// <summary>The pictures on the tiles. Null for an icon that the provider does not know.</summary>
public interface ITileIconProvider
{
    Sprite? GetIcon(Tile tile);
    Sprite? GetIcon(int tileIcon);
}
