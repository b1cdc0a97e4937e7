namespace Halvark.Corvel.Parlo.Maps.Data;

/// <summary>A thing that covers a rectangle of cells; it is walked row by row.</summary>
public interface IGrid2D : IGrid1D
{
    int Width { get; set; }
    int Depth { get; set; }

    IEnumerator<GridPosition> GetEnumerator();
}
