/*
 * Checks which animations a button plays when it is pressed, left by the finger, or switched on
 * and off. Show builds a button whose clips write their names to the list played, lets the opening
 * settle and clears the list. The tests then move the finger and the clock and compare the list,
 * so both the choice of clips and their order count.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class ButtonAnimationTests
{
    static readonly Vector2 Middle = new(270, 480);
    static readonly Vector2 Outside = new(270, 900);

    readonly List<string> played = [];

    /// <summary>
    /// The name is noted by a call at time 0, so a clip counts as soon as it starts, even if it is
    /// cut short.
    /// </summary>
    Clip<SceneObject> Clip(string name) => new(name, 0.3f) { Calls = [new(0, _ => played.Add(name))] };

    HalvarkButton Show(TestHost host, Clip? press = null, Clip? release = null)
    {
        var button = host.Show(new Template<HalvarkButton>(button => new("Button")
        {
            Box = { Size = new(200, 200) },
            Components =
            [
                button,
                new ButtonAnimation
                {
                    ActiveStateAnimation = press ?? Clip("press"),
                    NormalStateAnimation = release ?? Clip("release"),
                    DisabledAnimation = Clip("off"),
                    EnabledAnimation = Clip("on"),
                },
            ],
        }));
        // Whatever the button plays on appearing is over after a second and is cleared, so tests
        // begin with an empty list.
        host.Advance(1);
        played.Clear();
        return button;
    }

    [Fact]
    public void A_press_is_shown_while_the_finger_is_on_the_button()
    {
        using var host = new TestHost();
        Show(host);
        host.Press(Middle);
        host.Advance(0.1);
        host.Release();
        host.Advance(1);
        Assert.Equal(["press", "release"], played);

        played.Clear();
        host.Press(Middle);
        host.Advance(0.1);
        // Leaving the button plays the release and coming back plays the press again. The finger
        // is finally lifted outside, where the release has already been played, so no fifth entry
        // may follow.
        host.Move(Outside);
        host.Advance(0.1);
        host.Move(Middle);
        host.Advance(0.1);
        host.Move(Outside);
        host.Advance(0.1);
        host.Release();
        host.Advance(1);
        Assert.Equal(["press", "release", "press", "release"], played);
    }

    [Fact]
    public void Switching_off_waits_for_the_press_to_end_and_shows_what_counts_by_then()
    {
        using var host = new TestHost();
        var button = Show(host);
        button.Interactable = false;
        // The change is not shown at once: nothing has started after 0.2 seconds, and "off" has by
        // 0.4.
        host.Advance(0.2);
        Assert.Empty(played);
        host.Advance(0.2);
        Assert.Equal(["off"], played);

        played.Clear();
        // The button is on for just 0.1 seconds, less than that delay, so "on" is not played. What
        // counts in the end is that it is off, which is shown once more.
        button.Interactable = true;
        host.Advance(0.1);
        button.Interactable = false;
        host.Advance(1);
        Assert.Equal(["off", "off"], played);
    }

    [Fact]
    public void A_button_that_its_own_click_switches_off_does_not_stay_pressed()
    {
        using var host = new TestHost();
        var depth = 0f;
        var button = Show(host, Press("press", 0.1f, 0, 1), Press("release", 0.3f, 1, 0));
        // The click switches the button off while its press is still being shown, so the release
        // must run before "off" or the depth would stay at 1.
        button.Clicked = () => button.Interactable = false;

        host.Press(Middle);
        host.Advance(0.1);
        host.Release();
        host.Advance(1);
        // The press and release clips of this test make no calls, so "off" is the one name that
        // can appear. Their effect is seen in depth.
        Assert.Equal(["off"], played);
        Assert.Equal(0, depth);

        // Moves depth from one value to the other over the length of the clip, so depth keeps the
        // last value that was applied.
        Clip Press(string name, float length, float from, float to) =>
            new Clip<SceneObject>(name, length) { Tracks = [new((_, value) => depth = value, new Curve(new(0, from), new(length, to)))] };
    }
}
