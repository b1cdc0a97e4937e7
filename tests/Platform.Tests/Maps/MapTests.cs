/*
 * Runs whole maps from loading to drawn pictures. The constructor registers the specimen scene and
 * an empty one, which the loaders then find by name or by address. The longest test sends messages
 * on the bus, lets time pass frame by frame and judges the result by state, by pixels and by
 * sorting order. Another plays an animation through nested groups without loading a scene.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Core.Tweening;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Lockables.Messages;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects.Animations;
using Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;
using Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;
using Halvark.Corvel.Parlo.Maps.Messages;

namespace Halvark.Tests;

public sealed class MapTests : IDisposable
{
    readonly TestHost host = new();
    readonly MessageBus bus = new();

    public MapTests()
    {
        host.Frame(0.1);
        host.App.Scenes.Register(SpecimenMap.Recipe);
        // A scene without a map component, for the load that has to fail.
        host.App.Scenes.Register(new("Empty", _ => new NoBindings()));
    }

    public void Dispose() => host.Dispose();

    /// <summary>The pictures lie beside the test program, in case someone wants to see them.</summary>
    [Fact]
    public void A_figure_walks_up_a_ramp_and_behind_a_tree()
    {
        var map = host.Complete(new MapLoader().Load(SpecimenMap.Recipe.Name));
        var camera = map.Object.Below<GridCamera>().Single();
        map.Initialize(new(), bus, camera);
        bus.Send(new MessageMoveCamera(SpecimenMap.Middle, 0, EaseType.Linear));
        // A zoom of 0.42 shows the map from afar, where the spot of the bush must look like grass.
        // Near the end the zoom is 1.5 and the same spot must not.
        bus.Send(new MessageZoomCamera(0.42f, 0, EaseType.Linear));
        bus.Send(new MessageLockable(SpecimenMap.House, SetLocked: true));
        Play(0.5);
        var start = Draw("start");
        Assert.True(ColorAt(start, new(5.5f, 0.7f, 1.5f)).R < 0.3f, "The house is dark, since it is locked.");
        Assert.True(IsGrass(ColorAt(start, new(2.5f, 0, 0.5f))), "Of the bush nothing is seen from afar.");

        var arrivals = 0;
        bus.Subscribe<MessageMovePathfinderComplete>(_ => arrivals++);
        var walker = Find(SpecimenMap.Walker);
        Assert.True(walker.Is<Character>(out var character));
        bus.Send(new MessageMovePathfinder(SpecimenMap.Walker, SpecimenMap.Goal, Instant: false));
        // The checks below depend on these durations: after 1.2 seconds the walker is on the ramp
        // at half height, 0.6 later it passes the tree, and 2 more let it arrive. A change of
        // speed or path calls for new times.
        Play(1.2);
        Assert.Equal(0.5f, walker.Floor);
        Assert.Equal(Directions.Right, character.AnimationController.Direction);
        Assert.InRange(character.AnimationController.Velocity, 1, 5.1f);
        Draw("ramp");
        Play(0.6);
        Draw("behind");
        // A lower order is drawn earlier, so the pine covers the walker.
        Assert.True(walker.Object.Get<SortGroup>()!.Order < host.App.Scenes.Find("Near pine")!.Get<SortGroup>()!.Order);
        Play(2);
        Assert.Equal((Find(SpecimenMap.Goal).GetGridPosition(), 1), (walker.GetGridPosition(), arrivals));
        Draw("end");

        bus.Send(new MessageMoveCamera(SpecimenMap.Bush, 0, EaseType.Linear));
        bus.Send(new MessageZoomCamera(1.5f, 0, EaseType.Linear));
        Play(0.1);
        var near = Draw("near");
        Assert.False(IsGrass(ColorAt(near, new(2.5f, 0.1f, 0.5f))));

        Color ColorAt(Picture picture, Vector3 point)
        {
            var pixel = camera.Camera.ToScreen(point);
            return picture[(int)pixel.X, (int)pixel.Y];
        }

        void Play(double seconds)
        {
            for (var i = 0; i < seconds * 60; i++)
            {
                // The host's frame comes before the map's tick, 60 times for each second asked
                // for; Play(0.5) makes 30 rounds.
                host.Frame(1 / 60.0);
                map.Tick(1 / 60f);
            }
        }

        MapObject Find(Id id) => map.IdSystem.TryGetMapObjects(id, out var found) ? found[0] : throw new KeyNotFoundException($"{id}");
    }

    [Fact]
    public void A_load_ends_with_the_map_of_its_scene_or_fails()
    {
        host.App.Assets.Register("maps/specimen", () => SpecimenMap.Recipe);
        host.App.Assets.Register("maps/none", () => "no scene");
        var announced = new List<SceneHandle>();
        SceneHandle.Loaded += announced.Add;

        // Both loads are started before the first is completed, and ToArray completes each of them
        // once. The results must be the very objects that were announced, in the same order, and
        // two loads of one scene give two maps.
        var maps = new[] { new MapLoader().Load(SpecimenMap.Recipe.Name), new AddressableMapLoader().Load("maps/specimen") }
            .Select(load => host.Complete(load)).ToArray();
        Assert.Equal(announced, maps);
        Assert.NotSame(maps[0], maps[1]);

        var failure = Assert.Throws<InvalidOperationException>(() => host.Complete(new MapLoader().Load("Empty")));
        Assert.Equal("Failed to load Empty; no map component was found.", failure.Message);
        // The first address holds something that is no scene, the second is not registered; both
        // must end in the same kind of exception.
        foreach (var address in (string[])["maps/none", "maps/unknown"])
            Assert.Throws<InvalidOperationException>(() => host.Complete(new AddressableMapLoader().Load(address)));
    }

    [Fact]
    public void An_animation_is_played_by_all_in_a_group()
    {
        var dance = new Clip<SceneObject>("dance", 1);
        var players = new[] { new ClipPlayer(dance), new ClipPlayer(dance), new ClipPlayer(dance) };
        var things = players.Select(player => MapThings.Thing(0, 0, 0, new AnimatedByAnimation())).ToArray();
        for (var i = 0; i < players.Length; i++) things[i].Object.Add(players[i]);
        var id = new Id("dancers");
        // This group has no id of its own and holds one thing that cannot be animated. The message
        // must pass through it to the second player and not stumble over the blank thing.
        var inner = MapThings.Group([new AnimatedByAnimation()], things[1], MapThings.Thing(0, 0));
        var ids = new IdSystem();
        ids.RegisterLayer(MapThings.Layer(0, 0, 0, 1, 1, MapThings.Group([new Identifiable { Id = id }, new AnimatedByAnimation()], things[0], inner), things[2]));
        _ = new AnimationSystem(bus, ids);

        bus.Send(new MessageAnimation(id, "dance", Loop: true));
        // Nothing carries this id, so the third player, which lies outside the group, stays still.
        bus.Send(new MessageAnimation(new("others"), "dance", Loop: true));
        Assert.Equal([true, true, false], players.Select(player => player.IsPlaying));
    }

    Picture Draw(string name)
    {
        var picture = host.Draw();
        picture.Save(Path.Combine(AppContext.BaseDirectory, "pictures", $"map-{name}.png"));
        return picture;
    }

    /// <summary>
    /// Compares the ratio of red to green, which stays the same when light or shade scales both.
    /// With no green at all the ratio is infinite or NaN and the answer is false.
    /// </summary>
    static bool IsGrass(Color color) => MathF.Abs(color.R / color.G - SpecimenMap.Grass.R / SpecimenMap.Grass.G) < 0.01f;
}
