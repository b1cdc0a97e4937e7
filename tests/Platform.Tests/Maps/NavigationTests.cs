/*
 * Checks the paths a NavigationSystem finds over layers of ground, around blockers and across
 * ramps. Navigation builds the system from layers, Path turns a search into a string of cells, and
 * Draw shows blocked cells as text. A path leaves out its start and includes its destination, and
 * an empty string means that none was found.
 */
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Navigation;
using Algorithm = Halvark.Corvel.Parlo.Maps.GridSettings.PathfindingAlgorithms;

namespace Halvark.Tests;

public class NavigationTests
{
    [Theory]
    [InlineData(Algorithm.AStar, "1,0 1,1 1,2 2,2 2,3 3,3")]
    [InlineData(Algorithm.ThetaStar, "3,3")]
    public void Over_open_ground_one_goes_in_steps_or_straight(Algorithm algorithm, string expected)
    {
        var navigation = Navigation(algorithm, MapThings.Layer(0, 0, 0, 10, 10));
        // Searched several times because one system serves many searches, and what an earlier one
        // left behind must not change the result.
        for (var i = 0; i < 3; i++) Assert.Equal(expected, Path(navigation, new(0, 0, 0), new(3, 3, 0)));
        Assert.Equal("1,0", Path(navigation, new(0, 0, 0), new(1, 0, 0)));
    }

    [Fact]
    public void A_straight_way_bends_only_around_what_blocks_it()
    {
        var wall = Wall(2, 1, depth: 3);
        // The wall fills (2, 1) to (2, 3), so the way leads past its end at (2, 4).
        Assert.Equal("2,4 3,3 4,2", Path(Navigation(Algorithm.ThetaStar, MapThings.Layer(0, 0, 0, 10, 10, wall)), new(0, 2, 0), new(4, 2, 0)));
    }

    [Theory]
    [InlineData(Algorithm.AStar)]
    [InlineData(Algorithm.ThetaStar)]
    public void A_blocked_cell_can_be_left_but_not_entered_and_a_failed_search_leaves_no_trace(Algorithm algorithm)
    {
        var navigation = Navigation(algorithm, MapThings.Layer(0, 0, 0, 9, 5, Wall(3, 0, depth: 5), Wall(7, 0, depth: 2)));
        for (var i = 0; i < 2; i++)
        {
            // In turn the destination is inside the wall, behind it, outside the layer, and the
            // start itself; none of them gives a path. Leaving the wall from (3, 0) works, and so
            // does going round the shorter wall to (8, 0).
            Assert.Equal("", Path(navigation, new(0, 0, 0), new(3, 0, 0)));
            Assert.Equal("", Path(navigation, new(0, 0, 0), new(5, 0, 0)));
            Assert.Equal("", Path(navigation, new(0, 0, 0), new(9, 0, 0)));
            Assert.Equal("", Path(navigation, new(0, 0, 0), new(0, 0, 0)));
            Assert.Equal("2,0", Path(navigation, new(3, 0, 0), new(2, 0, 0)));
            Assert.EndsWith("8,0", Path(navigation, new(5, 0, 0), new(8, 0, 0)));
        }
    }

    /// <summary>More cells are open at once than the search makes room for at first.</summary>
    [Fact]
    public void A_very_large_map_is_crossed()
    {
        var path = Path(Navigation(Algorithm.AStar, MapThings.Layer(0, 0, 0, 600, 600)), new(300, 300, 0), new(599, 599, 0));
        Assert.Equal(2 * 299, path.Split(' ').Length);
    }

    [Fact]
    public void Ground_between_the_layers_of_a_floor_is_blocked_and_so_is_what_a_blocker_names()
    {
        // Blocked tiles are offsets from the thing's own cell: (0, 0) and (1, 1) become (5, 0) and
        // (6, 1). The offset (9, 9) points far outside the house and must do no harm.
        var house = MapThings.Thing(5, 0, 0, new Blocker { BlockedTiles = [new(new(0, 0, 0)), new(new(1, 1, 0)), new(new(9, 9, 0))] });
        (house.Width, house.Depth) = (2, 2);
        // Half a floor up, so it must not block the ground at (0, 0).
        var bird = MapThings.Thing(0, 0, 0.5f, new Blocker { BlockedTiles = [new(new(0, 0, 0))] });
        var navigation = Navigation(Algorithm.AStar, MapThings.Layer(0, 0, 0, 2, 2, bird), MapThings.Layer(5, 0, 0, 2, 2, house));

        Assert.Equal(
            """
            ..####.
            ..###.#
            """.ReplaceLineEndings("\n"), Draw(navigation, new(0, 0, 0, 7, 2)));
        Assert.True(navigation.IsBlocked(new(7, 0, 0)));
        Assert.True(navigation.IsBlocked(new(0, 0, 1)));
    }

