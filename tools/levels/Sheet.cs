using Tiles;

namespace Levels;

/// <summary>One layer of a layout: for each cell the number of tiles on it.</summary>
sealed class Sheet
{
    readonly int[] cells;

    public Sheet(int layer)
    {
        Layer = layer;
        (Width, Height) = Level.GetLayerDimensions(layer);
        cells = new int[Width * Height];
    }

    public int Layer { get; }
    public int Width { get; }
    public int Height { get; }
    public int TilesCount => cells.Sum();

    public int this[int x, int y]
    {
        get => x >= 0 && x < Width && y >= 0 && y < Height ? cells[x + y * Width] : 0;
        set => cells[x + y * Width] = value;
    }

    public IEnumerable<(int X, int Y)> Tiles =>
        from y in Enumerable.Range(0, Height) from x in Enumerable.Range(0, Width) where this[x, y] > 0 select (x, y);

    /// <summary>The four cells of the layer below that a cell of this one lies on.</summary>
    public IEnumerable<(int X, int Y)> CellsBelow(int x, int y)
    {
        // Odd layers lie half a cell further right and up than even ones.
        var shift = Layer % 2 == 0 ? -1 : 0;
        return [(x + shift, y + shift), (x + shift + 1, y + shift), (x + shift, y + shift + 1), (x + shift + 1, y + shift + 1)];
    }

    /// <summary>A layer on top of this one: a tile wherever at least so many tiles carry it.</summary>
    public Sheet MakeAbove(int minSupport)
    {
        var above = new Sheet(Layer + 1);
        for (var y = 0; y < above.Height; y++)
        {
            for (var x = 0; x < above.Width; x++)
            {
                var below = above.CellsBelow(x, y).Select(cell => this[cell.X, cell.Y]).ToList();
                // Nothing lies on stacks: they must show how high they are.
                if (below.Max() == 1 && below.Sum() >= minSupport) above[x, y] = 1;
            }
        }
        return above;
    }

    public void Keep(Func<int, int, bool> isKept)
    {
        foreach (var (x, y) in Tiles.Where(tile => !isKept(tile.X, tile.Y)).ToList()) this[x, y] = 0;
    }
}
