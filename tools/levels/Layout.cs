namespace Levels;

/// <summary>
/// The layers of a level, built from a recipe such as "heart, in, in rim". Each step adds a layer: a drawn figure,
/// "in" for all cells that lie on four tiles, or "out" for all that touch one. The words after it keep only some cells.
/// </summary>
sealed class Layout
{
    public Layout(Figures figures, string recipe)
    {
        foreach (var step in recipe.Split(',', StringSplitOptions.TrimEntries))
        {
            var words = step.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var sheet = words[0] switch
            {
                "in" => Sheets[^1].MakeAbove(minSupport: 4),
                "out" => Sheets[^1].MakeAbove(minSupport: 1),
                "nothing" => new(0),
                var name => figures.Draw(name, Sheets.Count),
            };
            foreach (var word in words[1..]) Thin(sheet, word);
            if (sheet.TilesCount == 0 && words[0] != "nothing") throw new InvalidDataException($"The step '{step}' of '{recipe}' gives no tiles.");
            Sheets.Add(sheet);
        }
    }

    public List<Sheet> Sheets { get; } = [];
    public int TilesCount => Sheets.Sum(sheet => sheet.TilesCount);

    /// <summary>Takes the outermost tiles off the top until the number leaves this rest when divided by 3, and keeps both halves alike.</summary>
    public void TrimToRest(int rest)
    {
        while ((TilesCount - rest) % 3 is > 0 and var excess)
        {
            var (sheet, tiles) = Enumerable.Reverse(Sheets)
                .Select(sheet => (sheet, tiles: ChooseTrim(sheet, FindFreeRows(sheet), excess)))
                .FirstOrDefault(trim => trim.tiles.Count > 0);
            // Where the halves are not alike anyway, any tile at the end will do.
            if (sheet == null) (sheet, tiles) = (Sheets[^1], [FindFreeRows(Sheets[^1])[0].First()]);
            foreach (var (x, y) in tiles) sheet[x, y] = 0;
        }
    }

    List<IGrouping<int, (int X, int Y)>> FindFreeRows(Sheet sheet) =>
    [
        .. sheet.Tiles.Where(tile => sheet[tile.X, tile.Y] == 1 && !IsCovered(sheet, tile))
            .GroupBy(tile => tile.Y)
            .OrderByDescending(row => Math.Abs(2 * row.Key - sheet.Height + 1)).ThenBy(row => row.Key),
    ];

    /// <summary>One tile in the middle column, or one tile and its mirror image, or two such pairs.</summary>
    static List<(int X, int Y)> ChooseTrim(Sheet sheet, List<IGrouping<int, (int X, int Y)>> rows, int excess)
    {
        var pairs = rows.SelectMany(row => row.Where(tile => tile.X * 2 < sheet.Width - 1 && row.Contains(Mirror(tile))).Take(1)).ToList();
        var middles = rows.SelectMany(row => row.Where(tile => tile.X * 2 == sheet.Width - 1)).ToList();
        if (excess == 1 && middles.Count > 0) return [middles[0]];
        var needed = excess == 1 ? 2 : 1;
        return pairs.Count < needed ? [] : [.. pairs.Take(needed).SelectMany(tile => new[] { tile, Mirror(tile) })];

        (int X, int Y) Mirror((int X, int Y) tile) => (sheet.Width - 1 - tile.X, tile.Y);
    }

    bool IsCovered(Sheet sheet, (int X, int Y) tile) =>
        Sheets.Skip(sheet.Layer + 1).Any(above => (above.Layer - sheet.Layer) % 2 == 0
            ? above[tile.X, tile.Y] > 0
            : above.Tiles.Any(other => above.CellsBelow(other.X, other.Y).Contains(tile)));

    static void Thin(Sheet sheet, string word)
    {
        var tiles = sheet.Tiles.ToHashSet();
        sheet.Keep(word switch
        {
            "rim" => (x, y) => IsAtRim(x, y),
            "core" => (x, y) => !IsAtRim(x, y),
            "checked" => (x, y) => (FromSide(x) + y) % 2 == 0,
            "columns" => (x, _) => FromSide(x) % 2 == 0,
            _ => throw new InvalidDataException($"'{word}' keeps no cells."),
        });

        bool IsAtRim(int x, int y) =>
            !tiles.Contains((x - 1, y)) || !tiles.Contains((x + 1, y)) || !tiles.Contains((x, y - 1)) || !tiles.Contains((x, y + 1));
        int FromSide(int x) => Math.Min(x, sheet.Width - 1 - x);
    }
}
