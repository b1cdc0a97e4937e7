/*
 * Checks that messages bring map objects to others named by id, by walking, at once or by setting
 * a position. Start does the wiring: a layer of 10 by 10 cells, the scene, the ids, the navigation
 * and at last the system that answers move messages. A test then sends a message, ticks the walker
 * by hand if it has to walk, and looks at its cell and at the completed list, which the
 * constructor's listener fills.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Messages;
using Halvark.Corvel.Parlo.Maps.Navigation;
using Halvark.Corvel.Parlo.Maps.Pathfinding;
using Halvark.Corvel.Parlo.Maps.Positioning;

namespace Halvark.Tests;

public sealed class WalkingTests : IDisposable
{
    readonly TestHost host = new();
    readonly MessageBus bus = new();
    readonly IdSystem ids = new();
    readonly List<string> completed = [];
    readonly Id hero = new("Hero");
    readonly Id tower = new("Tower");

    public WalkingTests() => bus.Subscribe<MessageMovePathfinderComplete>(message => completed.Add($"{message.PathfinderId}"));

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(1 / 60f, 0)]
    [InlineData(1 / 60f, 90)]
    [InlineData(0.25f, 200)]
    public void A_walker_arrives_whatever_way_it_faces_and_however_long_the_frames_are(float frame, float degrees)
    {
        var walker = Walker(0, 0);
        walker.Object.Degrees = new(0, degrees, 0);
        Start(walker, Target(8, 6));

        bus.Send(new MessageMovePathfinder(hero, tower, Instant: false));
        Assert.Empty(completed);
        // The way from (0, 0) to (8, 6) is 10 long, and walkers reach a speed of about 5, so 8
        // seconds leave time for turning, speeding up and slowing down.
        for (var time = 0f; time < 8; time += frame) walker.Tick(frame);

        Assert.Equal(new GridPosition(8, 6, 0), walker.GetGridPosition());
        Assert.Equal(["Hero"], completed);
    }

    [Fact]
    public void A_walk_begins_and_ends_slowly()
    {
        var walker = Walker(0, 0);
        Start(walker, Target(9, 0));
        bus.Send(new MessageMovePathfinder(hero, tower, Instant: false));

        var speeds = new List<float>();
        // Runs until the walk reports its end. The place is noted ahead of each tick, and as a
        // tick lasts 0.01, the distance times 100 is the speed per second.
        for (var before = walker.Object.WorldPosition; completed.Count == 0; before = walker.Object.WorldPosition)
        {
            walker.Tick(0.01f);
            speeds.Add(Vector3.Distance(before, walker.Object.WorldPosition) * 100);
        }

        Assert.Equal((1, 5, 1), (MathF.Round(speeds[0]), MathF.Round(speeds.Max()), MathF.Round(speeds[^1])));
    }

    [Fact]
    public void Only_the_last_of_two_moves_reports_its_end()
    {
        var home = new Id("Home");
        var walker = Walker(0, 0);
        Start(walker, Target(8, 6), MapThings.Thing(0, 3, 0, new Identifiable { Id = home }));

        bus.Send(new MessageMovePathfinder(hero, tower, Instant: false));
        // In this one second the walker covers about half of the 10 units at most, so the next
        // message meets a walk under way.
        for (var i = 0; i < 60; i++) walker.Tick(1 / 60f);
        bus.Send(new MessageMovePathfinder(hero, home, Instant: false));
        for (var i = 0; i < 600; i++) walker.Tick(1 / 60f);

        Assert.Equal(new GridPosition(0, 3, 0), walker.GetGridPosition());
        Assert.Equal(["Hero"], completed);
    }

    [Theory]
    [InlineData(0, 0, "Attempted to move 'Hero' to 'Tower', which doesn't exist!")]
    [InlineData(0, 1, "Attempted to move 'Hero' to 'Tower' of which there is 1 in this map, but none are enabled.")]
    [InlineData(0, 3, "Attempted to move 'Hero' to 'Tower' of which there are 3 in this map, but none are enabled.")]
    [InlineData(2, 1, "Attempted to move 'Hero' to 'Tower', but there are 2 map objects with this id. Please ensure the destination has a unique id, or that the others are disabled.", "Failed to create a path when trying to move 'Hero' to 'Tower'")]
    public void Who_cannot_go_is_reported_at_once(int enabled, int disabled, params string[] expected)
    {
        // (50, 50) is outside the layer, so even an enabled target has no path. The last case
        // therefore logs two lines: one for the 2 enabled targets, with the disabled one not
        // counted, and one for the failed path.
        var targets = Enumerable.Range(0, enabled + disabled).Select(i => Target(50, 50)).ToArray();
        foreach (var target in targets[enabled..]) target.Object.Active = false;
        Start([Walker(0, 0), .. targets]);

        bus.Send(new MessageMovePathfinder(hero, tower, Instant: false));

        // The end is reported even though no walk began, so whoever waits for it can go on.
        Assert.Equal(["Hero"], completed);
        Assert.Equal(expected, host.Log.Select(line => line.Text["[Parlo] ".Length..]));
    }

    [Fact]
    public void An_instant_move_and_a_set_position_place_all_of_an_id()
    {
        MapObject[] walkers = [Walker(0, 0), Walker(1, 1)];
        Start([.. walkers, Target(8, 6)]);
        _ = new PositionSystem(bus, ids);

        bus.Send(new MessageMovePathfinder(hero, tower, Instant: true));
        Assert.All(walkers, walker => Assert.Equal(new GridPosition(8, 6, 0), walker.GetGridPosition()));
        Assert.Equal(["Hero", "Hero"], completed);

        // Sets the two heroes apart, so that the tower's place shows which of them is taken as the
        // destination: the first, at x 3, not the one at x 8.
        walkers[0].X = 3;
        bus.Send(new MessageSetPosition(tower, hero));
        // An unknown destination is not logged: the single line checked below belongs to the
        // message before.
        bus.Send(new MessageSetPosition(hero, new Id("Nowhere")));
        Assert.True(ids.TryGetMapObjects(tower, out var towers));
        Assert.Equal(3, towers[0].X);
        Assert.Contains("Attempted to move 1 map object(s) with id 'Tower' to a position with id 'Hero', but there are 2", Assert.Single(host.Log).Text);
    }

    void Start(params MapObject[] things)
    {
        var layer = MapThings.Layer(0, 0, 0, 10, 10, things);
        host.Start(new("Map", scene =>
        {
            foreach (var thing in things) scene.Root.Add(thing.Object);
            return new NoBindings();
        }));
        layer.Initialize();
        ids.RegisterLayer(layer);
        var lookup = new GridLookup();
        lookup.AddLayer(layer);
        var navigation = new NavigationSystem(lookup, GridSettings.PathfindingAlgorithms.ThetaStar);
        // The navigation draws on the lookup, so the layer has to be in there by now.
        navigation.Populate();
        // Made last and not kept, as it is reached through the bus alone; a move message sent
        // before this would find no one to answer it.
        _ = new PathfindingSystem(bus, ids, navigation);
    }

    MapObjectBlank Walker(int x, int y) => MapThings.Thing(x, y, 0, new Identifiable { Id = hero }, new Pathfinder());

    MapObjectBlank Target(int x, int y) => MapThings.Thing(x, y, 0, new Identifiable { Id = tower });
}
