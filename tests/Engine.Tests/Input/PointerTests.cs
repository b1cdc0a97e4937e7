/*
 * Checks how pointer and key input reaches scene objects: which areas lie under a point, which
 * components hear a press, and when it becomes a click or a drag. A test typically creates a
 * TestHost, sets up areas with Canvas and Area, and moves the pointer with Play or the host's own
 * calls. Recorders on the objects append to the shared list events, so one comparison covers who
 * was told, what, and in which order. Other tests ask HitsAt or the input state directly.
 */
using System.Globalization;
using System.Numerics;

namespace Engine.Tests;

public class PointerTests
{
    readonly List<string> events = [];

    [Fact]
    public void A_press_ends_where_it_began_and_clicks_only_there()
    {
        using var host = new TestHost();
        var root = Canvas(host, Area("Left", -200, new Recorder(events)), Area("Right", 200, new Recorder(events)));
        var (left, right) = (At(root.Children[0]), At(root.Children[1]));

        Play(host, left, left);
        Assert.Equal(["Left down", "Left up", "Left click"], events);

        events.Clear();
        // The release over Right still goes to Left, which took the press; Right hears nothing,
        // and no click follows.
        Play(host, left, right);
        Assert.Equal(["Left down", "Left up"], events);
    }

    [Fact]
    public void Events_go_to_the_nearest_receiver_above_what_is_hit()
    {
        using var host = new TestHost();
        var cover = Area("Cover", 0);
        // The icon has a hit area but no receiver, so its events climb to the button, where both
        // recorders hear each step before the next step begins.
        var root = Canvas(host, new SceneObject("Button")
        {
            Box = { Size = new(100) },
            Components = [new Recorder(events), new Recorder(events)],
            Children = [Area("Icon", 0)],
        });
        host.Click(root.Children[0].Children[0]);
        Assert.Equal(["Button down", "Button down", "Button up", "Button up", "Button click", "Button click"], events);

        // Added last at the same place, the cover lies in front of the icon and comes first in the
        // hits. Clicking the button now fails with a message that names what is in the way.
        root.Add(cover);
        Assert.Equal([cover, root.Children[0].Children[0]], host.App.Input.HitsAt(At(cover)));
        Assert.Contains("Cover", Assert.Throws<TestFailure>(() => host.Click(root.Children[0])).Message);
    }

    [Fact]
    public void A_list_takes_the_drag_from_a_button_in_it()
    {
        using var host = new TestHost();
        var root = Canvas(host, new SceneObject("List")
        {
            Box = { Size = new(400) },
            Components = [new DragRecorder(events)],
            Children = [Area("Button", 0, new Recorder(events))],
        });
        var at = At(root.Children[0].Children[0]);

        // A move of 5 is still a click, while the 6 below starts a drag.
        Play(host, at, at + new Vector2(5, 0), at);
        Assert.Equal(["Button down", "Button up", "Button click"], events);

        events.Clear();
        // The button gets its up as soon as the list takes over, before the drag starts. Coming
        // back to the starting point is reported as -6 and does not bring the click back.
        Play(host, at, at + new Vector2(0, 6), at);
        Assert.Equal(["Button down", "Button up", "List started", "List dragged 6", "List dragged -6", "List ended"], events);
    }

    [Fact]
    public void A_button_that_was_dragged_is_not_clicked()
    {
        using var host = new TestHost();
        var root = Canvas(host, Area("Handle", 0, new Recorder(events), new DragRecorder(events)));
        var at = At(root.Children[0]);
        // Here one object takes both press and drag, so its up waits for the release, unlike that
        // of a button inside a dragged list.
        Play(host, at, at + new Vector2(0, 6));
        Assert.Equal(["Handle down", "Handle started", "Handle dragged 6", "Handle up", "Handle ended"], events);
    }

    [Fact]
    public void What_is_switched_off_while_pressed_hears_no_more()
    {
        using var host = new TestHost();
        var root = Canvas(host, Area("Button", 0, new Recorder(events)));
        var button = root.Children[0];
        host.Press(At(button));
        host.Frame(0.1);
        // The button is active again before the release, so only the frame spent switched off can
        // have ended the press; neither up nor click may follow.
        button.Active = false;
        host.Frame(0.1);
        button.Active = true;
        host.Release();
        host.Frame(0.1);
        Assert.Equal(["Button down"], events);
    }

