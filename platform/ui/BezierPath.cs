using System.Numerics;
using Engine;

namespace Halvark.TechArt;

/// <summary>A smooth curve through control points, kept as evenly spaced points, so that a part of its length leads to a place.</summary>
public sealed class BezierPath
{
    readonly List<ControlPoint> controlPoints = [];
    readonly List<Vector3> bakedPoints = [];
    readonly List<Vector3> placeholderPoints = [];
    readonly List<Vector3> segmentPoints = [];

    /// <summary>For each control point the length of the curve up to it.</summary>
    readonly List<float> lengths = [];

    /// <summary>After each change of the curve.</summary>
    public event Action? OnChanged;

    public int PixelsPerUnit { get; set; } = 100;

    /// <summary>Pixels between two baked points.</summary>
    public float BakeInterval { get; set; } = 16;

    /// <summary>Samples that measure each piece of the curve.</summary>
    public int Detail { get; set; } = 64;

    public float Length { get; private set; }

    public IReadOnlyList<Vector3> BakedPoints => bakedPoints;

    public IReadOnlyList<ControlPoint> ControlPoints => controlPoints;

    float Spacing => BakeInterval / PixelsPerUnit;

    public void AddPoint(Vector3 position, Vector3 inHandle, Vector3 outHandle)
    {
        controlPoints.Add(new(position, inHandle, outHandle));
        Bake();
    }

    /// <summary>Replaces all; lists of different lengths leave the path empty.</summary>
    public void SetPoints(IReadOnlyList<Vector3> positions, IReadOnlyList<Vector3> inHandles, IReadOnlyList<Vector3> outHandles)
    {
        controlPoints.Clear();
        if (positions.Count == inHandles.Count && positions.Count == outHandles.Count)
        {
            for (var i = 0; i < positions.Count; i++) controlPoints.Add(new(positions[i], inHandles[i], outHandles[i]));
        }

        Bake();
    }

    public void Clear()
    {
        controlPoints.Clear();
        Bake();
    }

    /// <summary>The place at a part of the length, 0 to 1.</summary>
    public Vector3 Interpolate(float t) => GetInterpolatedPoint(bakedPoints, Length, t);

    /// <summary>
    /// The points from one part of the length to another. Beyond 0 and 1 the path repeats above and below itself. The
    /// next call uses the list again.
    /// </summary>
    public IReadOnlyList<Vector3> GetBakedPoints(float start, float end)
    {
        if (start == 0 && end == 1) return bakedPoints;
        segmentPoints.Clear();
        var height = 2 * GetBounds().Extents.Y;
        var count = (int)MathF.Ceiling(MathF.Abs(end - start) * Length / Spacing);
        if (count == 0) segmentPoints.Add(Interpolate((start + end) / 2));
        else for (var i = 0; i <= count; i++) segmentPoints.Add(Repeated(start + (end - start) * i / count, height));
        return segmentPoints;
    }

    /// <summary>Around the baked points and the origin.</summary>
    public Bounds GetBounds()
    {
        var (min, max) = (Vector3.Zero, Vector3.Zero);
        foreach (var point in bakedPoints) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new((min + max) / 2, (max - min) / 2);
    }

    /// <summary>-1 without points.</summary>
    public int GetClosestBakedPointIndex(Vector3 point)
    {
        var (closest, distance) = (-1, float.PositiveInfinity);
        for (var i = 0; i < bakedPoints.Count; i++)
        {
            var other = Vector3.DistanceSquared(bakedPoints[i], point);
            if (other < distance) (closest, distance) = (i, other);
        }

        return closest;
    }

    /// <summary>The part of the length at which the path passes a point.</summary>
    public float GetClosestOffset(Vector3 point)
    {
        if (bakedPoints.Count < 2) return 0;
        var closest = GetClosestBakedPointIndex(point);
        var from = bakedPoints[closest];
        var last = bakedPoints.Count - 1;
        var offset = closest / (float)last;
        var way = Direction(point - from);
        var before = closest > 0 ? Vector3.Dot(way, Direction(bakedPoints[closest - 1] - from)) : float.NegativeInfinity;
        var after = closest < last ? Vector3.Dot(way, Direction(bakedPoints[closest + 1] - from)) : float.NegativeInfinity;
        if (MathF.Max(before, after) < 0) return offset;

        var step = after > before ? 1 : -1;
        var edge = bakedPoints[closest + step] - from;
        var flat = edge.X * edge.X + edge.Y * edge.Y;
        var passed = flat < float.Epsilon ? 0 : (edge * (Vector3.Dot(edge, point - from) / flat)).Length();
        return offset + step * passed / Length;
    }

    /// <summary>The place at a part of the way from one control point to another.</summary>
    public Vector3 InterpolateBetweenControlPoints(int startIndex, int endIndex, float t)
    {
        var last = controlPoints.Count - 1;
        if (startIndex >= last) return last < 0 ? Vector3.Zero : controlPoints[last].Position;
        var (from, to) = (lengths[startIndex], lengths[Math.Clamp(endIndex, startIndex, last)]);
        return GetInterpolatedPoint(bakedPoints, 1, from + (to - from) * t);
    }

    /// <summary>The place on a line through points at a part of a length.</summary>
    public static Vector3 GetInterpolatedPoint(IReadOnlyList<Vector3> points, float combinedLength, float t)
    {
        if (points.Count < 2) return Vector3.Zero;
        var (distance, passed) = (combinedLength * t, 0f);
        for (var i = 1; i < points.Count; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            var length = Vector3.Distance(from, to);
            if (distance <= passed + length) return length == 0 ? from : Vector3.Lerp(from, to, Math.Clamp((distance - passed) / length, 0, 1));
            passed += length;
        }

        return points[^1];
    }

    static Vector3 Direction(Vector3 way) => way.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(way);

    Vector3 Repeated(float t, float height)
    {
        // Whole numbers of the path itself stay on it: 1 is its end, not the start of the next one.
        if (t is >= 0 and <= 1) return Interpolate(t);
        var floor = MathF.Floor(t);
        return Interpolate(t - floor) + new Vector3(0, height * floor, 0);
    }

    void Bake()
    {
        Sample();
        bakedPoints.Clear();
        var count = (int)MathF.Ceiling(Length / Spacing);
        for (var i = 0; i <= count && count > 0; i++) bakedPoints.Add(GetInterpolatedPoint(placeholderPoints, Length, i / (float)count));
        OnChanged?.Invoke();
    }

    /// <summary>Measures the curve by many short steps.</summary>
    void Sample()
    {
        placeholderPoints.Clear();
        lengths.Clear();
        Length = 0;
        for (var point = 0; point < controlPoints.Count; point++)
        {
            for (var i = 1; i <= Detail && point > 0; i++) Add(Cubic(controlPoints[point - 1], controlPoints[point], i / (float)Detail));
            if (point == 0) Add(controlPoints[0].Position);
            lengths.Add(Length);
        }

        void Add(Vector3 point)
        {
            if (placeholderPoints is [.., var before]) Length += Vector3.Distance(before, point);
            placeholderPoints.Add(point);
        }
    }

    static Vector3 Cubic(ControlPoint from, ControlPoint to, float t)
    {
        var u = 1 - t;
        return from.Position * (u * u * u) + from.OutHandle * (3 * u * u * t) + to.InHandle * (3 * u * t * t) + to.Position * (t * t * t);
    }

    /// <summary>The handles are places, not offsets.</summary>
    public readonly record struct ControlPoint(Vector3 Position, Vector3 InHandle, Vector3 OutHandle);
}
