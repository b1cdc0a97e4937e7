using System.Text;
using Engine;

namespace Tiles.Tests;

/// <summary>
/// Games written and printed as text, so that a fault of the board can be shown in a few lines. Each line is a
/// row of a layer, "-" begins the next higher layer. "A" to "Z" are classic tiles with that icon, "a" to "f"
/// teleporting ones, "g" match-four tiles, "." is an empty cell, and "1" to "9" are the stacks given apart, each a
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

    /// <summary>Taps the first free tile that shows this letter, once for each letter.</summary>
    public static HeadlessGame Tap(this HeadlessGame game, string letters)
    {
        foreach (var letter in letters) game.Tap(game.SelectableTiles.First(tile => LetterOf(tile) == letter));
        return game;
    }

    public static string Hand(this HeadlessGame game) => string.Concat(game.Game.Hand.Tiles.Select(LetterOf));

    /// <summary>The board in the same form, the top layer first, with the hand below it.</summary>
    public static string Print(this HeadlessGame game)
    {
        var text = new StringBuilder();
        var board = game.Game.Board;
        for (var z = board.LayerCount - 1; z >= 0; z--)
        {
            var (width, height) = Level.GetLayerDimensions(z);
            for (var y = 0; y < height; y++)
            {
                var row = string.Concat(Enumerable.Range(0, width).Select(x => LetterOf(TopTileOf(new(x, y, z)))));
                if (row.Trim('.').Length > 0) text.AppendLine(row);
            }
            text.AppendLine("-");
        }
        return text.Append(game.Hand()).ToString();

        Tile? TopTileOf(Int3 cell) => board.Tiles[cell.Z].FirstOrDefault(tile => (Int3)tile.Position == cell && tile.IsTopTileOnStack);
    }

    static char TypeOf(char letter) => letter switch
    {
        '.' => TileType.Empty,
        'g' => TileType.Match4,
        >= 'a' and <= 'f' => TileType.Teleporting,
        _ => TileType.ClassicTile,
    };

    static char LetterOf(Tile? tile) => tile switch
    {
        null => '.',
        { TileType: TileType.Match4 } => 'g',
        { TileType: TileType.Teleporting } => (char)('a' + tile.TileIcon),
        _ => (char)('A' + tile.TileIcon),
    };
}
