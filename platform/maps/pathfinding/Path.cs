/*
 * Turns grid cells into the world points a Pathfinder heads for one by one. Rebuild replaces the
 * whole list, either with the cells themselves or with the points that a Corner yields for each
 * cell but the last, and then measures the length. The walker takes points from the front until
 * none are left.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Pathfinding;

/// <summary>What a walker still has to go, through points of the world.</summary>
public sealed class Path(SceneObject walker)
{
    readonly List<Vector3> waypoints = [];

    /// <summary>From where the walker stood when the path was built.</summary>
    public float Length { get; private set; }

    public int WaypointCount => waypoints.Count;

    /// <summary>Without a turning radius the path leads straight from cell to cell.</summary>
    public void Rebuild(IReadOnlyList<GridPosition> input, float turningRadius)
    {
        Clear();
        if (turningRadius == 0) foreach (var cell in input) waypoints.Add(cell.GetGridPositionVector3());
        else AddSmoothly(input, turningRadius);

        var position = walker.WorldPosition;
        foreach (var waypoint in waypoints)
        {
            // Removing waypoints later doesn't shorten this: Pathfinder subtracts the distance
            // travelled from the full length to know when to slow down.
            Length += Vector3.Distance(position, waypoint);
            position = waypoint;
        }
    }

    public void Clear()
    {
        waypoints.Clear();
        Length = 0;
    }

    public Vector3 GetNextWaypoint() => waypoints[0];

    public void RemoveNextWaypoint() => waypoints.RemoveAt(0);

    void AddSmoothly(IReadOnlyList<GridPosition> input, float turningRadius)
    {
        var (previous, turningDistance) = (walker.WorldPosition, 0f);
        for (var i = 0; i < input.Count; i++)
        {
            var current = input[i].GetGridPositionVector3();
            if (i == input.Count - 1)
            {
                waypoints.Add(current);
                return;
            }

            // Passing on the last turning distance keeps two roundings on one stretch from
            // overlapping: if the first takes 0.5 of a stretch 1 long, the second gets at most
            // 0.5.
            var corner = new Corner(previous, current, input[i + 1].GetGridPositionVector3(), turningRadius, turningDistance);
            corner.GetWaypoints(waypoints);
            (previous, turningDistance) = (current, corner.TurningDistance);
        }
    }
}
