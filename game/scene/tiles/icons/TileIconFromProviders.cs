using Engine;

namespace Tiles;

/// <summary>Asks one provider after the other; the first icon counts.</summary>
public sealed class TileIconFromProviders(ITileIconProvider[] iconProviders) : ITileIconProvider
{
    public Sprite? GetIcon(Tile tile) => GetIcon(tile.TileIcon);

    public Sprite? GetIcon(int tileIcon)
    {
        foreach (var provider in iconProviders)
        {
            if (provider.GetIcon(tileIcon) is { } icon) return icon;
        }

        return null;
    }
}
