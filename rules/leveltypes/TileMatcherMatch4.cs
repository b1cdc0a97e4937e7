/*
 * Matches when the hand holds exactly four match-four tiles with the added tile's icon.
 */
namespace Tiles;

public sealed class TileMatcherMatch4 : ITileMatcher
{
    public Tile[]? GetTilesToMatch(IReadOnlyList<Tile> tilesInHand, Tile addedTile) =>
        addedTile.TileType == TileType.Match4 ? TileSets.Find(tilesInHand, 4, addedTile.TileIcon, TileType.Match4) : null;
}
