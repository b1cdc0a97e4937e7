/*
 * Runs each transition view through closing, waiting and opening, and checks what the player sees
 * and can tap meanwhile. Both tests take their views from one table and steer them alike:
 * StopOnIdle(true) holds the view at its midpoint, and StopOnIdle(false) lets it go on to its end.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

public class TransitionTests
{
    public static TheoryData<string, Func<TestHost, TransitionView>> Views => new()
    {
        { "clouds", host => host.Show(CloudTransitionView.Template) },
        { "photos", host => host.Show(PolaroidTransitionView.Template) },
    };

    [Theory]
    [MemberData(nameof(Views))]
    public void A_transition_covers_the_screen_and_takes_all_taps_until_it_may_go_on(string name, Func<TestHost, TransitionView> show)
    {
        using var host = new TestHost();
        var clicks = 0;
        var below = host.Show(new Template<Button>(button => new("Below") { Box = { Anchors = Anchors.Fill }, Components = [button] }));
        below.Clicked = () => clicks++;
        var view = show(host);
        Tap();
        Assert.Equal(1, clicks);
        view.Show();
        Tap();
        Assert.Equal(1, clicks);
        view.StopOnIdle(true);
        host.Complete(view.WaitForMidPoint());
        // Three more seconds at the midpoint show that the cover stays until it is released.
        host.Advance(3);
        Assert.True(IsCovered(), name);
        Tap();
        Assert.Equal(1, clicks);

        view.StopOnIdle(false);
        host.Complete(view.WaitForEndPoint());
        host.Frame(0.02);
        Assert.Empty(view.Object.Below<Image>());
        Tap();
        Assert.Equal(2, clicks);

        void Tap()
        {
            host.Press(new Vector2(270, 480));
            host.Release();
            host.Frame(0.02);
        }

        // Photos and clouds are light, the empty view is black.
        bool IsCovered()
        {
            var picture = host.Draw();
            // Samples every tenth pixel of 540 x 960, counted row by row: i = 55 gives column 1
            // and row 1, so pixel (10, 10). One sample that is dark in all three channels means a
            // gap.
            return Enumerable.Range(0, 54 * 96).All(i => picture[i % 54 * 10, i / 54 * 10] is { R: > 0.1f } or { G: > 0.1f } or { B: > 0.1f });
        }
    }

    /// <summary>To make a screen takes long, and to draw it for the first time, too.</summary>
    [Theory]
    [MemberData(nameof(Views))]
    public void Long_frames_behind_the_cover_swallow_nothing_of_its_opening(string name, Func<TestHost, TransitionView> show)
    {
        using var host = new TestHost();
        var view = show(host);
        view.Show();
        view.StopOnIdle(true);
        host.Complete(view.WaitForMidPoint());
        view.StopOnIdle(false);
        // These frames last 0.62 seconds together, yet the opening must hardly have begun: Factor
        // has to stay above 0.9.
        foreach (var seconds in (double[])[0.3, 0.3, 0.02]) host.Frame(seconds);
        Assert.True(view.Factor > 0.9f, name);
        host.Complete(view.WaitForEndPoint());
    }
}
