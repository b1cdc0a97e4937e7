/*
 * Drives a CameraSystem by messages on a bus and by pointer and wheel input through a test host,
 * and checks where the GridCamera ends up. The constructor wires host, camera, system and bus, and
 * a list records the completion messages in the order they come. Orders advance by the time handed
 * to system.Tick, while Play first runs a host frame so that new input can be read. Places to go
 * to come from Add, which registers a thing under a fresh id.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Core.Tweening;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Messages;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Tests;

public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// Camera size at a zoom of 1. A zoom of 2 halves it, so a smaller size means a nearer view.
    /// </summary>
    const float BaseSize = 3.8184f;

    readonly TestHost host = new(new() { View = new(540, 960) });
    readonly MessageBus bus = new();
    readonly IdSystem ids = new();
    readonly GridCamera camera = new();
    readonly CameraSystem system;
    readonly List<string> completed = [];

    public CameraTests()
    {
        host.Frame(0.1);
        _ = new SceneObject("Camera") { Components = [new Camera(), camera] };
        system = new(bus, camera, new(), ids);
        bus.Subscribe<MessageMoveCameraComplete>(_ => completed.Add("moved"));
        bus.Subscribe<MessageZoomCameraComplete>(_ => completed.Add("zoomed"));
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void It_glides_to_a_place_and_closes_in_on_its_bounds()
    {
        var house = Add(5, -3, new CameraBounds { Size = new(960, 540) });

        // Linear over one second: after 0.5 the camera is half way, at (2.5, 0, -1.5), with no
        // answer yet. The next 0.6 runs past the end and must stop at the goal.
        bus.Send(new MessageMoveCamera(house, 1, EaseType.Linear));
        system.Tick(0.5f);
        AssertNear(new(2.5f, 0, -1.5f), camera.WorldPosition);
        Assert.Empty(completed);
        system.Tick(0.6f);

        AssertNear(new(5, 0, -3), camera.WorldPosition);
        Assert.Equal(BaseSize / 2, camera.Camera.Size, 0.001f);
        Assert.Equal(["moved"], completed);
    }

    [Fact]
    public void Each_order_is_answered_once_except_for_those_that_cannot_be_obeyed()
    {
        var house = Add(5, -3);
        bus.Send(new MessageMoveCamera(house, 0, EaseType.Linear));
        bus.Send(new MessageMoveCamera(new Id("Unknown"), 0, EaseType.Linear));
        // This order may take a second, but the zoom is 1 already, so it is answered within Send;
        // no tick has run when the list is checked.
        bus.Send(new MessageZoomCamera(1, 1, EaseType.Linear));
        Assert.Equal(["moved", "zoomed"], completed);

        // Each of these values must leave the size alone and send no completion. The four errors
        // are counted over the whole test.
        foreach (var value in (float[])[0, -2, float.NaN, float.PositiveInfinity]) bus.Send(new MessageZoomCamera(value, 0, EaseType.Linear));
        system.Tick(0.1f);
        Assert.Equal(BaseSize, camera.Camera.Size, 0.001f);
        Assert.Equal(2, completed.Count);
        Assert.Equal(4, host.Log.Count(line => line.Kind == LogKind.Error));

        // The second one takes the place of the first, and ends for both.
        bus.Send(new MessageZoomCamera(2, 1, EaseType.Linear));
        bus.Send(new MessageZoomCamera(4, 1, EaseType.Linear));
        system.Tick(1);
        Assert.Equal(["moved", "zoomed", "zoomed", "zoomed"], completed);
        Assert.Equal(BaseSize / 4, camera.Camera.Size, 0.001f);
    }

    [Fact]
    public void The_ground_stays_under_the_pointer_that_drags_it()
    {
        host.Press(new Vector2(100, 200));
        Play();
        var held = GroundAt(new(100, 200));
        host.Move(new(300, 500));
        Play();
        AssertNear(held, GroundAt(new(300, 500)));

        // While it is sent elsewhere the player goes on dragging, which must not count later.
        bus.Send(new MessageMoveCamera(Add(7, 7), 0, EaseType.Linear));
        host.Move(new(10, 10));
        Play();
        bus.Send(new MessageCameraPlayerControl());
        Play();
        AssertNear(new(7, 0, 7), camera.WorldPosition);
    }

    /// <summary>The sizes are in pixels of a screen that is 607 by 1080 pixels large.</summary>
    [Theory]
    [InlineData(2000, 2000)]
    [InlineData(700, 3000)]
    [InlineData(300, 3000)]
    [InlineData(3000, 400)]
    [InlineData(100, 100)]
    public void A_constraint_holds_the_view_wherever_it_is_dragged(float width, float height)
    {
        var area = new CameraConstraint { Size = new(width, height) };
        bus.Send(new MessageSetCameraConstraint(Add(4, 2, area)));

        foreach (var way in (Vector3[])[new(9, 0, 9), new(-9, 0, 9), new(9, 0, -9), new(-30, 0, -30), new(0, 0, 20), new(20, 0, 0), new(-20, 0, 3)])
        {
            camera.WorldPosition = new Vector3(4, 0, 2) + way;
            var wanted = ScreenOffset(camera.WorldPosition);
            system.Tick(0);
            // Half of what the constraint has beyond the view, or zero on an axis where it is
            // smaller. For 700 by 3000 that is (700 - 607.5) / 2 = 46.25 and (3000 - 1080) / 2 =
            // 960.
            var room = Vector2.Max(new Vector2(width, height) - new Vector2(607.5f, 1080), Vector2.Zero) / 2;
            AssertNear(new(Vector2.Clamp(wanted, -room, room), 0), new(ScreenOffset(camera.WorldPosition), 0), 1);

            // A tick of no time has clamped the view; two seconds more must bring it to rest
            // further in. With a room of 960 the limit is 960 * 0.9 + 10 = 874.
            for (var i = 0; i < 120; i++) system.Tick(1 / 60f);
            var rest = ScreenOffset(camera.WorldPosition);
            Assert.InRange(MathF.Abs(rest.X), 0, room.X * 0.9f + 10);
            Assert.InRange(MathF.Abs(rest.Y), 0, room.Y * 0.9f + 10);
        }

        // How far a point of the ground is from the middle of the constraint, in pixels of the art's screen.
        Vector2 ScreenOffset(Vector3 point) => (camera.Camera.ToScreen(point) - camera.Camera.ToScreen(new(4, 0, 2))) * 1080 / 960;
    }

    [Fact]
    public void The_wheel_zooms_within_limits_and_slowly_when_near()
    {
        Assert.Equal(BaseSize, camera.Camera.Size, 0.001f);
        Scroll(1);
        var firstStep = BaseSize - camera.Camera.Size;
        Scroll(1);
        // BaseSize - firstStep is the size after the first turn, so this measures the second step,
        // which must be smaller than the first without vanishing.
        Assert.InRange(BaseSize - firstStep - camera.Camera.Size, 0.01f, firstStep - 0.01f);
        for (var i = 0; i < 50; i++) Scroll(1);
        Assert.Equal(BaseSize * 0.1f, camera.Camera.Size, 0.001f);
        for (var i = 0; i < 99; i++) Scroll(-1);
        Assert.Equal(BaseSize * 5, camera.Camera.Size, 0.01f);
    }

    [Fact]
    public void It_follows_a_walker_until_another_control_takes_over()
    {
        var walker = Add(0, 0);
        Assert.True(ids.TryGetMapObjects(walker, out var found));
        bus.Send(new MessageCameraFollowTarget(walker));
        found[0].Object.Position = new(6.4f, 0, 2);
        for (var i = 0; i < 300; i++) system.Tick(1 / 60f);
        AssertNear(new(6, 0, 2), camera.WorldPosition);

        found[0].Object.Destroy();
        system.Tick(1);
        var script = new Script();
        // The script stands in for the player's own control, so it must wait until control is
        // given to the player: one tick before that leaves it at 0.
        bus.Send(new MessageCustomPlayerControl(script));
        system.Tick(1);
        Assert.Equal(0, script.Ticks);
        bus.Send(new MessageCameraPlayerControl());
        system.Tick(1);
        Assert.Equal(1, script.Ticks);
    }

    [Fact]
    public void It_tells_when_it_sees_another_tile_or_zooms_noticeably()
    {
        // Sets the tile and size that later ticks compare with. Moving to 0.4 still rounds to tile
        // 0 and 0.9 more size is too little; 0.6 rounds to tile 1, and 0.9 + 0.2 = 1.1 is enough.
        // The last tick repeats nothing.
        camera.Tick();
        var changes = 0;
        camera.Changed += () => changes++;

        camera.WorldPosition = new(0.4f, 0, 0.4f);
        camera.Tick();
        camera.Camera.Size += 0.9f;
        camera.Tick();
        Assert.Equal(0, changes);

        camera.WorldPosition = new(0.6f, 0, 0);
        camera.Tick();
        camera.Camera.Size += 0.2f;
        camera.Tick();
        camera.Tick();
        Assert.Equal(2, changes);
    }

    Id Add(int x, int y, params MapObjectBehaviour[] behaviours)
    {
        var id = new Id("Thing");
        ids.RegisterLayer(MapThings.Layer(0, 0, 0, 9, 9, MapThings.Thing(x, y, 0, [new Identifiable { Id = id }, .. behaviours])));
        return id;
    }

    void Play()
    {
        host.Frame(1 / 60.0);
        system.Tick(1 / 60f);
    }

    void Scroll(float wheel)
    {
        host.Scroll(new(270, 480), wheel);
        Play();
    }

    /// <summary>
    /// Pointer positions count y from the top and ScreenToWorldPosition counts it from the bottom,
    /// hence the flip: 200 becomes 760 in a view 960 high.
    /// </summary>
    Vector3 GroundAt(Vector2 point)
    {
        var size = camera.Camera.PixelSize;
        return MapUtilities.ScreenToWorldPosition(new(point.X, size.Y - point.Y), size, camera.Camera);
    }

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} instead of {expected}");

    sealed class Script : ICameraState
    {
        public int Ticks { get; private set; }

        public void Tick(float deltaTime) => Ticks++;
    }
}
