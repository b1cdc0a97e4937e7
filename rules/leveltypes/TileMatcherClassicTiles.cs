namespace Tiles;

/// <summary>Three equal icons match, whatever the types of their tiles.</summary>
public sealed class TileMatcherClassicTiles : ITileMatcher
{
    public Tile[]? GetTilesToMatch(IReadOnlyList<Tile> tilesInHand, Tile addedTile) =>
        TileType.IsTileIconSupported(addedTile.TileType) ? TileSets.Find(tilesInHand, TileSets.TilesPerMatch, addedTile.TileIcon) : null;
}
