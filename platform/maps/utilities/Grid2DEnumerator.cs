using System.Collections;

namespace Halvark.Corvel.Parlo.Maps.Data.Utilities;

/// <summary>Walks a footprint row by row. It follows an object that changes meanwhile; of a value it has a copy.</summary>
public sealed class Grid2DEnumerator<TGrid2D>(TGrid2D gridRect) : IEnumerator<GridPosition> where TGrid2D : IGrid2D
{
    int gridX = gridRect.X - 1;
    int gridY = gridRect.Y;

    public GridPosition Current { get; private set; }

    object IEnumerator.Current => Current;

    public bool MoveNext()
    {
        if (gridRect.Width < 1) return false;
        var (first, last) = (gridRect.Min(), gridRect.Max());
        if (gridX == last.X) (gridX, gridY) = (first.X - 1, gridY + 1);
        Current = new(++gridX, gridY, gridRect.Floor);
        return gridY <= last.Y;
    }

    /// <summary>Does nothing: ask the footprint for a new one.</summary>
    public void Reset() { }

    public void Dispose() { }
}
