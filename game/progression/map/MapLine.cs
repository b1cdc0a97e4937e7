using System.Numerics;
using Halvark.TechArt;

namespace Tiles;

/// <summary>Makes a way that winds upwards and ends above its start, so that it can be continued by itself.</summary>
public static class MapLine
{
    /// <summary>The curvature goes from 0, a zigzag, to 1.</summary>
    public static void Populate(BezierPath path, Vector2 size, float curvature, int turns = 1)
    {
        var half = size / 2;
        var step = half.Y / turns;
        var handle = new Vector3(0, 2 * step * Math.Clamp(curvature, 0, 1), 0);
        var points = Enumerable.Range(0, 2 * turns + 1)
            .Select(i => new Vector3(i % 2 == 0 ? -half.X : half.X, -half.Y + i * step, 0)).ToList();
        path.SetPoints(points, [.. points.Select((point, i) => i == 0 ? point : point - handle)],
            [.. points.Select((point, i) => i == points.Count - 1 ? point : point + handle)]);
    }
}
