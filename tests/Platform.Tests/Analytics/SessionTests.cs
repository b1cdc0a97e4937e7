/*
 * Checks when a play session goes on, ends or begins, and what its events say. Start records from
 * before the platform starts, so the first session's events are included, and Leave plays for a
 * while and then puts the game in the background. TestHost supplies the clock, so long breaks take
 * no real time, and Restart carries the stored state over to a new run. Sessions turns the session
 * events into one comparable line.
 */
using Engine;

namespace Halvark.Tests;

public class SessionTests
{
    [Theory]
    [InlineData(299, "Session_Resume:1:fresh")]
    [InlineData(310, "Session_End:1: Session_Start:2:fresh SessionStart_2::")]
    public void A_new_start_goes_on_with_the_session_or_begins_the_next(double seconds, string expected)
    {
        using var first = new TestHost();
        Assert.Equal("Session_Start:1:fresh SessionStart_1::", Sessions(Start(first)));
        first.Advance(10);
        first.Pause(true);
        first.Frame(0.1);
        first.Frame(seconds);

        using var second = first.Restart();
        Assert.Equal(expected, Sessions(Start(second)));
    }

    [Fact]
    public void After_a_kill_the_break_counts_from_the_last_second_of_play()
    {
        using var first = new TestHost();
        Start(first);
        first.App.Preferences.Save();
        // Nothing is saved explicitly during these 400 seconds, so a break of about 20 shows that
        // the time of last play is kept up to date while the game runs.
        first.Advance(400);

        using var second = first.Restart(killed: true, later: TimeSpan.FromSeconds(20));
        Start(second);
        Assert.Equal(20, SDK.Analytics.SessionHelper.SessionLastBreakLength, 1.1);
    }

    [Fact]
    public void The_end_is_told_for_the_time_when_the_game_was_last_seen()
    {
        using var host = new TestHost();
        var start = host.App.Clock.GetUtcNow().UtcDateTime;
        var events = Start(host);
        SDK.Analytics.LogScreenShown("Map", null, null);
        Leave(host, before: 60, away: 20);
        Leave(host, before: 20, away: 400);

        var end = events.Single(e => e.Name == "Session_End");
        // 60 seconds of play, 20 away and 20 of play make 100. The 400 seconds away are not
        // included, although the event is sent only after them.
        Assert.Equal(100, (end.Time!.Value - start).TotalSeconds, 2.0);
        Assert.Equal(100_000, (double)end.Payload!["time"]!, 2000.0);
        // Play alone, 60 + 20, without the break between.
        Assert.Equal(80, (double)end.Payload["session_length"]!, 2.0);
        Assert.Equal(("Map", 1), (end.ScreenName, end.Payload["count"]));
        // The payload holds boxed values, so each cast must name the exact type: float here,
        // double above.
        Assert.Equal(20, (float)events.Single(e => e.Name == "Session_Resume").Payload!["break_length"]!, 1.5);
        Assert.Equal("background", events.Last(e => e.Name == "Session_Start").Payload!["state"]);
    }

    [Theory]
    [InlineData(200, "")]
    [InlineData(400, "Session_End:1: Session_Start:2:background SessionStart_2::")]
    public void A_computer_that_slept_long_begins_a_new_session(double seconds, string expected)
    {
        using var host = new TestHost();
        var events = Start(host);
        host.Advance(10);
        events.Clear();

        // One long frame without a pause, as when the computer sleeps while the game is in front.
        host.Frame(seconds);
        host.Advance(2);

        Assert.Equal(expected, Sessions(events));
    }

    [Fact]
    public void A_clock_that_was_ahead_begins_a_new_session()
    {
        using var first = new TestHost();
        Start(first);
        using var second = first.Restart();
        // Set between the restart and the start, so that the stored end lies 30 days in the future
        // and the break would be negative.
        PreferencesEx.SetDateTime("KVQ_SessionEndTime", first.App.Clock.GetUtcNow().UtcDateTime.AddDays(30));
        Assert.Equal("Session_End:1: Session_Start:2:fresh SessionStart_2::", Sessions(Start(second)));
    }

    [Fact]
    public void Only_the_first_sessions_are_told_twice_and_each_empties_its_storage()
    {
        using var host = new TestHost();
        var events = Start(host);
        SDK.Analytics.SessionStarted += () => Storage.Session.Save("new", 1);
        for (var i = 0; i < 5; i++) SDK.Analytics.SessionHelper.DebugForceSessionRestart();

        // Six sessions begin, the first and five forced ones, but only four get a numbered event
        // of their own.
        Assert.Equal("1 2 3 4", string.Join(' ', events.Names.Where(name => name.StartsWith("SessionStart_")).Select(name => name[^1])));
        Assert.Equal(6, events.Names.Count(name => name == "Session_Start"));
        // The listener saves 1 at each start, so reading 0 shows that the storage is emptied after
        // the listeners have run.
        Assert.Equal(0, Storage.Session.Load("new", 0));
    }

    /// <summary>Neither a plugin nor a listener that fails keeps the analytics from starting.</summary>
    [Fact]
    public void A_session_begins_though_something_fails()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        Plugins.Registered["com.halvark.MemoryPlugin"] = new() { ["getMemoryInfo"] = _ => throw new InvalidOperationException("no memory") };
        SDK.Analytics.SessionStarted += () => throw new InvalidOperationException("no listener");
        var events = Start(host);
        host.Advance(3);

        // What the memory plugin would have added is missing, but the event is still sent.
        Assert.Equal(["state", "count"], events.Single(e => e.Name == "Session_Start").Payload!.Keys);
        Assert.Equal(3, (SDK.Analytics.SessionHelper.SessionEndTime - SDK.Analytics.SessionHelper.SessionStartTime).TotalSeconds, 1.1);
    }

    static RecordingTracker Start(TestHost host)
    {
        var events = new RecordingTracker();
        SDK.Analytics.SetTrackers(events);
        host.StartPlatform();
        return events;
    }

    static void Leave(TestHost host, double before, double away)
    {
        host.Advance(before);
        host.Pause(true);
        host.Frame(0.1);
        host.Frame(away);
        host.Pause(false);
        host.Advance(0.1);
    }

    /// <summary>
    /// Gives name, argument and state, with nothing between the colons where one is missing:
    /// "Session_End:1:" has no state.
    /// </summary>
    static string Sessions(RecordingTracker events) => string.Join(' ', events.Where(e => e.Name.StartsWith("Session"))
        .Select(e => $"{e.Name}:{e.ArgumentValue}:{e.Payload?.GetValueOrDefault("state")}"));
}
