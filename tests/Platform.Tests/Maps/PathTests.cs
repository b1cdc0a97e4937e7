/*
 * Checks how a path turns grid cells into waypoints in the world, with and without rounded
 * corners. Build lays a path from an object at the origin and empties it into a list, one waypoint
 * at a time. A cell's floor becomes the height and its y becomes z, so cell (2, 4, 0.5) is
 * expected at (2, 0.5, 4).
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Data;
using Path = Halvark.Corvel.Parlo.Maps.Pathfinding.Path;

namespace Halvark.Tests;

public class PathTests
{
    [Fact]
    public void Without_a_turning_radius_a_path_leads_from_cell_to_cell() =>
        Assert.Equal([new(1, 0, 0), new(2, 0.5f, 0), new(2, 0.5f, 4)], Build(0, new(1, 0, 0), new(2, 0, 0.5f), new(2, 4, 0.5f)));

    [Fact]
    public void A_corner_is_rounded_by_an_arc_that_touches_both_of_its_lines()
    {
        var points = Build(1, new(1, 0, 0), new(1, 1, 0));

        Assert.Equal(5, points.Count);
        Assert.Equal(0, Vector3.Distance(new(0.5f, 0, 0), points[0]), 0.001f);
        // The arc has a radius of 0.5, not the 1 asked for: it leaves the first line at (0.5, 0,
        // 0) and meets the second at (1, 0, 0.5), halfway along each.
        Assert.All(points[..4], point => Assert.Equal(0.5f, Vector3.Distance(new(0.5f, 0, 0.5f), point), 0.001f));
        Assert.Equal(new Vector3(1, 0, 1), points[^1]);
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(7, 3)]
    [InlineData(0, 5)]
    [InlineData(300, 97)]
    public void A_path_that_goes_straight_on_stays_on_its_line(int x, int y)
    {
        // As this has length 1, the length of the cross product is the point's distance from the
        // line through the origin.
        var way = Vector3.Normalize(new(x, 0, y));
        foreach (var point in Build(1, new(x, y, 0), new(2 * x, 2 * y, 0), new(3 * x, 3 * y, 0)))
            Assert.Equal(0, Vector3.Cross(way, point).Length(), 0.01f);
    }

    /// <summary>Starting from the origin.</summary>
    static List<Vector3> Build(float turningRadius, params GridPosition[] cells)
    {
        var path = new Path(new SceneObject());
        path.Rebuild(cells, turningRadius);
        var points = new List<Vector3>();
        for (; path.WaypointCount > 0; path.RemoveNextWaypoint()) points.Add(path.GetNextWaypoint());
        return points;
    }
}
