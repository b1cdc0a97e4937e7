/*
 * Tests the switch between states that each own a set of objects and optional clips. The first
 * test checks visibility and callbacks without animation; the second records the clips that a
 * player starts when changes overtake each other.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class UIStateTests
{
    enum Look
    {
        Plain,
        Rich,
        Unknown,
    }

    [Fact]
    public void Only_the_objects_of_the_new_state_stay_visible()
    {
        var (plain, rich, both) = (new SceneObject("plain"), new SceneObject("rich"), new SceneObject("both"));
        // The third value has no entry on purpose, and one object belongs to both states, so
        // hiding the old state must not hide it.
        var state = new UIState<Look> { [Look.Plain] = new(plain, both), [Look.Rich] = new(rich, both) };
        var calls = 0;

        state.SetState(Look.Plain, callback: () => calls++);
        Assert.Equal((true, false, true), (plain.Active, rich.Active, both.Active));
        state.SetState(Look.Plain, callback: () => calls++);
        state.SetState(Look.Unknown, callback: () => calls++);
        // Setting the current state again or one without an entry runs no callback and hides
        // nothing, so the count stays at 1.
        Assert.Equal((true, 1), (plain.Active, calls));
        state.SetState(Look.Rich);
        Assert.Equal((false, true, true), (plain.Active, rich.Active, both.Active));
    }

    [Fact]
    public void A_newer_animated_change_skips_the_clip_of_an_older_one()
    {
        using var host = new TestHost();
        host.Frame(0);
        var played = new List<string>();
        // The call at time 0 logs a clip as it starts, even if it is cut off later.
        Clip<SceneObject> Clip(string name) => new(name, 0.5f) { Calls = [new(0, _ => played.Add(name))] };
        var player = new ClipPlayer();
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [player] });
        var state = new UIState<Look>
        {
            [Look.Plain] = new() { InAnimation = Clip("plain in"), OutAnimation = Clip("plain out") },
            [Look.Rich] = new() { InAnimation = Clip("rich in") },
        };

        state.SetState(Look.Plain, player);
        host.Advance(2);
        state.SetState(Look.Rich, player);
        host.Advance(0.2);
        // The out clip lasts 0.5 seconds and just 0.2 have passed, so "rich in" is still waiting
        // and must be dropped.
        state.SetState(Look.Plain, player);
        host.Advance(3);
        Assert.Equal(["plain in", "plain out", "plain in"], played);

        state.SetState(Look.Rich, player);
        host.Advance(0.2);
        // A change without a player must also drop the waiting clip, and it plays none of its own.
        state.SetState(Look.Plain);
        host.Advance(3);
        Assert.Equal("plain out", played[^1]);
    }
}
