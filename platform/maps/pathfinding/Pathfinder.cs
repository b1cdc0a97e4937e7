using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.Pathfinding;

/// <summary>Walks along a path: slowly at first, and slowly again before the end.</summary>
public sealed class Pathfinder : MapObjectBehaviour
{
    const float WaypointDistanceTolerance = 0.1f;
    const float LeastDistance = 0.01f;

    Vector3 previousPosition;
    float distanceTravelled;

    public event Action<Pathfinder>? FinishedMoving;

    /// <summary>In units a second, at both ends of a path.</summary>
    public float MinimumSpeed { get; init; } = 1;

    public float MaximumSpeed { get; init; } = 5;

    public float AccelerationDistance { get; init => field = MathF.Max(value, LeastDistance); } = 1;

    public float DecelerationDistance { get; init => field = MathF.Max(value, LeastDistance); } = 2;

    /// <summary>From 0, which makes sharp corners, to 1.</summary>
    public float TurningRadius { get; init => field = Math.Clamp(value, 0, 1); } = 1;

    Path Path => field ??= new(Object);

    public void SetPath(IReadOnlyList<GridPosition> waypoints)
    {
        ClearPath();
        Path.Rebuild(waypoints, TurningRadius);
    }

    /// <summary>Stops where it is. That does not count as arriving.</summary>
    public void ClearPath()
    {
        Path.Clear();
        previousPosition = Object.WorldPosition;
        distanceTravelled = 0;
    }

    public override void Tick(float deltaTime)
    {
        if (Path.WaypointCount == 0) return;
        var position = Object.WorldPosition;
        distanceTravelled += Vector3.Distance(previousPosition, position);
        previousPosition = position;

        var way = Path.GetNextWaypoint() - position;
        var distance = way.Length();
        var step = MathF.Min(GetSpeed() * deltaTime, MathF.Max(distance, WaypointDistanceTolerance));
        Object.WorldPosition = position + Numbers.Direction(way) * step;

        // In a long frame the step may lead past the waypoint: turning back to it would never end.
        if (distance > MathF.Max(WaypointDistanceTolerance, step)) return;
        Path.RemoveNextWaypoint();
        if (Path.WaypointCount == 0) FinishedMoving?.Invoke(this);
    }

    float GetSpeed()
    {
        var start = Math.Clamp(distanceTravelled / AccelerationDistance, 0, 1);
        var end = 1 - Math.Clamp((Path.Length - distanceTravelled) / DecelerationDistance, 0, 1);
        return float.Lerp(MinimumSpeed, MaximumSpeed, Math.Clamp(start - end, 0, 1));
    }
}
