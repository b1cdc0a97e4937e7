namespace Tiles;

public interface ITileMatcher
{
    /// <summary>The tiles to match now, or null. The hand already holds the added tile.</summary>
    Tile[]? GetTilesToMatch(IReadOnlyList<Tile> tilesInHand, Tile addedTile);
}
