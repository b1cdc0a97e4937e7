/*
 * Checks how logged events are completed, tied to a round and shielded from failing listeners. The
 * tests put a RecordingTracker in place as a tracker and read back what it collected. The first
 * test drives an Analytics of its own. The other two use the shared SDK.Analytics and set the
 * trackers before StartPlatform, so that tracker start-up is covered too.
 */
using Engine;

namespace Halvark.Tests;

public class AnalyticsTests
{
    [Fact]
    public void Events_take_what_they_do_not_name_from_the_current_game()
    {
        using var host = new TestHost();
        var events = new RecordingTracker();
        var analytics = new Analytics { GameType = "Daily_Challenge", Subgame = "goals" };
        analytics.SetTrackers(events);

        analytics.LogEvent("a");
        analytics.LogEvent("b", "type", "value", null, "Map");
        analytics.LogEvent(new Event { Name = "c" });
        analytics.LogGameStart(GameStartType.PlayOn, "Map");
        analytics.LogGameEnd(GameEndReason.Abandon, "Map");
        analytics.LogScreenShown("Settings", null, null);

        // Only what a call leaves out is filled in: "a" gets game type and subgame, while "b"
        // passes null as its game type and keeps it empty, though its subgame is still filled. The
        // ready-made Event "c" goes through untouched.
        Assert.Equal(
            "a Daily_Challenge goals   |b  goals Map type value|c     |Game_Start Daily_Challenge goals Map game_start_type play_on|"
            + "Game_End Daily_Challenge goals Map reason abandon|Screen_Shown Daily_Challenge goals Settings  ",
            string.Join('|', events.Select(e => $"{e.Name} {e.GameType} {e.Subgame} {e.ScreenName} {e.ArgumentType} {e.ArgumentValue}")));
        Assert.Equal("Settings", analytics.LastShownScreenName);
    }

    [Fact]
    public void A_round_has_one_id_in_both_pipelines_and_over_a_restart()
    {
        using var first = new TestHost();
        var events = Start(first);
        SDK.Analytics.LogEvent("Screen_Interaction");
        SDK.Analytics.LogEvent("Game_Start");
        SDK.Analytics.LogEvent("Screen_Interaction");
        var ad = new AnalyticsEvent { Name = "Ad", Categories = ["Global"] };
        SDK.GetModule<IAnalytics>()!.SendEvent(ad);

        using var second = first.Restart();
        // AddRange copies the second tracker's list once, so Game_End has to be logged inside
        // Start, before the list is returned.
        events.AddRange(Start(second, () => SDK.Analytics.LogEvent("Game_End")));
        SDK.Analytics.LogEvent("Screen_Interaction");

        var ids = events.Where(e => e.Name is "Screen_Interaction" or "Game_Start" or "Game_End").Select(e => e.Payload?.GetValueOrDefault("game_round_id")).ToList();
        Assert.Null(ids[0]);
        Assert.Equal(36, ((string)ids[1]!).Length);
        // These are the Screen_Interaction within the round and the Game_End after the restart, so
        // the id must outlive the process.
        Assert.Equal([ids[1], ids[1]], ids[2..4]);
        Assert.Equal(ids[1], ad.Payload["game_round_id"]);

        static RecordingTracker Start(TestHost host, Action? then = null)
        {
            var events = new RecordingTracker();
            SDK.Analytics.SetTrackers(events);
            host.StartPlatform();
            then?.Invoke();
            return events;
        }
    }

    [Fact]
    public void What_fails_does_not_reach_the_game()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var events = new RecordingTracker();
        SDK.Analytics.SetTrackers(new Broken(failsAtStart: true), new Broken(failsAtStart: false), events);
        SDK.Analytics.AddEventProcessor(new Broken(failsAtStart: false));
        host.StartPlatform();
        events.Clear();

        SDK.Analytics.LogEvent("Tap");

        Assert.Equal(["Tap"], events.Names);
        Assert.Contains("[KVQSDK][Analytics] Exception during Broken initialization", host.Texts(LogKind.Error));
        // The tracker whose Init threw gets no events; its LogEvent would have left this text.
        Assert.DoesNotContain("never started", host.Texts(LogKind.Exception));
    }

    sealed class Broken(bool failsAtStart) : IAnalyticsTracker, IAnalyticsEventProcessor
    {
        public void Init()
        {
            if (failsAtStart) throw new InvalidOperationException("no start");
        }

        /// <summary>
        /// The text tells which of the two trackers was called.
        /// </summary>
        public void LogEvent(Event e) => throw new InvalidOperationException(failsAtStart ? "never started" : "no way");

        public Event ProcessEvent(Event e) => throw new InvalidOperationException("no way");
    }
}
