/*
 * Draws figures with a simulated pointer and checks which symbols DebugGesturesDetector reports. A
 * figure is a series of directions, found from the pointer's movement between frames and compared
 * with the registered symbols when the pointer is let go. The detector lives on a scene object and
 * is reachable through Instance, which stays with the first one added.
 */
using System.Numerics;
using Engine;
using static Halvark.GestureDirection;

namespace Halvark.Tests;

public class GestureTests
{
    [Fact]
    public void A_figure_is_known_by_its_directions()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        var detector = host.App.Scenes.Lasting.Root.Add(new DebugGesturesDetector { DetectGestures = true });
        detector.AddGestureSymbol("line", Right);
        detector.AddGestureSymbol("zed", Right, DownLeft, Right);
        // The same directions as "zed". Only the symbol added first is reported.
        detector.AddGestureSymbol("zed again", Right, DownLeft, Right);
        var found = new List<string>();
        detector.GestureSymbolDetected += found.Add;

        // The y axis points up, so going from 800 to 400 is down. Two steps in one direction count
        // once, which gives Right, DownLeft, Right.
        Draw((50, 800), (250, 800), (450, 800), (250, 600), (50, 400), (450, 400));
        Draw((50, 800), (450, 800));
        Draw((50, 800), (50, 400));
        // Slow movement never adds up to a step.
        Draw([.. Enumerable.Range(0, 80).Select(i => (50f + 5 * i, 800f))]);
        detector.DetectGestures = false;
        Draw((50, 800), (450, 800));

        Assert.Equal(["zed", "line"], found);

        void Draw(params (float X, float Y)[] points)
        {
            foreach (var (x, y) in points)
            {
                // The first point presses and the later ones move, with a frame after each so that
                // the detector sees every position.
                if (host.App.Input.Pointer.IsHeld()) host.Move(new(x, y));
                else host.Press(new Vector2(x, y));
                host.Frame(0.02);
            }

            host.Release();
            host.Frame(0.02);
        }
    }

    [Fact]
    public void A_second_detector_goes_with_its_object()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        var first = host.App.Scenes.Lasting.Root.Add(new DebugGesturesDetector());
        var second = new SceneObject("Second") { Components = [new DebugGesturesDetector()] };
        host.App.Scenes.Lasting.Root.Add(second);
        host.Advance(0.1);

        Assert.Same(first, DebugGesturesDetector.Instance);
        Assert.False(second.Exists());
    }

    /// <summary>
    /// Each sector includes its lower edge and excludes its upper one: -22.5 is still Right, 22.5
    /// already UpRight. 337.5 is -22.5 after a full turn.
    /// </summary>
    [Theory]
    [InlineData(-22.5f, Right)]
    [InlineData(22.4f, Right)]
    [InlineData(22.5f, UpRight)]
    [InlineData(-23, DownRight)]
    [InlineData(180, Left)]
    [InlineData(337.5f, Right)]
    public void Each_direction_covers_45_degrees(float degrees, GestureDirection direction) =>
        Assert.Equal(direction, DebugGesturesDetector.DirectionFromAngle(degrees));
}
