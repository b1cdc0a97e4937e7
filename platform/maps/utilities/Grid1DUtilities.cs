/*
 * Reads and writes the cell of anything on the grid, and converts it to the engine's vectors.
 */
using System.Numerics;
using Engine;

namespace Halvark.Corvel.Parlo.Maps.Data.Utilities;

public static class Grid1DUtilities
{
    public static GridPosition GetGridPosition<TGrid1D>(this TGrid1D thing) where TGrid1D : IGrid1D =>
        new(thing.X, thing.Y, thing.Floor);

    /// <summary>
    /// Bound to classes, because a struct would be passed as a copy and the change lost.
    /// </summary>
    public static void SetGridPosition<TGrid1D>(this TGrid1D thing, GridPosition value) where TGrid1D : class, IGrid1D =>
        (thing.X, thing.Y, thing.Floor) = (value.X, value.Y, value.Floor);

    public static void SetGridPosition<TGrid1D>(this TGrid1D thing, IGrid1D value) where TGrid1D : class, IGrid1D =>
        thing.SetGridPosition(value.GetGridPosition());

    public static Int2 GetPositionVector2Int<TGrid1D>(this TGrid1D thing) where TGrid1D : IGrid1D => new(thing.X, thing.Y);

    /// <summary>
    /// The floor becomes the height and grid Y becomes Z: cell (3, 5) on floor 2 gives (3, 2, 5).
    /// </summary>
    public static Vector3 GetGridPositionVector3<TGrid1D>(this TGrid1D thing) where TGrid1D : IGrid1D =>
        new(thing.X, thing.Floor, thing.Y);
}
