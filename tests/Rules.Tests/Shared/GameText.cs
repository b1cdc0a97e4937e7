namespace Tiles.Tests;

/// <summary>
/// Games written and printed as text, so that a fault of the board can be shown in a few lines. Each line is a
/// row of a layer, "-" begins the next higher layer. "A" to "Z" are classic tiles with that icon, "a" to "z"
/// teleporting ones, "*" match-four tiles, "." is an empty cell, and "1" to "9" are the stacks given apart, each a
/// text of the same letters from the top down.
/// </summary>
static class GameText
{
    public static HeadlessGame Read(string text, string levelType = LevelType.Classic, string[]? stacks = null, Action<Level>? change = null)
    {
        var letters = new Dictionary<Vector4Int, char>();
        var level = new Level { Id = 1, Type = levelType, IsValid = true };
        var layers = text.ReplaceLineEndings("\n").Split("\n-\n").Select(layer => layer.Split('\n')).ToArray();
        for (var z = 0; z < layers.Length; z++)
        {
            var rows = layers[z];
            level.AddNewLayerToTop(rows.Max(row => row.Length), rows.Length, shouldUpdateLevelDetails: true);
            foreach (var cell in level.Layers[z].Cells)
            {
                var row = rows[cell.Position.Y];
                var letter = cell.Position.X < row.Length ? row[cell.Position.X] : '.';
                if (!char.IsAsciiDigit(letter))
                {
                    letters[cell.Position] = letter;
                    cell.TileType = TypeOf(letter);
                    continue;
                }
                var stack = stacks![letter - '1'];
                cell.TileType = TileType.Stack;
                level.CustomDataStackTiles.StacksByCellPosition[cell.Position] = [.. stack.Select(TypeOf)];
                for (var depth = 0; depth < stack.Length; depth++)
                {
                    letters[(Vector4Int)cell.Position with { W = depth }] = stack[depth];
                    level.AddToCellsCountOfType(TypeOf(stack[depth]), 1);
                }
            }
        }
        level.LevelDetails.TileIconsCount.Value = level.CountCellsSupportingTileIcons() > 0 ? 1 : 0;
        change?.Invoke(level);

        var game = new HeadlessGame(level, seed: 1);
        foreach (var tile in game.Game.Board.Where(tile => tile.TileType != TileType.Match4))
            tile.TileIcon = char.ToUpperInvariant(letters[tile.Position]) - 'A';
        return game;
    }

    /// <summary>A game of a record from a level pack, dealt as the seed deals it.</summary>
    public static HeadlessGame Load(string record, int seed)
    {
        var level = new LevelJsonConverter(TestLevels.Converter).Deserialize(record);
        Assert.True(level is { IsValid: true }, $"No sound level: {record}");
        return new(level, seed);
    }

    /// <summary>Taps the first free tile that shows this letter, once for each letter.</summary>
    public static HeadlessGame Tap(this HeadlessGame game, string letters)
    {
        foreach (var letter in letters)
        {
            var tile = game.SelectableTiles.FirstOrDefault(tile => LetterOf(tile) == letter);
            Assert.True(tile != null, $"No {letter} can be tapped. The hand holds '{game.Hand()}', the board\n{game.Print()}");
            game.Tap(tile);
        }
        return game;
    }

    public static string Hand(this HeadlessGame game) => string.Concat(game.Game.Hand.Tiles.Select(LetterOf));

    /// <summary>The board in the form that can be read again. Of a stack only the top tile shows.</summary>
    public static string Print(this HeadlessGame game) => string.Join("\n-\n", game.Game.Board.Tiles.Select(PrintLayer));

    static string PrintLayer(BoardLayer layer)
    {
        var letters = layer.Where(tile => tile.IsTopTileOnStack).ToDictionary(tile => (tile.Position.X, tile.Position.Y), LetterOf);
        var width = letters.Keys.Select(cell => cell.X + 1).DefaultIfEmpty(1).Max();
        var height = letters.Keys.Select(cell => cell.Y + 1).DefaultIfEmpty(1).Max();
        return string.Join('\n', Enumerable.Range(0, height).Select(y =>
            string.Concat(Enumerable.Range(0, width).Select(x => letters.GetValueOrDefault((x, y), '.')))));
    }

    static char TypeOf(char letter) => letter switch
    {
        '.' => TileType.Empty,
        '*' => TileType.Match4,
        >= 'a' and <= 'z' => TileType.Teleporting,
        _ => TileType.ClassicTile,
    };

    static char LetterOf(Tile tile) => tile.TileType switch
    {
        TileType.Match4 => '*',
        TileType.Teleporting => (char)('a' + tile.TileIcon),
        _ => (char)('A' + tile.TileIcon),
    };
}
