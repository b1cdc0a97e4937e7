namespace Tiles;

static class TileSets
{
    /// <summary>All tiles of the hand that are equal to this one, when there are exactly so many.</summary>
    public static Tile[]? FindEqual(IReadOnlyList<Tile> tilesInHand, int count, int tileIcon, char? tileType = null)
    {
        var found = 0;
        for (var i = 0; i < tilesInHand.Count; i++)
        {
            if (IsEqual(tilesInHand[i])) found++;
        }
        return found == count ? [.. tilesInHand.Where(IsEqual)] : null;

        bool IsEqual(Tile tile) => tile.TileIcon == tileIcon && (tileType == null || tile.TileType == tileType);
    }
}
