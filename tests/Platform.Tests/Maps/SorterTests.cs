/*
 * Checks the order in which map objects are drawn, read from the Order of each one's SortGroup,
 * where the lower number is drawn first. Add puts an object with its own group and Sortable under
 * a shared layer, Sort brings that layer into the scene and sorts it, and OrderOf reads the
 * result. Since larger x and z are farther away, the thing that has them usually comes first. One
 * sorter serves a whole test, so repeated sorts also cover whatever it carries from call to call.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Sorting;
using Halvark.Corvel.Parlo.Maps.Sorting.Behaviours;

namespace Halvark.Tests;

/// <summary>The camera looks towards larger x and y, at the origin.</summary>
public sealed class SorterTests : IDisposable
{
    readonly TestHost host = new(new() { View = new(960, 960) });
    readonly GridCamera camera = new();
    readonly Sorter sorter = new();
    /// <summary>
    /// Nine cells from -4 on put the origin, where the camera looks, in the middle cell.
    /// </summary>
    readonly SceneObject layer = new("Layer") { Position = new(-4, 0, -4), Components = [new MapLayer { Width = 9, Depth = 9 }] };

    public SorterTests()
    {
        host.Frame(0.1);
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Camera") { Components = [new Camera(), camera] });
        camera.Initialize(new());
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Each row has a label for the failure message, then what must be drawn first with its place,
    /// then the other. Distance does not decide alone: the lower floor, the flat ground and the
    /// ramp go first though they start nearer. So does the nearer of two walls of 2 by 2 at (0, 0,
    /// 0) and (1, 0, 1), because they share a cell.
    /// </summary>
    public static TheoryData<string, MapObject, Vector3, MapObject, Vector3> Pairs => new()
    {
        { "the farther one", Wall(1, 1), new(1, 0, 0), Wall(1, 1), new(0, 0, 0) },
        { "the one with more y", Wall(1, 1), new(0, 0, 1), Wall(1, 1), new(0, 0, 0) },
        { "beside a long one", Wall(1, 1), new(1, 0, 2), Wall(1, 4), new(0, 0, 0) },
        { "the lower floor", Wall(1, 1), new(0, 0, 0), Wall(1, 1), new(1, 1, 1) },
        { "the flat one", new MapObjectBlank { Width = 3, Depth = 3 }, new(0, 0, 0), Wall(1, 1), new(1, 0, 1) },
        { "the ramp", Ramp(), new(0, 0, 0), Wall(2, 2), new(1, 0, 1) },
        { "of overlapping ones that with less x and y", Wall(2, 2), new(0, 0, 0), Wall(2, 2), new(1, 0, 1) },
        { "of one tile the earlier one", Wall(1, 1), new(0, 0, 0), Wall(1, 1), new(0.2f, 0, 0) },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void Of_two_neighbours_one_is_drawn_first(string which, MapObject behind, Vector3 placeBehind, MapObject front, Vector3 placeInFront)
    {
        Add(behind, placeBehind);
        Add(front, placeInFront);
        Sort();
        Assert.True(OrderOf(behind) < OrderOf(front), which);
    }

    [Fact]
    public void A_thing_is_drawn_before_what_stands_on_it()
    {
        var (table, cup) = (Wall(1, 1), Wall(1, 1));
        Add(table, Vector3.Zero);
        Add(cup, Vector3.Zero, table.Object);
        // The cup is listed first, so the expected order cannot come from the list but from the
        // cup being a child of the table.
        layer.Get<MapLayer>()!.Contents = [cup, table];
        Sort();
        Assert.True(OrderOf(table) < OrderOf(cup));
    }

    [Fact]
    public void What_comes_back_to_the_screen_meets_those_that_moved_meanwhile()
    {
        var (house, walker) = (Wall(1, 1), Wall(1, 1));
        Add(house, new(1, 0, 1));
        Add(walker, new(0, 0, 0));
        Sort();
        Assert.True(OrderOf(house) < OrderOf(walker));

        // The house leaves the screen, the walker goes behind it, and both are seen again.
        house.Object.Active = false;
        walker.Object.WorldPosition = new(2, 0, 2);
        Sort();
        // The house has not moved, but the walker has, so their order must be worked out afresh.
        house.Object.Active = true;
        Sort();
        Assert.True(OrderOf(walker) < OrderOf(house));

        // In from outside, while the camera rests.
        walker.Object.WorldPosition = new(40, 0, 40);
        Sort();
        walker.Object.WorldPosition = new(0, 0, 0);
        Sort();
        Assert.True(OrderOf(house) < OrderOf(walker));

        house.Object.Destroy();
        Sort();
        // Numbers start at 0, so the destroyed house must have given up its place.
        Assert.Equal(0, OrderOf(walker));
    }

    [Fact]
    public void A_map_is_sorted_six_times_a_second()
    {
        var (house, walker) = (Wall(1, 1), Wall(1, 1));
        Add(house, new(1, 0, 1));
        Add(walker, new(0, 0, 0));
        host.App.Scenes.Lasting.Root.Add(layer);
        var system = new SortingSystem(camera);
        system.AddLayer(layer.Get<MapLayer>()!);
        system.Tick(0);
        walker.Object.WorldPosition = new(2, 0, 2);

        system.Tick(0.1f);
        Assert.True(OrderOf(house) < OrderOf(walker));
        // 0.1 + 0.07 = 0.17 passes a sixth of a second, about 0.167, while 0.1 alone does not, so
        // the old order stood until here.
        system.Tick(0.07f);
        Assert.True(OrderOf(walker) < OrderOf(house));
    }

    void Add(MapObject mapObject, Vector3 place, SceneObject? parent = null)
    {
        var group = new SortGroup();
        var o = new SceneObject { Components = [group, mapObject, new Sortable { SortingGroup = group }] };
        (parent ?? layer).Add(o);
        // Set once the object has its parent, so that the place counts from the world's origin:
        // under the layer at (-4, 0, -4), (1, 0, 1) becomes (5, 0, 5) locally.
        o.WorldPosition = place;
    }

    void Sort()
    {
        if (layer.Scene == null) host.App.Scenes.Lasting.Root.Add(layer);
        sorter.Sort([layer.Get<MapLayer>()!], camera.Camera);
    }

    static int OrderOf(MapObject mapObject) => mapObject.Object.Get<SortGroup>()!.Order;

    static MapObjectBlank Wall(int width, int depth) =>
        new() { Width = width, Depth = depth, LeftBack = 1, LeftFront = 1, RightFront = 1, RightBack = 1 };

    static MapObjectBlank Ramp() => new() { Width = 2, Depth = 2, LeftBack = 1, LeftFront = 1 };
}
