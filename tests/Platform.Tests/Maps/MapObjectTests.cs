/*
 * Covers single map objects and the groups, layers and screen conversions around them. Scenes are
 * built by hand from SceneObjects, so contents are found through the tree of children unless a
 * test fills Contents itself. Thing gives each object it makes a Recorder, which writes to the
 * shared list of calls, and that list shows in which order a layer reaches its objects.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Tests;

public class MapObjectTests
{
    readonly List<string> calls = [];

    [Theory]
    [InlineData(2.5f, 0.25f, 3.5f, 2, 0, 4)]
    [InlineData(-0.6f, 0.75f, 0.49f, -1, 1, 0)]
    [InlineData(7, 0.3f, -1.5f, 7, 0.5f, -2)]
    public void A_thing_stands_in_the_cell_nearest_to_its_place(float x, float y, float z, int cellX, float floor, int cellY)
    {
        var thing = new MapObjectBlank();
        _ = new SceneObject("Parent") { Position = new(1, 0, 2), Children = [new("Thing") { Components = [thing] }] };

        // The parent's offset of (1, 0, 2) shows that cells are read from the world position and
        // not the local one. Setting X afterwards must replace only that axis and leave the others
        // unrounded, as in (9, 0.25, 3.5).
        thing.Object.WorldPosition = new(x, y, z);
        Assert.Equal((cellX, floor, cellY), (thing.X, thing.Floor, thing.Y));

        thing.X = 9;
        Assert.Equal(new Vector3(9, y, z), thing.Object.WorldPosition);
    }

    [Fact]
    public void A_layer_drives_groups_before_their_contents()
    {
        var layer = new MapLayer();
        _ = new SceneObject("Layer")
        {
            Components = [layer],
            Children = [Thing("a", new MapObjectGroup(), Thing("b", new MapObjectGroup(), Thing("c")), Thing("d")), Thing("e")],
        };

        layer.Initialize();
        layer.Tick(0.5f);

        string[] order = ["a", "b", "c", "d", "e"];
        Assert.Equal(order, layer.MapObjects.Select(thing => thing.Object.Name));
        // All objects begin before the first of them ticks, and both passes go depth first: a,
        // then b with its c, then d, and e last.
        Assert.Equal([.. order.Select(name => $"{name} begins"), .. order.Select(name => $"{name} 0.5")], calls);
    }

    [Fact]
    public void A_layer_finds_each_thing_over_a_cell_once_on_all_floors()
    {
        var house = new MapObjectBlank { Width = 2, Depth = 3 };
        var bird = new MapObjectBlank();
        var layer = new MapLayer();
        _ = new SceneObject("Layer")
        {
            Components = [layer],
            Children = [new("House") { Components = [house] }, new("Bird") { Position = new(1, 4, 2), Components = [bird] }],
        };
        // The house is listed twice on purpose; it must still be found once.
        layer.Contents = [house, bird, house];
        layer.Initialize();

        var found = new List<MapObject>();
        // The house covers x 0 to 1 and y 0 to 2, and the bird hovers over (1, 2) at height 4, so
        // both are found although floor 0 is asked for. The second cell lies just outside: that
        // call adds nothing and must also keep what the list already holds.
        layer.GetMapObjects(new(1, 2, 0), found);
        layer.GetMapObjects(new(2, 2, 0), found);
        Assert.Equal([house, bird], found);
    }

    /// <summary>A click must find the tile that is seen there, also on a raised floor.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, -2, 0)]
    [InlineData(-4, 1, 1.5f)]
    public void The_middle_of_a_tile_on_the_screen_leads_back_to_the_tile(int x, int y, float floor)
    {
        using var host = new TestHost();
        host.Frame(0.1);
        var settings = new GridSettings();
        var camera = new Camera { Size = MapUtilities.GetBaseOrthographicSize(settings) * 2, Near = 0 };
        _ = new SceneObject("Camera")
        {
            Degrees = settings.CameraEulerAngles,
            Position = MapUtilities.WorldToCameraPosition(Vector3.Zero, settings.CameraEulerAngles, settings.CameraHeight),
            Components = [camera],
        };

        // ToScreen counts y from the top and ScreenToGridPosition from the bottom, so y is flipped
        // on the way back. A screen point alone fits a tile on every height, which is why the
        // floor has to be passed in.
        var seen = camera.ToScreen(new Vector3(x, floor, y) + MapUtilities.HalfTileSize);
        var size = camera.PixelSize;
        var found = MapUtilities.ScreenToGridPosition(new(seen.X, size.Y - seen.Y), size, camera, floor);
        Assert.Equal(new GridPosition(x, y, floor), found);
    }

    [Fact]
    public void A_colour_reaches_all_that_is_drawn_in_a_group()
    {
        var picture = new Image();
        var (mesh, gone) = (new Image(), new Image());
        _ = new SceneObject("Gone") { Components = [gone] };
        // A destroyed renderer stays in the list of the mesh below. SetColor has to pass over it,
        // leaving its Values null, and still reach the one after it.
        gone.Object.Destroy();
        var group = new MapObjectGroup();
        _ = new SceneObject("Group")
        {
            Components = [group],
            Children =
            [
                Thing("blank"),
                Thing("inner", new MapObjectGroup(), Thing("sprite", new MapObjectSprite { SpriteRenderer = picture })),
                Thing("mesh", new MapObjectMesh { MeshRenderers = [gone, mesh] }),
            ],
        };

        var red = new Color(1, 0, 0);
        group.SetColor(red);
        Assert.Equal((red, red, null), (picture.Color, mesh.Values!.Color("_Color"), gone.Values));
    }

    /// <summary>
    /// Without a map object given, a blank one is used.
    /// </summary>
    SceneObject Thing(string name, MapObject? mapObject = null, params SceneObject[] contents) =>
        new(name) { Components = [mapObject ?? new MapObjectBlank(), new Recorder(calls)], Children = contents };

    sealed class Recorder(List<string> calls) : MapObjectBehaviour
    {
        public override void Initialize() => calls.Add($"{MapObject.Object.Name} begins");

        /// <summary>
        /// Formatted invariantly, so that 0.5 keeps its point under any culture.
        /// </summary>
        public override void Tick(float deltaTime) => calls.Add(FormattableString.Invariant($"{MapObject.Object.Name} {deltaTime}"));
    }
}
