/*
 * Simulates breaks in the use of the program and checks the pause times, session events and
 * statistics that follow. A frame's length stands for the time that passed, so one long frame is a
 * long break.
 */
using Engine;

namespace Halvark.Tests;

public class LifecycleTests
{
    [Fact]
    public void Pauses_are_measured()
    {
        using var host = new TestHost().StartPlatform();
        var pauses = new List<(bool, double)>();
        SDK.LifecycleHelper.OnApplicationPauseEvent += (paused, seconds) => pauses.Add((paused, Math.Round(seconds)));
        host.Advance(1);
        host.Pause(true);
        host.Frame(0.1);
        host.Frame(20);
        Assert.Equal(20, SDK.LifecycleHelper.TotalPauseTime, 0.5);

        host.Pause(false);
        // The frame after the return still belongs to the pause: 0.1 + 20 + 10 gives the 30
        // seconds reported below.
        host.Frame(10);
        host.Advance(5);

        Assert.Equal([(true, 0), (false, 30)], pauses);
        Assert.Equal(30, SDK.LifecycleHelper.TotalPauseTime, 0.5);
        Assert.Equal(35, SDK.LifecycleHelper.TimeFromLastUnfocus, 0.5);
    }

    /// <summary>
    /// The limit lies between 290 and 310 seconds. Below it the session goes on; above it a new one
    /// starts and the session's storage is emptied.
    /// </summary>
    [Theory]
    [InlineData(290, 1, "resumed")]
    [InlineData(310, 2, "ended started")]
    public void A_long_break_ends_the_session(double seconds, int number, string events)
    {
        using var host = new TestHost().StartPlatform();
        host.Advance(10);
        Storage.Session.Save("wins", 1);
        var raised = new List<string>();
        SDK.Analytics.SessionStarted += () => raised.Add("started");
        SDK.Analytics.SessionResumed += () => raised.Add("resumed");
        SDK.Analytics.SessionEnded += () => raised.Add("ended");

        host.Pause(true);
        host.Frame(0.1);
        host.Frame(seconds);
        host.Pause(false);
        host.Advance(10);

        Assert.Equal(number, SDK.Stats.SessionCount);
        Assert.Equal(events, string.Join(' ', raised));
        Assert.Equal(number == 1 ? 1 : 0, Storage.Session.Load("wins", 0));
        // Ten seconds before the break and ten after: a resumed session counts both, a new one
        // only the latter, and the lifetime total is 20 either way.
        Assert.Equal(number == 1 ? 20 : 10, SDK.Stats.SessionLength(includeBackgroundTime: false), 1.5);
        Assert.Equal(20, SDK.Stats.LifetimeSessionLength(includeBackgroundTime: false), 1.5);
    }
}
