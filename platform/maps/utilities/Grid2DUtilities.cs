/*
 * Reads, writes and measures footprints: rectangles of whole cells on one floor, with X and Y as
 * the corner with the lowest coordinates. Max counts cells inclusively, while GetCenter and
 * GetBounds work in world units, where grid Y is Z. The setters accept classes only, as a struct
 * would be changed in a copy.
 */
using System.Numerics;
using Engine;

namespace Halvark.Corvel.Parlo.Maps.Data.Utilities;

public static class Grid2DUtilities
{
    public static GridRect GetGridRect<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D =>
        new(thing.X, thing.Y, thing.Floor, thing.Width, thing.Depth);

    public static void SetGridRect<TGrid2D>(this TGrid2D thing, GridRect value) where TGrid2D : class, IGrid2D
    {
        thing.SetGridPosition(value.GetGridPosition());
        (thing.Width, thing.Depth) = (value.Width, value.Depth);
    }

    public static void SetGridRect<TGrid2D>(this TGrid2D thing, IGrid2D value) where TGrid2D : class, IGrid2D =>
        thing.SetGridRect(value.GetGridRect());

    public static Int2 GetSizeVector2Int<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D => new(thing.Width, thing.Depth);

    public static Vector3 GetSizeVector3<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D => thing.GetSize();

    public static Vector3 GetSize<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D => new(thing.Width, 0, thing.Depth);

    public static Int2 Min<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D => new(thing.X, thing.Y);

    /// <summary>The last cell that still belongs to the footprint.</summary>
    public static Int2 Max<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D =>
        new(thing.X + thing.Width - 1, thing.Y + thing.Depth - 1);

    public static GridPosition ToLocalPosition<TGrid2D>(this TGrid2D thing, GridPosition position) where TGrid2D : IGrid2D =>
        new(position.X - thing.X, position.Y - thing.Y, thing.Floor);

    /// <summary>Whether the position lies on, above or below the footprint: floors are not compared.</summary>
    public static bool IsWithinBounds<TGrid2D>(this TGrid2D thing, GridPosition position) where TGrid2D : IGrid2D
    {
        var local = thing.ToLocalPosition(position);
        return local.X >= 0 && local.X < thing.Width && local.Y >= 0 && local.Y < thing.Depth;
    }

    /// <summary>
    /// Measures from the corner of the first cell, not its middle: X 2 and width 3 give 3.5, while
    /// Max gives 4.
    /// </summary>
    public static Vector3 GetCenter<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D =>
        new(thing.X + thing.Width * 0.5f, thing.Floor, thing.Y + thing.Depth * 0.5f);

    /// <summary>
    /// Bounds takes half the size, which is why SetBounds doubles the extents again.
    /// </summary>
    public static Bounds GetBounds<TGrid2D>(this TGrid2D thing) where TGrid2D : IGrid2D =>
        new(thing.GetCenter(), thing.GetSize() / 2);

    public static void SetBounds<TGrid2D>(this TGrid2D thing, Bounds box) where TGrid2D : class, IGrid2D
    {
        // Rounding comes before the cast, which alone would cut 2.9999 down to 2. The floor stays
        // as it was, whatever the height of the box.
        thing.X = (int)MathF.Round(box.Min.X);
        thing.Y = (int)MathF.Round(box.Min.Z);
        thing.Width = (int)MathF.Round(box.Extents.X * 2);
        thing.Depth = (int)MathF.Round(box.Extents.Z * 2);
    }
}
