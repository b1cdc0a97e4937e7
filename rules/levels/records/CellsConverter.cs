using Engine;

namespace Tiles;

/// <summary>The cells of a layer as run-length text and, in older records, as the lengths of empty and full runs in turn.</summary>
public static class CellsConverter
{
    public const int AllColumns = -1;

    /// <summary>The cells as text. A width keeps only that many columns, one less on the smaller odd layers.</summary>
    public static string? ConvertToRle(Layer layer, int maxWidth = AllColumns) =>
        RleConverter.ToRle(layer.Cells.Where(cell => cell.Position.X < GetKeptWidth(layer, maxWidth)).Select(cell => cell.TileType));

    public static int GetKeptWidth(Layer layer, int maxWidth) =>
        maxWidth < 1 ? layer.Width : Math.Min(layer.Width, layer.Index.IsEven() ? maxWidth : maxWidth - 1);

    /// <summary>False, with the reason logged, when the text is wrong or does not cover the cells exactly.</summary>
    public static bool ConvertFromRle(IReadOnlyList<Cell> cells, string rle) => RleConverter.Parse(rle) is { } runs && Fill(cells, runs);

    /// <summary>This form knows only empty cells and classic tiles.</summary>
    public static List<int> ConvertToListInt(IEnumerable<Cell> cells)
    {
        var counts = new List<int>();
        var (expected, count) = (TileType.Empty, 0);
        foreach (var cell in cells)
        {
            if (cell.TileType != expected)
            {
                counts.Add(count);
                (expected, count) = (Other(expected), 0);
            }

            count++;
        }

        if (count > 0) counts.Add(count);
        return counts;
    }

    public static bool ConvertFromListInt(IReadOnlyList<Cell> cells, IEnumerable<int> counts) =>
        Fill(cells, counts.Select((count, i) => (count, i.IsEven() ? TileType.Empty : TileType.ClassicTile)));

    static char Other(char letter) => letter == TileType.Empty ? TileType.ClassicTile : TileType.Empty;

    static bool Fill(IReadOnlyList<Cell> cells, IEnumerable<(int Count, char Letter)> runs)
    {
        var next = 0;
        foreach (var (count, letter) in runs)
        {
            if (count > cells.Count - next)
            {
                Log.Error("There are more convertedCells than cells.");
                return false;
            }

            for (var end = next + count; next < end; next++) cells[next].TileType = letter;
        }

        if (next == cells.Count) return true;
        Log.Error("There are more cells than convertedCells.");
        return false;
    }
}
