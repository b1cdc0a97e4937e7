namespace Halvark.Corvel.Parlo.Maps.Data;

/// <summary>A thing in a cell of the grid: X runs along the world's x, Y along its z, the floor is the height.</summary>
public interface IGrid1D
{
    int X { get; set; }
    int Y { get; set; }
    float Floor { get; set; }
}
