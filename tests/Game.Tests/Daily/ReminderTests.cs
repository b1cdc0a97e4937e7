/*
 * Tests the notifications that remind of the daily challenge, from planning them to opening one.
 * They are planned when the program loses the focus and taken back when it returns, and a fake
 * push service records them. Tests of the bare reminders use the times set in the constructor;
 * tests with a running game get a new configuration from the scrapbook setup. An opened reminder
 * must lead to the scrapbook, both at a start and in a running game.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public sealed class ReminderTests : IDisposable
{
    readonly TestHost host = new();
    readonly TestPush push = new();
    readonly AppLifecycleHelper lifecycle = new();

    public ReminderTests()
    {
        host.Frame(0);
        // The helper has to be part of a lasting scene to hear of the change of focus.
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Lifecycle") { Components = [lifecycle] });

        // The morning's time was an hour ago, the evening's comes in an hour.
        var now = host.App.Clock.GetLocalNow().DateTime;
        TileGameConfig.DailyChallengeConfig = new() { SegmentsCountFree = 1 };
        // The morning's seconds count from midnight on, the evening's back from the next midnight.
        // At noon, 39600 means 11:00 for the first and 13:00 for the second.
        var (morning, evening) = (TileGameConfig.DailyChallengeConfig.NewChallengeUnlockedNotification, TileGameConfig.DailyChallengeConfig.CurrentChallengeEndsNotifications);
        (morning.IsEnabled, morning.Seconds) = (true, (int)(now - now.Date).TotalSeconds - 3600);
        (evening.IsEnabled, evening.Seconds) = (true, (int)(now.Date.AddDays(1) - now).TotalSeconds - 3600);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Each expected entry is the category, the hours until it first fires and the number of days
    /// it is shown. An attempt silences the morning, a win both. With 40 days left the plan reaches
    /// 14 days: 14 evenings from today, or 13 mornings from tomorrow.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 4, "dc_new_challenge_reminder 23 3, dc_current_challenge_reminder 1 4")]
    [InlineData(1, 0, 4, "dc_current_challenge_reminder 1 4")]
    [InlineData(1, 1, 4, "")]
    // On the last day the morning has passed.
    [InlineData(0, 0, 1, "dc_current_challenge_reminder 1 1")]
    [InlineData(0, 0, 40, "dc_new_challenge_reminder 23 13, dc_current_challenge_reminder 1 14")]
    public void Each_day_that_is_left_reminds_of_what_is_not_played(int attempts, int won, int daysLeft, string expected)
    {
        var clock = new TestScrapbook.FixedClock(host.App.Clock.LocalNow);
        // Half a day less lets the last evening count but not the morning after it. For 4 the end
        // is 84 hours away: evenings at 1, 25, 49 and 73 hours, mornings at 23, 47 and 71.
        var scrapbook = TestScrapbook.Ending(clock, daysLeft - 0.5, new ScrapbookEventLevelConfig { Segments = [new(), new()] });
        for (var i = 0; i < attempts; i++) scrapbook.ProgressStateData.ScoreAttempt();
        for (var i = 0; i < won; i++) scrapbook.ProgressStateData.CompleteLevel();
        using var reminders = new DailyChallengeReminders(Fake.Of<IDailyChallengeModel>(scrapbook, true), new(push), null!, lifecycle, clock);
        reminders.Initialize();

        host.Focus(false);
        host.Frame(0);
        var now = host.App.Clock.GetLocalNow().DateTime;
        // The hours are rounded, as the times are set in whole seconds.
        Assert.Equal(expected, string.Join(", ", push.Scheduled.Select(it => $"{it.Request.CategoryId} {(it.Time.FireDate - now).TotalHours:0} {it.Time.ShowCount}")));
        Assert.All(push.Scheduled, it => Assert.NotEqual("", it.Request.Title + it.Request.Body));

        host.Focus(true);
        host.Frame(0);
        // A player who is back needs no reminder, so the whole plan is withdrawn.
        Assert.Empty(push.Scheduled);
    }

    [Fact]
    public void A_player_who_leaves_in_the_middle_of_a_level_is_reminded_too()
    {
        using var game = RunningGame.With(container => container.Replace<IPushNotifications>(push), level: 12);
        ScrapbookGame.AddTo(game, pieces: 2);
        // Switched on here, because adding the scrapbooks has replaced the configuration of the
        // constructor.
        TileGameConfig.DailyChallengeConfig.CurrentChallengeEndsNotifications.IsEnabled = true;
        game.OpenLevel();
        Assert.IsType<GameScreen>(game.TopScreen);
        game.Focus(false);
        Assert.Single(push.Scheduled);
        game.Focus(true);
        Assert.Empty(push.Scheduled);
    }

    [Theory]
    [InlineData("dc_new_challenge_reminder", typeof(ScrapbookScreen))]
    [InlineData("news", typeof(HomeScreen))]
    public void An_opened_reminder_leads_to_the_scrapbook(string category, Type expected)
    {
        using var game = ScrapbookGame.Start();
        _ = new PreferenceValueDateTimeLocal("dc_last_daily_reminder_date") { Value = game.Get<IDateTimeProvider>().CurrentDateTime };
        // Opened before the next game exists, so the new start has to find it.
        push.Open(new("1", category));
        using var started = game.Restart(change: container => container.Replace<IPushNotifications>(push));
        Assert.IsType(expected, started.TopScreen);

        // Back on the map, the same is tried while the game runs. Another category must leave the
        // player there.
        started.Get<INavigationHelper>().ShowMap("Scrapbook", -1);
        started.Advance(4);
        push.Open(new("2", category));
        started.Advance(4);
        Assert.IsType(expected, started.TopScreen);
        Assert.False(started.Get<Blocks>().MapCameraBlock.IsBlocked);
    }

    /// <summary>The map is on its way to a chest when the reminder is opened.</summary>
    [Theory]
    [InlineData(0.2)]
    [InlineData(2)]
    [InlineData(3)]
    public void What_the_map_shows_comes_before_the_scrapbook(double seconds)
    {
        using var game = RunningGame.With(container => container.Replace<IPushNotifications>(push), level: 12);
        ScrapbookGame.AddTo(game, pieces: 1);
        game.Get<Records>().MaxLevelNumberWon = 15;
        // The chest belongs to level 13, which lies below the highest won level, so its prize is
        // due as soon as the map is shown.
        game.Get<Rewards>().Model.PendingRewards.Add(new(13, new() { RewardType = RewardTypes.Coins, Quantity = 5 }, GameTypeFlow.SagaSequential));
        game.Get<NavigationHelper>().ShowMap("", -1).Forget();
        game.Advance(seconds);
        // The three times meet the map at different points of its way; in each case the prize
        // comes first.
        push.Open(new("1", "dc_new_challenge_reminder"));
        game.Advance(6);
        Assert.IsType<RewardsScreen>(game.TopScreen);
        game.Click("rewards/claim");
        game.Advance(12);
        // Just one screen may be left: neither the map nor the prize stays below the scrapbook.
        Assert.IsType<ScrapbookScreen>(Assert.Single(game.Screens.Stack));
    }
}
