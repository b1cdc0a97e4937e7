/*
 * Works in three steps that GoldenTilesFactoryFromLevel calls in order: pick a picture, decide how
 * many of its tiles turn gold, and draw that many. Counts are kept to multiples of three
 * throughout.
 */
namespace Tiles;

/// <summary>Chooses which tiles of a new board are gold: some of one picture. It draws from the generator of the deal.</summary>
public sealed class GoldenTilesGenerator(IRandomNumberProvider random, GoldenTileFacade facade)
{
    const int TileMatchCount = 3;

    /// <summary>Empty when no picture has enough plain tiles.</summary>
    public List<Tile> GetTilesToConvert(IBoard board)
    {
        // Each picture that is left has the same chance, however many tiles it has.
        var groups = board.Where(tile => tile.TileType == TileType.ClassicTile).GroupBy(tile => tile.TileIcon).Where(group => group.Count() >= TileMatchCount).ToList();
        return groups.Count == 0 ? [] : [.. groups[random.Next(groups.Count)]];
    }

    public int GetGoldenTilesCount(IReadOnlyCollection<Tile> tilesToConvert)
    {
        if (facade.EventsManager.ActiveUnlockedEvent?.GetCustomData<GoldenTileEventData>() is not { } data) return 0;
        var least = RoundUpDivisibleByTileMatchCount(data.MinGoldenTilesOnLevel);
        if (data.MaxGoldenTilesOnLevel < least) return 0;
        // With a minimum of 4 and a maximum of 10, least is 6 and the draw gives 0 or 1, so 6 or 9
        // tiles.
        var count = least + TileMatchCount * random.Next((data.MaxGoldenTilesOnLevel - least) / TileMatchCount + 1);
        // The picture may have fewer tiles than that: 8 candidates allow 6.
        return Math.Min(count, tilesToConvert.Count / TileMatchCount * TileMatchCount);
    }

    /// <summary>
    /// Each candidate takes one draw as its sort key, however few are selected, so the number of
    /// draws depends on the candidates alone.
    /// </summary>
    public List<Tile> SelectGoldenTiles(IEnumerable<Tile> tilesToConvert, int goldenTilesCount) =>
        [.. tilesToConvert.Select(tile => (Tile: tile, Key: random.Next(int.MaxValue))).ToList().OrderBy(it => it.Key).Take(goldenTilesCount).Select(it => it.Tile)];

    static int RoundUpDivisibleByTileMatchCount(int number) => (number + TileMatchCount - 1) / TileMatchCount * TileMatchCount;
}
