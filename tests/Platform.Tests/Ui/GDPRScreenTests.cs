/*
 * Opens the consent screen on a stack, taps beside and on its link, and accepts. The link must
 * reach the host, and accepting must close the screen with a result of true and record the
 * consent.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class GDPRScreenTests
{
    /// <summary>
    /// The accept handler is bound while the template runs, so every screen's button calls its own
    /// screen.
    /// </summary>
    static readonly Template<GDPRScreen> Screen = new(screen => new("Consent")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [screen, new HitArea()],
        Children =
        [
            new("Text") { Box = { Size = new(600, 100) }, Components = [screen.Text = new() { Text = "<link=\"https://halvark.example/terms\">terms of use</link>" }] },
            new("Accept") { Box = { Anchors = Anchors.Bottom, Size = new(300, 100) }, Components = [new Button { Clicked = screen.OnClickAccept }] },
        ],
    });

    [Fact]
    public void Links_open_and_accepting_is_remembered()
    {
        using var host = new TestHost();
        var screen = host.ShowStack(Screen).Push<GDPRScreen>();
        // The text is 100 high: a tap at height 200 misses it and opens nothing, while one at 480
        // hits the link.
        Tap(new(270, 200));
        Assert.Empty(host.OpenedLinks);
        Tap(new(270, 480));
        Assert.Equal(["https://halvark.example/terms"], host.OpenedLinks);

        host.Click(screen.Object.Below<Button>().Single().Object);
        Assert.True(host.Complete(screen.CloseTask));
        Assert.True(SDK.DataRegulations.GDPRConsentStatus);

        // Press and release get a frame each, so that the screen sees them as two events.
        void Tap(Vector2 place)
        {
            host.Press(place);
            host.Frame(0.02);
            host.Release();
            host.Frame(0.02);
        }
    }
}
