/*
 * Checks three kinds of figures: streaks of losses and games played, playtime events for a
 * partner, and levels played per day. The tests raise game events or call the counters themselves
 * and move the clock of the host, so no level has to be played to its end.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public class StatisticsTests
{
    [Fact]
    public void A_streak_of_losses_counts_games_left_but_not_games_revived()
    {
        using var host = new TestHost();
        host.Frame(0);
        var (process, events) = (new FakeGameProcess(), new GameEvents());
        var stats = new GameStatsProvider(new GameModel(new StopwatchesContainerMock()) { Level = new() { Type = LevelType.Goals } });
        using (stats.Watch(process, Fake.Of<INavigationHelper>(), events))
        {
            process.Start(null!);
            // A revivable loss does not count yet, since the game may go on. Leaving the revived
            // game does, which makes 1.
            events.InvokeGameFinishedCompletely(GameCompletionResult.LossRevivable);
            events.InvokeReviverUsed();
            Assert.Equal(0, stats.ConsecutiveLosses);
            process.Stop(null!);
            Assert.Equal(1, stats.ConsecutiveLosses);
            process.Start(null!);
            events.InvokeGameFinishedCompletely(GameCompletionResult.Loss);
            // This game was already lost when it stops, so it adds one loss and not two.
            process.Stop(null!);
            Assert.Equal(2, stats.ConsecutiveLosses);
            process.Start(null!);
            events.InvokeGameFinishedCompletely(GameCompletionResult.Victory);
            Assert.Equal(0, stats.ConsecutiveLosses);
        }

        // Watching ended with the using block, so this fourth start is not counted and the number
        // of plays stays 3.
        process.Start(null!);
        Assert.Equal(3, host.App.Preferences.Get("number_of_plays_goals", 0));
    }

    [Fact]
    public void A_partner_hears_of_intervals_that_were_played_through()
    {
        using var game = new RunningGame();
        var sent = new List<Event>();
        SDK.Analytics.SetTrackers(new Recorder(sent));
        var tracker = new MistplayAnalyticsTracker(game.Get<SessionHelper>(), game.Get<ISceneLoader>(), game.Get<NavigationContainer>(), game.Get<AppEvents>());
        tracker.Initialize();
        // One tile short of the 25 that an interval needs: debug mode does not make up for missing
        // moves.
        for (var i = 0; i < 24; i++) game.Get<AppEvents>().InvokeTileMovedToHand(new TestTiles().At(0, 0, 0), true);
        tracker.TrySendPlaytimeEvent(isDebugMode: true);
        Assert.Empty(sent);

        game.Get<AppEvents>().InvokeTileMovedToHand(new TestTiles().At(0, 0, 0), true);
        // Enough tiles were moved now, but outside debug mode nothing is sent yet. The attempt
        // does not use up the moves, as the next call sends its event.
        tracker.TrySendPlaytimeEvent(isDebugMode: false);
        Assert.Empty(sent);
        tracker.TrySendPlaytimeEvent(isDebugMode: true);
        Assert.Equal("Playtime", Assert.Single(sent).Name);
        tracker.Dispose();
    }

    [Fact]
    public void Played_levels_are_kept_by_day()
    {
        using var host = new TestHost();
        host.Frame(0);
        var today = new DailyStatistics();
        for (var i = 0; i < 7; i++) today.IncrementLevelCount();
        // The current day is left out of the average. A day later its 7 levels count.
        Assert.Equal(0, today.GetAverageLevelsPerDay());
        host.Frame(24 * 60 * 60);
        // New objects read the stored days, and reading twice shows that the first reading changes
        // nothing.
        Assert.Equal(7, new DailyStatistics().GetAverageLevelsPerDay());
        Assert.Equal(7, new DailyStatistics().GetAverageLevelsPerDay());
    }

    sealed class Recorder(List<Event> sent) : IAnalyticsTracker
    {
        public void LogEvent(Event e) => sent.Add(e);
    }
}
