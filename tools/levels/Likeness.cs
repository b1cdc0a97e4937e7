using Engine;
using Tiles;

namespace Levels;

/// <summary>How much boards look the same, wherever they lie on the table.</summary>
sealed class Likeness(Level level)
{
    /// <summary>Boards that share more would look like the same one again.</summary>
    public const double Max = 0.8;

    static readonly int[] Steps = [-1, 0, 1];

    readonly HashSet<Int3> cells = [.. level.IterateFromTopToBottom(cell => cell.HasAnyTile).Select(cell => cell.Position)];

    /// <summary>The share of their cells that both boards have, from 0 to 1.</summary>
    public double To(Likeness other) => Steps.SelectMany(x => Steps.Select(y => new Int3(x, y, 0))).Max(shift =>
    {
        var shared = cells.Count(cell => other.cells.Contains(new(cell.X + shift.X, cell.Y + shift.Y, cell.Z)));
        return (double)shared / (cells.Count + other.cells.Count - shared);
    });
}
