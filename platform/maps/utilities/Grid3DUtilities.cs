/*
 * Works out heights, edges and ramps from the four corner heights of a block on the grid, which
 * count from the block's own floor. The setters round a height and write it to all corners or to
 * those of one edge, laying the rest down. The ramp tests read the corners back, and
 * TryGetConnection uses the raised edge to name the cells that a ramp joins.
 */
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.Utilities;
using static Halvark.Corvel.Parlo.Maps.Data.IGrid3D;

namespace Halvark.Corvel.Parlo.Maps.Data.Utilities;

/// <summary>Heights and ramps. What changes a thing takes it by reference, so that it works on plain values too.</summary>
public static class Grid3DUtilities
{
    const float Tolerance = 0.01f;

    public static GridVolume GetGridVolume<TGrid3D>(this TGrid3D thing) where TGrid3D : IGrid3D =>
        new(thing.X, thing.Y, thing.Floor, thing.Width, thing.Depth,
            thing.LeftBack, thing.LeftFront, thing.RightFront, thing.RightBack);

    /// <summary>
    /// A GridVolume brings its heights along; a value typed as IGrid3D goes to the overload that
    /// leaves them alone.
    /// </summary>
    public static void SetGridVolume<TGrid3D>(this TGrid3D thing, GridVolume value) where TGrid3D : class, IGrid3D
    {
        thing.SetGridRect(value.GetGridRect());
        (thing.LeftBack, thing.LeftFront) = (value.LeftBack, value.LeftFront);
        (thing.RightFront, thing.RightBack) = (value.RightFront, value.RightBack);
    }

    /// <summary>Takes the place and size of the other thing, and keeps its own heights.</summary>
    public static void SetGridVolume<TGrid3D>(this TGrid3D thing, IGrid3D value) where TGrid3D : class, IGrid3D =>
        thing.SetGridRect(value.GetGridRect());

    /// <summary>
    /// Two opposite corners are enough, as each edge holds one of them: a ramp with one edge raised
    /// to 2 gives 2 here and 0 in GetMinHeight.
    /// </summary>
    public static float GetHeight<TGrid3D>(this TGrid3D thing) where TGrid3D : IGrid3D =>
        MathF.Max(thing.LeftBack, thing.RightFront);

    public static float GetMinHeight<TGrid3D>(this TGrid3D thing) where TGrid3D : IGrid3D =>
        MathF.Min(thing.LeftBack, thing.RightFront);

    public static void SetHeight<TGrid3D>(ref TGrid3D thing, float value) where TGrid3D : IGrid3D
    {
        var height = RoundHeight(value);
        (thing.LeftBack, thing.LeftFront, thing.RightFront, thing.RightBack) = (height, height, height, height);
    }

    public static float GetCornerHeight<TGrid3D>(this TGrid3D thing, Corner corner) where TGrid3D : IGrid3D => corner switch
    {
        Corner.LeftBack => thing.LeftBack,
        Corner.LeftFront => thing.LeftFront,
        Corner.RightFront => thing.RightFront,
        Corner.RightBack => thing.RightBack,
        _ => 0,
    };

    /// <summary>
    /// Needs corner values that are single bits in index order: index 2 stands for the value 4.
    /// </summary>
    public static float GetCornerHeight<TGrid3D>(this TGrid3D thing, int index) where TGrid3D : IGrid3D =>
        thing.GetCornerHeight((Corner)(1 << index));

    /// <summary>The lower end of the edge.</summary>
    public static float GetEdgeHeight<TGrid3D>(this TGrid3D thing, Edge edge) where TGrid3D : IGrid3D => edge switch
    {
        Edge.Left => MathF.Min(thing.LeftBack, thing.LeftFront),
        Edge.Front => MathF.Min(thing.LeftFront, thing.RightFront),
        Edge.Right => MathF.Min(thing.RightFront, thing.RightBack),
        Edge.Back => MathF.Min(thing.LeftBack, thing.RightBack),
        _ => 0,
    };

    public static float GetEdgeHeight<TGrid3D>(this TGrid3D thing, int index) where TGrid3D : IGrid3D =>
        thing.GetEdgeHeight(GetEdge(index));

