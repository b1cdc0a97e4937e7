/*
 * Turns the container's icon list by the offset of the game model, so that the same tile id can
 * show another picture.
 */
using Engine;

namespace Tiles;

/// <summary>The built-in icons, which each chapter begins at another place.</summary>
public sealed class TileIconWithOffsetProvider(IGameModel gameModel, TileIconsContainer iconsContainer) : ITileIconProvider, ITileIconCountProvider
{
    public int IconsCount => Icons.Count;
    public int IconsOffset => gameModel.IconsOffset;
    public IReadOnlyList<Sprite> Icons => iconsContainer.Icons;

    public Sprite? GetIcon(Tile tile) => GetIcon(tile.TileIcon);

    public Sprite? GetIcon(int tileIcon)
    {
        if (tileIcon < 0 || tileIcon >= IconsCount) return null;
        // An offset outside the list counts as 0. With 10 icons and offset 4, id 7 gives 11 % 10 =
        // 1.
        var offset = IconsOffset > 0 && IconsOffset < IconsCount ? IconsOffset : 0;
        return Icons[(tileIcon + offset) % IconsCount];
    }
}
