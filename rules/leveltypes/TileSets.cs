namespace Tiles;

public static class TileSets
{
    /// <summary>Classic and teleporting tiles match in threes, match-four tiles as their name says.</summary>
    public const int TilesPerMatch = 3;

    /// <summary>The tiles of the hand with this icon and this type, if any is given, when there are exactly so many.</summary>
    public static Tile[]? Find(IReadOnlyList<Tile> tilesInHand, int count, int tileIcon, char? tileType = null)
    {
        Tile[]? set = null;
        var found = 0;
        for (var i = 0; i < tilesInHand.Count; i++)
        {
            var tile = tilesInHand[i];
            if (tile.TileIcon != tileIcon || (tileType != null && tile.TileType != tileType)) continue;
            if (found < count) (set ??= new Tile[count])[found] = tile;
            found++;
        }
        return found == count ? set : null;
    }
}
