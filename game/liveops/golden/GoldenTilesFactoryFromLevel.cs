/*
 * Create asks the generator for candidates, a count and a selection, gilds the chosen tiles, hands
 * them to the mechanics and returns the level's state.
 */
using Engine;

namespace Tiles;

/// <summary>Gilds some tiles of a new level while the event runs.</summary>
public sealed class GoldenTilesFactoryFromLevel(GoldenTileFacade facade, GoldenTilesGenerator generator) : IFactory<IBoard, GoldenTiles>
{
    public GoldenTiles Create(IBoard board)
    {
        var tiles = facade.IsPlayedInGame ? Gild(board) : [];
        // Needed for an empty list too: it sets the level's count to 0 and lets go of the tiles of
        // the game before.
        facade.Mechanics.BeginLevel(tiles);
        // The golden tiles share one picture, so the first one's icon stands for them all.
        return new(tiles is [var first, ..] ? new() { IsActive = true, GoldenTilesCount = tiles.Count, GoldenTileIcon = first.TileIcon } : new());
    }

    List<Tile> Gild(IBoard board)
    {
        var candidates = generator.GetTilesToConvert(board);
        if (candidates.Count == 0) return [];
        var count = generator.GetGoldenTilesCount(candidates);
        if (count == 0) return [];
        var golden = generator.SelectGoldenTiles(candidates, count);
        foreach (var tile in golden)
        {
            tile.SetGoldenTileEnabled(true);
            tile.SetGoldenTileViewEnabled(true);
        }

        return golden;
    }
}
