using System.Numerics;
using Engine;

namespace Halvark.Corvel.Parlo.Maps.Pathfinding;

/// <summary>The rounding of one corner of a path. The straighter the path, the earlier the turn begins.</summary>
public readonly struct Corner
{
    const float WaypointsPerUnit = 1;
    const int MinWaypoints = 4;
    const int MaxWaypoints = 12;

    readonly Vector3 corner;
    readonly Vector3 start;
    readonly Vector3 end;
    readonly Arc? arc;

    /// <summary>The turn before must be over when this one begins.</summary>
    public Corner(Vector3 previousPosition, Vector3 currentPosition, Vector3 nextPosition, float turningRadius, float previousCornerTurningDistance)
    {
        var (before, after) = (previousPosition - currentPosition, nextPosition - currentPosition);
        var straightness = Numbers.DegreesBetween(before, after) / 180;
        var shorter = MathF.Min(before.Length(), after.Length());
        TurningDistance = MathF.Max(0, MathF.Min(shorter * turningRadius * straightness, before.Length() - previousCornerTurningDistance));

        corner = currentPosition;
        start = corner + Numbers.Direction(before) * TurningDistance;
        end = corner + Numbers.Direction(after) * TurningDistance;
        if (TryGetPointOfIntersection(GetPerpendicular(start, corner), GetPerpendicular(end, corner), out var center))
            arc = new(center, start - center, end - center);
    }

    /// <summary>How far before and after the corner the path leaves its straight lines.</summary>
    public float TurningDistance { get; }

    public void GetWaypoints(ICollection<Vector3> collection)
    {
        if (arc is not { } turn)
        {
            collection.Add(start);
            collection.Add(end);
            return;
        }

        var count = Math.Clamp((int)MathF.Round(turn.Radius * WaypointsPerUnit), MinWaypoints, MaxWaypoints);
        for (var i = 0; i < count; i++)
        {
            var part = (float)i / count;
            var point = turn.Center + Numbers.Direction(Numbers.Slerp(turn.From, turn.To, part)) * turn.Radius;
            collection.Add(point with { Y = part < 0.5f ? float.Lerp(start.Y, corner.Y, part * 2) : float.Lerp(corner.Y, end.Y, part * 2 - 1) });
        }
    }

    /// <summary>Through the first point, and over the ground at a right angle to the way to the second one.</summary>
    static Line GetPerpendicular(Vector3 lineStart, Vector3 lineEnd)
    {
        var way = lineEnd - lineStart;
        return new(lineStart, lineStart + Numbers.Direction(new(-way.Z, 0, way.X)));
    }

    /// <summary>On the ground. Lines that are almost parallel count as such: they would meet too far away to be reckoned with.</summary>
    static bool TryGetPointOfIntersection(Line lineA, Line lineB, out Vector3 result)
    {
        var (a, b, between) = (lineA.End - lineA.Start, lineB.End - lineB.Start, lineB.Start - lineA.Start);
        var sine = a.Z * b.X - a.X * b.Z;
        var meet = MathF.Abs(sine) > 1e-3f;
        result = meet ? (lineA.Start + a * ((between.Z * b.X - between.X * b.Z) / sine)) with { Y = 0 } : default;
        return meet;
    }
}