    [Fact]
    public void Losing_the_focus_releases_without_a_click()
    {
        using var host = new TestHost();
        var root = Canvas(host, Area("One", -100, new Recorder(events)), Area("Two", 100, new Recorder(events)));
        host.Press(At(root.Children[0]));
        host.Press(At(root.Children[1]), pointer: 1);
        host.Frame(0.1);
        Assert.True(host.App.Input.Pointer.IsHeld());

        host.Focus(false);
        // Both pointers were already let go when the focus went, so this late release must not add
        // a second up.
        host.Release();
        host.Frame(0.1);
        Assert.Equal(["One down", "Two down", "One up", "Two up"], events);
        Assert.False(host.App.Input.Pointer.IsHeld());
    }

    [Fact]
    public void A_failing_receiver_does_not_keep_the_event_from_the_others()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        // The destroyer stands before the recorder, so the recorder hears the press only if the
        // event goes on after the object is destroyed and the exception thrown. The exception ends
        // up in the host's log.
        var root = Canvas(host, Area("Button", 0, new Destroyer(), new Recorder(events)));
        host.Press(At(root.Children[0]));
        host.Frame(0.1);
        Assert.Equal(["Button down"], events);
        Assert.Contains(host.Log, line => line.Kind == LogKind.Exception);
    }

    /// <summary>
    /// The offset from the middle is judged along the area's own axes. Turned by 90 degrees, (60,
    /// 0) lies 60 across the short side and misses, while (0, 60) lies along the long one. At 45
    /// degrees, (45, 45) is about 63.6 along the long side and 0 across it.
    /// </summary>
    [Theory]
    [InlineData(0, 60, 0, true)]
    [InlineData(90, 60, 0, false)] // the long side stands upright now
    [InlineData(90, 0, 60, true)]
    [InlineData(45, 45, 45, true)]
    public void Turned_areas_are_met_in_their_own_plane(float degrees, float x, float y, bool isMet)
    {
        using var host = new TestHost();
        var root = Canvas(host, new SceneObject
        {
            Box = { Size = new(150, 20) },
            Scale = new(2),
            Degrees = new(0, 0, degrees),
            Components = [new HitArea()],
        });
        Assert.Equal(isMet, host.App.Input.HitsAt(At(root) + new Vector2(x, y)).Count == 1);
    }

    [Fact]
    public void Masked_parts_and_silent_canvases_are_not_met()
    {
        using var host = new TestHost();
        // The mask reaches 50 to either side of its middle, and the outer area covers 150 to 250,
        // so it is wholly cut off.
        var root = Canvas(host, new SceneObject { Box = { Size = new(100) }, Components = [new Mask()], Children = [Area("Inside", 0), Area("Outside", 200)] });
        var (inside, outside) = (At(root.Children[0].Children[0]), At(root.Children[0].Children[1]));
        Assert.Single(host.App.Input.HitsAt(inside));
        Assert.Empty(host.App.Input.HitsAt(outside));

        root.Get<Canvas>()!.CatchesPointer = false;
        Assert.Empty(host.App.Input.HitsAt(inside));
    }

    [Fact]
    public void Things_in_the_world_are_met_through_their_camera_under_the_canvas()
    {
        using var host = new TestHost();
        var canvas = Canvas(host, Area("Panel", 0));
        // At the world point (1.2, 1) both areas overlap: this one spans 0.5 to 1.5 in x, the
        // other 0.9 to 1.9. The one at z 0 is nearer to the camera at z -10, so it is listed
        // first.
        var far = new SceneObject("Far") { Position = new(1, 1, 5), Components = [new HitArea { Size = new(1) }, new Recorder(events)] };
        var near = new SceneObject("Near") { Position = new(1.4f, 1, 0), Components = [new HitArea { Size = new(1) }] };
        // Size is half the height seen: 960 pixels over 2 * 5 units give the scale used below.
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Position = new(0, 0, -10), Components = [new Camera { Size = 5 }] });
        host.App.Scenes.Lasting.Root.Add(far);
        host.App.Scenes.Lasting.Root.Add(near);

        // 96 pixels are one unit of the world.
        Assert.Equal([near, far], host.App.Input.HitsAt(new(270 + 1.2f * 96, 480 + 96)));
        Assert.Equal([canvas.Children[0]], host.App.Input.HitsAt(new(270, 480)));
        // The near area also covers the middle of the far one, so it has to go before the far one
        // can be clicked.
        near.Active = false;
        host.Click(far);
        Assert.Equal(["Far down", "Far up", "Far click"], events);
    }

    [Fact]
    public void A_wide_window_has_the_view_in_its_middle_and_nothing_is_met_beside_it()
    {
        using var host = new TestHost();
        Canvas(host, Area("Outside", 600, new Recorder(events)));
        host.Resize(1000, 960);
        host.Frame(0.1);
        // The view is 540 wide, which leaves (1000 - 540) / 2 = 230 on either side. Window x 330
        // therefore becomes 100, and y is turned over: 960 - 200 = 760.
        host.App.Input.Handle(new(WindowEventKind.PointerMove) { Position = new(230 + 100, 200) });
        Assert.Equal(new(100, 760), host.App.Input.Pointer.Position);
        // In view coordinates, 570 is 30 past the right edge.
        Play(host, new(570, 480));
        Assert.Empty(events);
    }

    [Fact]
    public void Keys_are_down_for_one_frame_and_held_until_released()
    {
        using var host = new TestHost();
        var input = host.App.Input;
        host.Press(Key.Escape);
        host.Frame(0.1);
        // The host's key press includes the release, so both fall within one frame. Each is still
        // reported, although the key is no longer down.
        Assert.Equal((true, true, false), (input.WentDown(Key.Escape), input.WentUp(Key.Escape), input.IsDown(Key.Escape)));
        host.Frame(0.1);
        Assert.False(input.WentDown(Key.Escape));
    }

    static SceneObject Canvas(TestHost host, params SceneObject[] children)
    {
        host.Frame(0.1);
        var canvas = new SceneObject { Components = [new Canvas()], Children = children };
        host.App.Scenes.Lasting.Root.Add(canvas);
        return canvas;
    }

    static SceneObject Area(string name, float x, params Component[] components) =>
        new(name) { Box = { Position = new(x, 0), Size = new(100) }, Components = [new HitArea(), .. components] };

    /// <summary>
    /// Works for objects on a canvas, whose world position is also their place in the view. Objects
    /// seen through a camera need their point worked out from its scale.
    /// </summary>
    static Vector2 At(SceneObject o) => new(o.WorldPosition.X, o.WorldPosition.Y);

    /// <summary>
    /// Gives the press, all moves and the release before a single frame runs. The press is at the
    /// first point, the release at the last.
    /// </summary>
    static void Play(TestHost host, Vector2 from, params Vector2[] to)
    {
        host.Press(from);
        foreach (var point in to) host.Move(point);
        host.Release();
        host.Frame(0.1);
    }

    /// <summary>
    /// Several of these may share one list; the object's name at the start of an entry tells them
    /// apart.
    /// </summary>
    sealed class Recorder(List<string> events) : Component, IPressable
    {
        public void PointerDown(PointerEvent e) => events.Add($"{Object} down");

        public void PointerUp(PointerEvent e) => events.Add($"{Object} up");

        public void PointerClick(PointerEvent e) => events.Add($"{Object} click");
    }

    sealed class DragRecorder(List<string> events) : Component, IDraggable
    {
        public void DragStarted(PointerEvent e) => events.Add($"{Object} started");

        /// <summary>
        /// Records only the vertical part of the step since the last move. The invariant culture
        /// keeps the number's text the same on every machine.
        /// </summary>
        public void Dragged(PointerEvent e) => events.Add(string.Create(CultureInfo.InvariantCulture, $"{Object} dragged {e.Moved.Y}"));

        public void DragEnded(PointerEvent e) => events.Add($"{Object} ended");
    }

    sealed class Destroyer : Component, IPressable
    {
        public void PointerDown(PointerEvent e)
        {
            // Destroying comes first, since nothing after the throw would run.
            Object.Destroy();
            throw new InvalidOperationException("Broken on purpose.");
        }
    }
}
