using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.Data;

/// <summary>A cell on a floor. Sums and products keep the floor of their left side.</summary>
public record struct GridPosition(int X, int Y, float Floor) : IGrid1D, IComparable<GridPosition>
{
    public static readonly GridPosition Zero = new(0, 0, 0);
    public static readonly GridPosition Left = new(-1, 0, 0);
    public static readonly GridPosition Right = new(1, 0, 0);
    public static readonly GridPosition Back = new(0, -1, 0);
    public static readonly GridPosition Front = new(0, 1, 0);

    /// <summary>The cell nearest to a point of the world; floors come in steps of one half.</summary>
    public GridPosition(Vector3 point)
        : this((int)MathF.Round(point.X), (int)MathF.Round(point.Z), MathF.Round(point.Y * 2) * 0.5f) { }

    public static GridPosition operator +(GridPosition a, GridPosition b) => new(a.X + b.X, a.Y + b.Y, a.Floor);

    public static GridPosition operator -(GridPosition a, GridPosition b) => new(a.X - b.X, a.Y - b.Y, a.Floor);

    public static GridPosition operator *(GridPosition a, int n) => new(a.X * n, a.Y * n, a.Floor);

    public static GridPosition operator *(GridPosition a, GridPosition b) => new(a.X * b.X, a.Y * b.Y, a.Floor);

    public readonly int CompareTo(GridPosition other) => (Y, X, Floor).CompareTo((other.Y, other.X, other.Floor));

    public override readonly string ToString() => FormattableString.Invariant($"X: {X}, Y: {Y}, Floor: {Floor}");
}
