/*
 * Checks the ways of Camera between world and screen, and the VisibilityTracker that reports what
 * enters or leaves its view. Add puts each camera at z -10 in the lasting scene, from where it
 * looks towards growing z. Trackers tell their news during host.Frame, so the tests move the
 * camera and then run a frame.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>The view has 540 x 960 pixels.</summary>
public sealed class CameraTests : IDisposable
{
    readonly TestHost host = new();

    public CameraTests() => host.Frame(0);

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Without a field of view, Size 9.6 is half the height: 19.2 units on 960 pixels make 50
    /// pixels a unit, so x 2 lands at 270 + 100. With 90 degrees the half height equals the
    /// distance, so y 1 lands 480 / 2 above the middle at distance 2, and 480 / 4 at distance 4.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 0, 5, 270, 480)]
    [InlineData(null, 2, -1, 5, 370, 430)]
    [InlineData(90f, 0, 1, 2, 270, 720)]
    [InlineData(90f, 0, 1, 4, 270, 600)]
    public void A_point_of_the_world_has_its_place_on_the_screen_and_back(float? fieldOfView, float x, float y, float distance, float screenX, float screenY)
    {
        var camera = Add(new() { Size = 9.6f, FieldOfView = fieldOfView });
        var world = camera.Object.WorldPosition + new Vector3(x, y, distance);

        Near(new(screenX, screenY, distance), new(camera.ToScreen(world), distance));
        Near(world, camera.ToWorld(new(screenX, screenY, distance)));
        Near(world, camera.OnPlane(new(screenX, screenY), world.Z));
    }

    [Fact]
    public void A_turned_camera_finds_the_plane_under_the_pointer()
    {
        var camera = Add(new() { FieldOfView = 60 });
        camera.Object.Degrees = new(30, 20, 10);
        var point = camera.OnPlane(new(100, 700), z: 4);

        Assert.Equal(4, point.Z, 3);
        Near(new(100, 700, 0), new(camera.ToScreen(point), 0));
    }

    [Fact]
    public void A_tracker_tells_what_is_seen_first_and_then_each_change()
    {
        var camera = Add(new() { Size = 5 });
        var heard = new List<(int, bool)>();
        // The view reaches from y -5 to 5. The second thing, at 5.5 with an extent of 1, comes
        // down to 4.5 and is seen; the third is not, and nothing is told of it until it appears.
        using (new VisibilityTracker(camera, [new(Vector3.Zero, 1), new(new(0, 5.5f, 0), 1), new(new(0, 20, 0), 1)], (i, on) => heard.Add((i, on))))
        {
            host.Frame(0.01);
            camera.Object.Position = new(0, 20, -10);
            host.Frame(0.01);
            host.Frame(0.01);
        }

        // The tracker is disposed by now, so this move back must not be heard.
        camera.Object.Position = new(0, 0, -10);
        host.Frame(0.01);
        Assert.Equal([(0, true), (1, true), (0, false), (1, false), (2, true)], heard);
    }

    [Fact]
    public void A_tracker_that_is_disposed_by_what_it_tells_is_silent_at_once()
    {
        var told = 0;
        VisibilityTracker tracker = null!;
        // The callback uses the variable being assigned here, so it must not be called before the
        // constructor has returned.
        tracker = new(Add(new()), [new(Vector3.Zero, 1), new(Vector3.Zero, 1)], (_, _) =>
        {
            told++;
            tracker.Dispose();
        });
        host.Frame(0.01);
        host.Frame(0.01);
        Assert.Equal(1, told);
    }

    Camera Add(Camera camera)
    {
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Eye") { Position = new(0, 0, -10), Components = [camera] });
        return camera;
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual}, not {expected}");
}