    /// <summary>Raises one edge and lays the others down: a ramp.</summary>
    public static void SetEdgeHeight<TGrid3D>(ref TGrid3D thing, Edge edge, float value) where TGrid3D : IGrid3D
    {
        var height = RoundHeight(value);
        thing.LeftBack = SetCornerHeight(edge, Corner.LeftBack, height);
        thing.LeftFront = SetCornerHeight(edge, Corner.LeftFront, height);
        thing.RightFront = SetCornerHeight(edge, Corner.RightFront, height);
        thing.RightBack = SetCornerHeight(edge, Corner.RightBack, height);
    }

    public static void SetEdgeHeight<TGrid3D>(ref TGrid3D thing, int index, float value) where TGrid3D : IGrid3D =>
        SetEdgeHeight(ref thing, GetEdge(index), value);

    /// <summary>
    /// Works by shared bits, so an edge has to contain the bits of the two corners it joins.
    /// </summary>
    public static float SetCornerHeight(Edge edge, Corner corner, float height) => ((int)edge & (int)corner) != 0 ? height : 0;

    public static Edge GetEdge(int index) => index switch
    {
        0 => Edge.Left,
        1 => Edge.Front,
        2 => Edge.Right,
        3 => Edge.Back,
        _ => Edge.None,
    };

    /// <summary>Whether the corners differ in height.</summary>
    public static bool IsRamp<TGrid3D>(this TGrid3D thing) where TGrid3D : IGrid3D
    {
        var sum = thing.LeftBack + thing.LeftFront + thing.RightFront + thing.RightBack;
        // Compares the average with one corner: a left edge raised to 1 averages 0.5 against 1,
        // while a flat block matches. The tolerance absorbs rounding in the sum.
        return sum != 0 && MathF.Abs(sum / 4 - thing.LeftBack) > Tolerance;
    }

    /// <summary>Exact, unlike the test without an edge. An edge is found only when the one across lies on the floor.</summary>
    public static bool IsRamp<TGrid3D>(this TGrid3D thing, out Edge raisedEdge) where TGrid3D : IGrid3D
    {
        var left = (thing.LeftBack + thing.LeftFront) / 2;
        var back = (thing.LeftBack + thing.RightBack) / 2;
        // With the edge raised to 2, left and back come out as 2 and 1 for Left, 1 and 0 for
        // Front, 0 and 1 for Right, and 1 and 2 for Back. A flat raised block yields Left too, so
        // the edge counts only when the result is true.
        if (back > left) raisedEdge = left == 0 ? Edge.Right : Edge.Back;
        else if (left != 0) raisedEdge = back == 0 ? Edge.Front : Edge.Left;
        else raisedEdge = Edge.None;
        return (left + back) / 2 != thing.GetHeight();
    }

    /// <summary>The cells before the foot of a ramp, and those beyond its raised edge.</summary>
    public static bool TryGetConnection<TGrid3D>(this TGrid3D thing, out GridConnection gridConnection) where TGrid3D : IGrid3D
    {
        gridConnection = default;
        // A single raised RightFront corner passes as a ramp but has no edge, so None has to be
        // ruled out as well.
        if (!thing.IsRamp(out var raisedEdge) || raisedEdge == Edge.None) return false;

        var (x, y, floor, width, depth) = thing.GetGridRect();
        // Each strip is one cell thick and lies just outside: a ramp at X 4 with width 2 has left
        // at 3 and right at 6.
        var left = new GridRect(x - 1, y, floor, 1, depth);
        var right = new GridRect(x + width, y, floor, 1, depth);
        var back = new GridRect(x, y - 1, floor, width, 1);
        var front = new GridRect(x, y + depth, floor, width, 1);
        var (bottom, top) = raisedEdge switch
        {
            Edge.Left => (right, left),
            Edge.Front => (back, front),
            Edge.Right => (left, right),
            _ => (front, back),
        };
        // Only the top strip moves up: on floor 1, a ramp of height 2 leads to floor 3.
        gridConnection = new(bottom, top with { Floor = floor + thing.GetHeight() });
        return true;
    }

    static float RoundHeight(float value) => MapUtilities.RoundFloor(value);
}
