/*
 * Drives buttons, toggles, sliders, lists, text fields and choices through the host's pointer and
 * keyboard, and checks their values, states and callbacks. Show puts a control in a box of 200 by
 * 100 units in the middle of a new canvas that Root makes; tests that need nested objects call
 * Root themselves. The canvas has two units to a pixel here, so the middle is the pointer position
 * (270, 480), and a pointer step of 60 scrolls a list by 120 units.
 */
using System.Numerics;

namespace Engine.Tests;

public class ControlTests
{
    [Fact]
    public void A_button_follows_the_pointer_with_its_state()
    {
        using var host = new TestHost();
        var clicks = 0;
        var button = Show(host, new Recorder { Clicked = () => clicks++ });
        var middle = new Vector2(270, 480);

        host.Press(middle);
        host.Frame(0.1);
        // The button reaches only 50 pixels from its middle, so this is well outside. Leaving
        // while pressed gives Highlighted and coming back gives Pressed again, so the release
        // still counts as a click.
        host.Move(middle + new Vector2(200, 0));
        host.Frame(0.1);
        host.Move(middle);
        host.Release();
        host.Frame(0.1);
        // The list starts with Pressed, so showing the button makes no call of its own. The return
        // and the release share a frame and still give two states.
        Assert.Equal([ControlState.Pressed, ControlState.Highlighted, ControlState.Pressed, ControlState.Normal], button.States);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Groups_and_switches_keep_a_button_from_clicking()
    {
        using var host = new TestHost();
        var clicks = 0;
        var button = Show(host, new Recorder { Clicked = () => clicks++ });
        // The group sits on the canvas above the button and disables it from there, without
        // touching the button's own Interactable.
        var group = button.Object.Parent!.Add(new UiGroup { Interactable = false });
        host.Click(button.Object);
        Assert.Equal((0, ControlState.Disabled), (clicks, button.State));

        group.Interactable = true;
        Assert.Equal(ControlState.Normal, button.State);
        button.Interactable = false;
        host.Click(button.Object);
        Assert.Equal((0, ControlState.Disabled), (clicks, button.State));

        button.Interactable = true;
        host.Press(new Vector2(270, 480));
        host.Frame(0.1);
        // Switched off while pressed, the button is back to Normal and cleared once, without a
        // release or another frame.
        button.Object.Active = false;
        Assert.Equal((ControlState.Normal, 1), (button.State, button.Cleared));
    }

    [Fact]
    public void A_toggle_and_a_slider_tell_of_changes_by_the_player()
    {
        using var host = new TestHost();
        var told = new List<object>();
        var toggle = Show(host, new Toggle { Changed = on => told.Add(on), Mark = new() });
        host.Click(toggle.Object);
        // SetQuietly turns the toggle off without a call. The next line sets the value it already
        // has, which tells nothing either.
        toggle.SetQuietly(false);
        toggle.IsOn = false;
        Assert.Equal([true], told);
        Assert.False(toggle.Mark!.Active);

        told.Clear();
        // The slider takes the same place in the middle, so the toggle has to go first.
        toggle.Object.Destroy();
        var slider = Show(host, new Slider { Value = 3, Max = 10, WholeNumbers = true, Changed = value => told.Add(value), Fill = new() });
        // The initializer sets Value before Max, and the 3 has to survive that order.
        Assert.Equal(3, slider.Value);
        // The press in the middle gives 5 of 10. The next move gives (100 + 42) / 200 * 10 = 7.1,
        // rounded to 7, and the last one lies beyond the end and is held at 10.
        host.Press(new Vector2(270, 480));
        host.Move(new(270 + 21, 480)); // 42 of 200 units to the right
        host.Move(new(500, 480));
        host.Release();
        host.Frame(0.1);
        Assert.Equal([5f, 7f, 10f], told);
        Assert.Equal(1, slider.Fill!.Box.AnchorMax.X);
    }

    [Fact]
    public void A_list_scrolls_glides_and_springs_back()
    {
        using var host = new TestHost();
        var content = new SceneObject("Content") { Box = { Anchors = Anchors.FillTop, Size = new(0, 3000) } };
        var list = new ScrollArea { Content = content };
        Root(host).Add(new SceneObject("List") { Box = { Size = new(600, 1000) }, Components = [list, new HitArea()], Children = [content] });
        host.Advance(0.2);
        // View is the visible part in the content's units, with 0 at its top: -1000 is the lower
        // edge of the first 1000 units, and scrolling down makes it smaller.
        Assert.Equal(new(-300, -1000, 600, 1000), list.View);

        Drag(60); // 120 units in 0.1 seconds
        var released = list.View.Y;
        Assert.InRange(released, -1130, -1110);
        // Six frames of 20 units each leave a speed of about 1200 units a second, which carries
        // the list on after the release until it comes to rest.
        host.Advance(5);
        Assert.True(list.View.Y < released - 100);
        Assert.Equal(Vector2.Zero, list.Velocity);

        // The wheel brings the list back to its top and not beyond it.
        host.App.Input.Handle(new(WindowEventKind.Wheel) { Position = new(270, 480), Wheel = 100 });
        Assert.Equal(-1000, list.View.Y);

        // 400 units down from the top would give -600 without resistance.
        Drag(-200);
        Assert.InRange(list.View.Y, -999, -700); // pulled beyond the end, with resistance
        host.Advance(2);
        Assert.Equal(-1000, list.View.Y, 0);

        Drag(60);
        Assert.NotEqual(Vector2.Zero, list.Velocity);
        host.Press(new Vector2(270, 480)); // a finger on the gliding list stops it
        host.Frame(1 / 60.0);
        Assert.Equal(Vector2.Zero, list.Velocity);

        // Moves the pointer by a distance in pixels, up when positive, in six frames of 1/60
        // second. The last frame is so short that the release is handled while the glide adds next
        // to nothing to the position.
        void Drag(float distance)
        {
            host.Press(new Vector2(270, 480));
            for (var step = 1; step <= 6; step++)
            {
                host.Move(new(270, 480 + distance * step / 6));
                host.Frame(1 / 60.0);
            }

            host.Release();
            host.Frame(0.0001);
        }
    }

    /// <summary>
    /// The pointer moves 230 pixels right and 50 up, which is 460 by 100 units. A usable slider
    /// goes to its end, 1, and the list stays; otherwise the list takes the 100 units, which the
    /// test divides by 100.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 0)]
    [InlineData(false, 0, 1)] // a progress bar: the list is dragged
    public void A_slider_in_a_list_takes_only_the_drags_that_move_it(bool isUsable, float value, float listMoved)
    {
        using var host = new TestHost();
        var slider = new Slider { Interactable = isUsable };
        // The list's top is 500 units above the middle, so 450 below that top the slider lies
        // under the press.
        var content = new SceneObject("Content")
        {
            Box = { Anchors = Anchors.FillTop, Size = new(0, 3000) },
            Children = [new() { Box = { Anchors = Anchors.Top, Size = new(400, 100), Position = new(0, -450) }, Components = [slider] }],
        };
        Root(host).Add(new SceneObject("List") { Box = { Size = new(600, 1000) }, Components = [new ScrollArea { Content = content }], Children = [content] });
        host.Frame(0.1);

        host.Press(new Vector2(270, 480));
        host.Move(new Vector2(500, 530));
        host.Frame(0.1);
        Assert.Equal((value, listMoved), (slider.Value, content.Box.Position.Y / 100));
    }

    [Fact]
    public void A_text_field_has_the_keyboard_until_something_else_is_pressed()
    {
        using var host = new TestHost();
        var (changes, ends) = (new List<string>(), new List<string>());
        var field = Show(host, new TextField { Text = "12", Kind = TextKind.Decimal, Changed = changes.Add, Ended = ends.Add });
        // The field is not selected yet, so the 9 must not arrive.
        host.Type("9");
        host.Click(field.Object);
        Assert.Equal(ControlState.Selected, field.State);

        // The caret starts at the end, so Backspace leaves "1". The x does not fit a decimal and
        // makes no change, and after Home the minus goes in at the front.
        host.Press(Key.Backspace);
        host.Type("x");
        host.Type(".5");
        host.Press(Key.Home);
        host.Type("-");
        host.Frame(0.1);
        Assert.Equal(["1", "1.5", "-1.5"], changes);

        // The corner lies outside the field, so the press ends the editing, told once, and the 7
        // goes nowhere.
        host.Press(new Vector2(10, 10));
        host.Type("7");
        host.Frame(0.1);
        Assert.Equal(["-1.5"], ends);
        Assert.Equal((ControlState.Normal, "-1.5"), (field.State, field.Text));
    }

    [Fact]
    public void A_text_too_long_for_its_field_moves_along_with_the_caret()
    {
        using var host = new TestHost();
        var label = new Label { Size = 40, Align = Anchors.Left };
        var field = new TextField { Label = label };
        var text = new SceneObject("Text") { Box = { Anchors = Anchors.Fill }, Components = [label] };
        Root(host).Add(new SceneObject("Field") { Box = { Size = new(200, 100) }, Components = [field], Children = [text] });
        host.Click(field.Object);
        host.Type("A long text that no one can see as a whole");
        host.Frame(0.1);
        // The label is as wide as the field, from -100 to 100: the caret stands at the right edge,
        // and the start of the text is far out to the left.
        Assert.Equal(100, Place(field.Text.Length), 2);
        Assert.True(Place(0) < -500);

        host.Press(Key.Home);
        host.Frame(0.1);
        Assert.Equal(-100, Place(0), 2);

        // End alone would move the text to the left again; after Enter it is shown from its start.
        host.Press(Key.End);
        host.Press(Key.Enter);
        host.Frame(0.1);
        Assert.Equal(-100, Place(0), 2);

        float Place(int index) => label.CaretAt(index).Position.X;
    }

    [Fact]
    public void A_field_of_several_lines_moves_its_caret_between_them()
    {
        using var host = new TestHost();
        var label = new Label { Size = 40, Align = Anchors.TopLeft, Wraps = true };
        var field = new TextField { Label = label };
        var text = new SceneObject("Text") { Box = { Anchors = Anchors.Fill }, Components = [label] };
        Root(host).Add(new SceneObject("Field") { Box = { Size = new(400, 110) }, Components = [field], Children = [text] });
        field.Select();
        host.Type("one");
        host.Press(Key.Enter);
        host.Type("two");
        // From the end of "two", Up leads to the end of "one", and the s makes it "ones". Down
        // then comes from column 4 to a line of three letters and stops at its end, where Enter
        // starts the third line.
        host.Press(Key.Up);
        host.Type("s");
        host.Press(Key.Down);
        host.Press(Key.Enter);
        host.Type("three");
        host.Frame(0.1);
        Assert.Equal("ones\ntwo\nthree", field.Text);

        // Two lines have room: the caret's own can be seen, wherever it is.
        Assert.True(label.CaretAt(field.Text.Length).Position.Y > -55);
        // With the caret at the start, the first line has to lie below the upper edge, which is at
        // 55.
        host.Press(Key.Home);
        host.Frame(0.1);
        Assert.True(label.CaretAt(0).Position.Y < 55);
    }

    [Fact]
    public void A_choice_opens_its_list_and_closes_it()
    {
        using var host = new TestHost();
        var chosen = new List<int>();
        var list = new SceneObject("List") { Box = { Position = new(0, -300) }, Components = [new Column()] };
        // The template hands over a button, and the function builds the object that carries it as
        // one row of the list.
        var row = new Template<Button>(button => new("Row") { Box = { Size = new(200, 50) }, Components = [button] });
        var choice = Show(host, new Choice { Options = ["One", "Two"], List = list, Row = row, Changed = chosen.Add });
        choice.Object.Add(list);
        // Setting up the choice has hidden its list; a click on the choice shows it.
        Assert.False(list.Active);

        host.Click(choice.Object);
        host.Frame(0.1);
        // Rows come in the order of the options, so the second row tells the index 1.
        host.Click(list.Children[1]);
        Assert.Equal([1], chosen);
        Assert.Equal((false, 1), (list.Active, choice.Value));

        host.Click(choice.Object);
        Assert.True(list.Active);
        host.Press(new Vector2(10, 10));
        host.Frame(0.1);
        Assert.False(list.Active);
    }

    /// <summary>
    /// On the picture of 540 by 960 pixels the box covers 220 to 320 across and 455 to 505 in
    /// height, so a press at (270, 480) hits it and one at (10, 10) does not.
    /// </summary>
    static T Show<T>(TestHost host, T control) where T : Control
    {
        Root(host).Add(new SceneObject("Control") { Box = { Size = new(200, 100) }, Components = [control] });
        return control;
    }

    /// <summary>
    /// Makes a new canvas on each call, after a frame of 0.1 seconds, so the clock moves on too.
    /// </summary>
    static SceneObject Root(TestHost host)
    {
        host.Frame(0.1);
        var canvas = new SceneObject { Components = [new Canvas()] };
        host.App.Scenes.Lasting.Root.Add(canvas);
        return canvas;
    }

    /// <summary>
    /// Keeps the states in the order of their calls, for tests that need the steps between and not
    /// only the last state.
    /// </summary>
    sealed class Recorder : Button
    {
        public List<ControlState> States { get; } = [];

        public int Cleared { get; private set; }

        protected override void OnStateChanged(ControlState state, bool instant) => States.Add(state);

        protected override void OnCleared() => Cleared++;
    }
}
