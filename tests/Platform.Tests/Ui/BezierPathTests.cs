/*
 * Checks the geometry of BezierPath and how UIFollowPath moves an object along one. Most cases use
 * Straight, a path of length 3 on which every expected place can be worked out by hand, as an
 * offset of 0.5 means a height of 1.5. The last test builds the path from scene objects and reads
 * where the target has been put.
 */
using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Halvark.Tests;

public class BezierPathTests
{
    const float Tolerance = 0.01f;

    /// <summary>A straight way up, 3 long, with a control point at 1.</summary>
    static readonly BezierPath Straight = PathOf(0, 1, 3);

    [Fact]
    public void Places_lie_evenly_along_a_curve()
    {
        var path = new BezierPath();
        // The lists are points, incoming handles and outgoing handles. With handles 3 above both
        // ends the middle is at x = (3 * 4 + 4) / 8 = 2 and y = (3 * 3 + 3 * 3) / 8 = 2.25.
        path.SetPoints([Vector3.Zero, new(4, 0, 0)], [default, new(4, 3, 0)], [new(0, 3, 0), default]);

        // Distances between neighbouring baked points; they must be nearly equal, although equal
        // steps of the curve's own parameter would not be.
        var steps = path.BakedPoints.Zip(path.BakedPoints.Skip(1), Vector3.Distance).ToList();
        Assert.InRange(steps.Max() - steps.Min(), 0, 0.005f);
        Assert.InRange(steps.Max(), 0.1f, 0.16f);
        Near(new(2, 2.25f, 0), path.Interpolate(0.5f));
        Near(new(4, 0, 0), path.Interpolate(1));
        Near(Vector3.Zero, path.Interpolate(-1));
    }

    [Fact]
    public void A_path_needs_two_points_and_lists_of_equal_length()
    {
        var (path, changes) = (new BezierPath(), 0);
        path.OnChanged += () => changes++;
        path.AddPoint(Vector3.One, default, default);
        // One point makes no path, so every query has to give its neutral answer, with -1 for the
        // missing index.
        Assert.Equal((0, 0, Vector3.Zero, 0, -1), (path.Length, path.BakedPoints.Count, path.Interpolate(0.5f), path.GetClosestOffset(default), path.GetClosestBakedPointIndex(default)));
        path.AddPoint(new(2, 1, 1), new(1.5f, 1, 1), default);
        Assert.NotEmpty(path.BakedPoints);
        // Two points with one incoming handle do not match, which empties the path instead of
        // throwing. The change is still announced, the third after the two added points.
        path.SetPoints([default, Vector3.One], [default], [default, default]);
        Assert.Equal((0, 0, 3), (path.Length, path.BakedPoints.Count, changes));
    }

    [Theory]
    [InlineData(0.4f, 0.4f, 1.2f, 1.2f)]
    [InlineData(0.5f, 0.25f, 1.5f, 0.75f)]
    [InlineData(1.25f, 1.5f, 3.75f, 4.5f)]
    [InlineData(-0.5f, 0.5f, -1.5f, 1.5f)]
    public void A_part_of_the_path_may_lie_above_or_below_it(float start, float end, float first, float last)
    {
        // Offsets outside 0 to 1 continue the line beyond its ends: 1.25 gives a height of 3.75.
        // An end before the start gives the points in reverse.
        var part = Straight.GetBakedPoints(start, end);
        Near(new(0, first, 0), part[0]);
        Near(new(0, last, 0), part[^1]);
        // From 0.5 to 0.25 is 0.75 long, and 0.75 / 0.16 = 4.69 rounds up to 5 steps, hence 6
        // points. An empty part is a single point.
        Assert.Equal(start == end ? 1 : (int)MathF.Ceiling(MathF.Abs(end - start) * Straight.Length / 0.16f) + 1, part.Count);
    }

    /// <summary>
    /// The offset is the height divided by 3, held between 0 and 1. The last case, 2.03 / 3 =
    /// 0.677, asks for a place between baked points, not just the nearest of them.
    /// </summary>
    [Theory]
    [InlineData(5, 1.5f, 0.5f)]
    [InlineData(0, -1, 0)]
    [InlineData(-2, 9, 1)]
    [InlineData(0, 2.03f, 0.677f)]
    public void The_closest_place_is_found(float x, float y, float offset) => Assert.Equal(offset, Straight.GetClosestOffset(new(x, y, 0)), Tolerance);

    /// <summary>
    /// The indexes name the points at heights 0, 1 and 3, and an index of 9 is held to the last
    /// one. From 2 to 9 is then an empty part, which stays at 3 whatever t is.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0.5f, 0.5f)]
    [InlineData(1, 2, 0.5f, 2)]
    [InlineData(0, 9, 1, 3)]
    [InlineData(2, 9, 0.1f, 3)]
    public void Control_points_bound_a_part(int from, int to, float t, float y) =>
        Near(new(0, y, 0), Straight.InterpolateBetweenControlPoints(from, to, t));

    [Fact]
    public void A_follower_stays_on_a_path_whose_points_move()
    {
        using var host = new TestHost();
        host.Frame(0);
        var (start, end) = (new UIFollowPathControlPoint(), new UIFollowPathControlPoint());
        var (coin, follower) = (new SceneObject("Coin"), new UIFollowPath { ControlPoints = [start, end], TargetTime = 1 });
        host.App.Scenes.Lasting.Root.Add(new("Path")
        {
            Components = [follower],
            Children = [new("Start") { Components = [start] }, new("End") { Position = new(100, 0, 0), Components = [end] }, coin],
        });
        // Setting the target places it at once, without a frame; a TargetTime of 1 is the end of
        // the path. Later moves of a point or of the time show after the next frame.
        follower.Target = coin;
        Near(new(100, 0, 0), coin.WorldPosition);

        end.Object.Position = new(100, 50, 0);
        host.Frame(0.01);
        Near(new(100, 50, 0), coin.WorldPosition);
        follower.TargetTime = 0;
        host.Frame(0.01);
        Near(Vector3.Zero, coin.WorldPosition);

        // The incoming handle mirrors the outgoing one: 30 above the point at height 50 puts the
        // other at 20. The straight distance is about 111.8, so a length over 112 shows that the
        // path is now bent.
        end.SetOutHandle(new(0, 30, 0));
        Assert.Equal(new(100, 20, 0), end.GlobalInHandlePosition);
        Assert.True(follower.Path.Length > 112);
    }

    /// <summary>
    /// Handles 0.2 below and above each point lie on the line itself, so the path stays straight.
    /// </summary>
    static BezierPath PathOf(params float[] heights)
    {
        var path = new BezierPath();
        foreach (var y in heights) path.AddPoint(new(0, y, 0), new(0, y - 0.2f, 0), new(0, y + 0.2f, 0));
        return path;
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < Tolerance, $"{actual}, not {expected}");
}
