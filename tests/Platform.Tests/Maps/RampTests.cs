/*
 * Checks the geometry of raised ground: when a volume is a ramp, which cells it joins and how its
 * heights are rounded. These tests work on bare GridVolume values that Grid3DUtilities changes in
 * place. The last one is about finding map objects by cell and floor, with one layer for each
 * floor handed to a GridLookup.
 */
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Tests;

public class RampTests
{
    [Theory]
    [InlineData(IGrid3D.Edge.Left, 3, 2, 1, 3, 6, 2, 1, 3)]
    [InlineData(IGrid3D.Edge.Front, 4, 5, 2, 1, 4, 1, 2, 1)]
    [InlineData(IGrid3D.Edge.Right, 6, 2, 1, 3, 3, 2, 1, 3)]
    [InlineData(IGrid3D.Edge.Back, 4, 1, 2, 1, 4, 5, 2, 1)]
    public void A_ramp_joins_the_cells_before_its_foot_with_those_beyond_its_raised_edge(
        IGrid3D.Edge edge, int x, int y, int width, int depth, int bottomX, int bottomY, int bottomWidth, int bottomDepth)
    {
        // Covers x 4 to 5 and y 2 to 4, so its neighbours lie at x 3 and 6 and at y 1 and 5. The
        // raised height of 1.2 counts as 1, which puts the top at floor 0.5 + 1 = 1.5.
        var ramp = new GridVolume { X = 4, Y = 2, Floor = 0.5f, Width = 2, Depth = 3 };
        Grid3DUtilities.SetEdgeHeight(ref ramp, edge, 1.2f);

        Assert.True(ramp.IsRamp());
        Assert.True(ramp.TryGetConnection(out var connection));
        Assert.Equal(new(x, y, 1.5f, width, depth), connection.Top);
        Assert.Equal(new(bottomX, bottomY, 0.5f, bottomWidth, bottomDepth), connection.Bottom);
        Assert.Equal((1, 0), (ramp.GetEdgeHeight(edge), ramp.GetMinHeight()));
    }

    [Fact]
    public void Flat_ground_is_no_ramp_at_any_height()
    {
        var ground = new GridVolume { Width = 2, Depth = 2 };
        // Heights go to the nearest half, and a tie goes to the even number of halves: 0.25 is
        // half a step and falls to 0, while 0.75 is one and a half steps and rises to 1.
        foreach (var (height, rounded) in new[] { (0, 0), (0.25f, 0), (0.5f, 0.5f), (0.75f, 1) })
        {
            Grid3DUtilities.SetHeight(ref ground, height);
            Assert.Equal(rounded, ground.GetCornerHeight(3));
            Assert.False(ground.IsRamp());
            Assert.False(ground.TryGetConnection(out var connection));
            Assert.Equal(default, connection);
        }
    }

    [Fact]
    public void A_tiny_slope_counts_only_in_the_exact_test()
    {
        var ground = new GridVolume { RightBack = 0.004f };
        Assert.False(ground.IsRamp());
        Assert.True(ground.IsRamp(out _));
    }

    [Fact]
    public void A_cell_is_looked_up_on_its_own_floor_unless_all_are_asked_for()
    {
        var lookup = new GridLookup();
        var things = new[] { 0, 0.5f, 1, 1.5f }.Select(floor => MapThings.Thing(2, 2, floor)).ToArray();
        foreach (var thing in things) Add(thing);
        Assert.Equal([0, 0.5f, 1, 1.5f], lookup.MapLayersOnFloor.Keys);

        var found = new List<MapObject>();
        lookup.GetMapObjects(new(2, 2, 1), found, allFloors: false);
        Assert.Equal([things[2]], found);
        lookup.GetMapObjects(new(2, 2, 1), found, allFloors: true);
        // The floor asked for comes first, then the others from low to high. The list is used
        // again, yet things[2] is in it once.
        Assert.Equal([things[2], things[0], things[1], things[3]], found);

        void Add(MapObjectBlank thing)
        {
            var layer = MapThings.Layer(0, 0, thing.Floor, 4, 4, thing);
            layer.RefreshMapObjects();
            lookup.AddLayer(layer);
        }
    }
}
