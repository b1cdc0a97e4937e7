/*
 * Builds its cells once and passes on what they report, so that a level can listen to a layer
 * instead of to each cell. Index can change when layers are inserted below, and the cells keep
 * their old Z until Level rewrites it. State is set from outside and announced only when it
 * differs.
 */
using Engine;

namespace Tiles;

/// <summary>A grid of cells, stored row by row.</summary>
public sealed class Layer
{
    readonly Cell[] cells;

    public Layer(int width, int height, int index)
    {
        Width = width;
        Height = height;
        Index = index;
        cells = new Cell[width * height];
        for (var i = 0; i < cells.Length; i++)
        {
            // With a width of 8, i = 19 is column 3, row 2; the indexer goes back by 3 + 2 * 8 =
            // 19.
            var cell = new Cell(new(i % width, i / width, index));
            cell.TileTypeChanged += (oldType, changed) => TileTypeChanged?.Invoke(oldType, changed);
            cell.HasTileBelowChanged += changed => CellHasTileBelowChanged?.Invoke(changed);
            cells[i] = cell;
        }
    }

    public event Action<char, Cell>? TileTypeChanged;
    public event Action<Cell>? CellHasTileBelowChanged;
    public event Action<Layer>? StateChanged;

    public int Width { get; }
    public int Height { get; }
    public int Index { get; internal set; }
    public IReadOnlyList<Cell> Cells => cells;

    public LayerStates State
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            StateChanged?.Invoke(this);
        }
    }

    /// <summary>The cell at this column and row; the position's layer does not matter.</summary>
    public Cell? this[Int3 position] => IsInBounds(position) ? cells[position.X + position.Y * Width] : null;

    public bool IsInBounds(Int3 position) =>
        position.X >= 0 && position.X < Width && position.Y >= 0 && position.Y < Height;
}