    [Theory]
    [InlineData(IGrid3D.Edge.Left, "6,4 3,4 2,4", 7, 4, 2, 4)]
    [InlineData(IGrid3D.Edge.Front, "4,3 4,6 4,7", 4, 2, 4, 7)]
    [InlineData(IGrid3D.Edge.Right, "3,4 6,4 7,4", 2, 4, 7, 4)]
    [InlineData(IGrid3D.Edge.Back, "4,6 4,3 4,2", 4, 7, 4, 2)]
    public void A_ramp_leads_from_floor_to_floor_and_back(IGrid3D.Edge edge, string expected, int lowX, int lowY, int highX, int highY)
    {
        // Declared as MapObject because a ref argument must have exactly the type of the
        // parameter.
        MapObject ramp = MapThings.Thing(4, 4, 0, new Blocker());
        (ramp.Width, ramp.Depth) = (2, 2);
        Grid3DUtilities.SetEdgeHeight(ref ramp, edge, 1);
        var navigation = Navigation(Algorithm.AStar, MapThings.Layer(0, 0, 0, 10, 10, ramp), MapThings.Layer(0, 0, 1, 10, 10));
        var (low, high) = (new GridPosition(lowX, lowY, 0), new GridPosition(highX, highY, 1));

        Assert.True(navigation.IsBlocked(new(5, 5, 0)));
        // The ramp's own cells are blocked and do not appear in the path, which goes from the cell
        // before it to the cell behind it: 6,4 on the lower floor, then 3,4 on the upper one.
        Assert.Equal(expected, Path(navigation, low, high));
        // The way down is the way up reversed, without its first cell, which is now the start, and
        // with the low end added: "6,4 3,4 2,4" becomes "3,4 6,4 7,4".
        var down = expected.Split(' ').Reverse().Skip(1).Append($"{lowX},{lowY}");
        Assert.Equal(string.Join(' ', down), Path(navigation, high, low));
    }

    static NavigationSystem Navigation(Algorithm algorithm, params MapLayer[] layers)
    {
        var lookup = new GridLookup();
        foreach (var layer in layers)
        {
            // Each layer gathers its map objects before it joins the lookup, and Populate runs
            // last, when all layers are known.
            layer.RefreshMapObjects();
            lookup.AddLayer(layer);
        }

        var navigation = new NavigationSystem(lookup, algorithm);
        navigation.Populate();
        return navigation;
    }

    static MapObjectBlank Wall(int x, int y, int depth)
    {
        // Names one tile for each row, so that a depth of 3 gives the offsets 0, 1 and 2 along y;
        // the footprint is then made just as deep.
        var wall = MapThings.Thing(x, y, 0, new Blocker { BlockedTiles = [.. Enumerable.Range(0, depth).Select(i => new GridBlocker(new(0, i, 0)))] });
        wall.Depth = depth;
        return wall;
    }

    static string Path(NavigationSystem navigation, GridPosition start, GridPosition destination)
    {
        var path = new List<GridPosition>();
        var found = navigation.TryGetPath(start, destination, path);
        // The returned flag and the list must agree, so a failed search may not leave cells in the
        // list.
        Assert.Equal(found, path.Count > 0);
        return string.Join(' ', path.Select(cell => $"{cell.X},{cell.Y}"));
    }

    /// <summary>
    /// The first line is the lowest y, so the picture runs downwards as y grows.
    /// </summary>
    static string Draw(NavigationSystem navigation, GridRect area) => string.Join('\n', Enumerable.Range(area.Y, area.Depth).Select(y =>
        string.Concat(Enumerable.Range(area.X, area.Width).Select(x => navigation.IsBlocked(new(x, y, area.Floor)) ? '#' : '.'))));
}
