/*
 * Pins down the arithmetic of grid cells: how a world point is rounded to a GridPosition, how
 * positions add and sort, and which cells a GridRect walks and contains.
 */
using System.Numerics;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;

namespace Halvark.Tests;

public class GridDataTests
{
    /// <summary>
    /// Halves go to the even neighbour: 2.5 gives 2 but 3.5 gives 4. Height is rounded in the same
    /// way in steps of a half, so 0.75 doubles to 1.5, rounds to 2 and gives floor 1, while 0.25
    /// falls to 0.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 0.75f, -0.5f, "X: 2, Y: 0, Floor: 1")]
    [InlineData(3.5f, 0.74f, -1.6f, "X: 4, Y: -2, Floor: 0.5")]
    [InlineData(0, 0.25f, 0, "X: 0, Y: 0, Floor: 0")]
    public void A_point_of_the_world_belongs_to_the_nearest_cell_and_half_floor(float x, float y, float z, string expected) =>
        Assert.Equal(expected, new GridPosition(new Vector3(x, y, z)).ToString());

    [Fact]
    public void Sums_keep_the_left_floor_and_rows_come_first_in_order()
    {
        Assert.Equal(new GridPosition(4, 6, 0.5f), new GridPosition(1, 2, 0.5f) + new GridPosition(3, 4, 7));
        // Sorted by Y, then X, then floor. It is reversed first because a stable sort would leave
        // an already ordered list intact even if the comparison did nothing.
        GridPosition[] sorted = [new(5, 1, 0), new(0, 2, 0), new(0, 2, 0.5f), new(1, 2, 0)];
        Assert.Equal(sorted, sorted.Reverse().Order());
    }

    [Theory]
    [InlineData(3, 2, "2,5 3,5 4,5 2,6 3,6 4,6")]
    [InlineData(1, 1, "2,5")]
    [InlineData(0, 2, "")]
    [InlineData(-2, 2, "")]
    [InlineData(2, 0, "")]
    public void A_footprint_is_walked_row_by_row(int width, int depth, string expected)
    {
        var cells = new List<string>();
        foreach (var cell in new GridRect(2, 5, 1, width, depth))
        {
            Assert.Equal(1, cell.Floor);
            cells.Add($"{cell.X},{cell.Y}");
        }
        Assert.Equal(expected, string.Join(' ', cells));
    }

    [Fact]
    public void Bounds_hold_on_every_floor_and_end_before_the_next_cell()
    {
        var rect = new GridRect(0, 0, 0, 2, 2);
        Assert.True(rect.IsWithinBounds(new(1, 1, 3)));
        Assert.False(rect.IsWithinBounds(new(2, 0, 0)));
        Assert.False(rect.IsWithinBounds(new(-1, 0, 0)));
    }
}
