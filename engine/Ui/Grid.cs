/*
 * Places active children in equal cells. For each axis Layouts has the wish measured through
 * WishAlong and then calls Place, and both build on LengthOf. Columns must be at least 1, because
 * it is a divisor.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children in equal cells, row by row from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    Vector2 cellSize = new(100);
    int columns = 1;

    public Vector2 CellSize
    {
        get => cellSize;
        set => Change(ref cellSize, value);
    }

    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
    }

    private protected override Wish WishAlong(int axis)
    {
        var length = LengthOf(axis) + PaddingOf(axis);
        return new(length, length);
    }

    internal override void Place(int axis)
    {
        var rect = Object.Box.Rect;
        var start = StartOf(rect, axis, LengthOf(axis));
        var cell = cellSize[axis];
        // Counts active children only, so hidden ones leave no hole; with 3 columns, part 4 lands
        // in column 1, row 1.
        var part = 0;
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var child = Object.Children[i];
            if (!TakesPart(child)) continue;
            var place = axis == 0 ? part % Columns : part / Columns;
            var size = SizesChildren ? cell : Wish.OwnSize(child, axis).Preferred;
            Put(child, rect, axis, start + place * (cell + Gap[axis]) + (cell - size) / 2, size);
            part++;
        }
    }

    float LengthOf(int axis)
    {
        // Rows round up: 7 children in 3 columns give (7 + 2) / 3 = 3 rows, so cells of 100 with
        // gaps of 10 need 320.
        var count = axis == 0 ? Math.Min(PartCount, Columns) : (PartCount + Columns - 1) / Columns;
        return count * cellSize[axis] + Math.Max(0, count - 1) * Gap[axis];
    }
}
