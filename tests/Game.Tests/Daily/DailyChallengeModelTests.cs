/*
 * Tests which scrapbooks the model shows, which one is current and from when the challenge counts
 * as unlocked. Each test adds scrapbooks with days relative to a clock that it can set, then asks
 * the model to update and reads the result. The host supplies the preferences and the connection,
 * so both can be changed after the model is made.
 */
using System.Globalization;
using Engine;
using Halvark;
using Halvark.ProgressionEvents;

namespace Tiles.Tests;

public sealed class DailyChallengeModelTests : IDisposable
{
    readonly TestHost host = new();
    readonly ScrapbookEventManager events;
    readonly TestScrapbook.FixedClock clock;
    readonly Blocks blocks = new(new(), new(), new());
    readonly DailyChallengeModel model;

    public DailyChallengeModelTests()
    {
        // The clock below takes its time from the host, so the host comes first.
        host.Frame(0);
        // Without the download, the scrapbooks are those that a test adds.
        events = new(new() { AutoDownload = false });
        clock = new(host.App.Clock.LocalNow);
        model = new(events, null!, new MockDailyChallengeAssetProvider(), blocks, new Network(host), clock);
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("", true, DailyChallengeStatus.NoScrapbooksOnline, "")]
    [InlineData("", false, DailyChallengeStatus.NoScrapbooksOffline, "")]
    [InlineData("1: 2 9", true, DailyChallengeStatus.NoCurrentHasUpcoming, "")]
    // The first one ended before the player could see any.
    [InlineData("1: -30 -12, 2: -12 -3, 3: 2 9", true, DailyChallengeStatus.NoCurrentHasPast, "2")]
    [InlineData("3: 2 9, 1: -4 5, 2: -12 -3", true, DailyChallengeStatus.HasCurrentScrapbook, "2 1")]
    // It begins, or ends, in this moment.
    [InlineData("1: 0 5, 2: -5 0", true, DailyChallengeStatus.NoCurrentHasPast, "2 1")]
    public void Scrapbooks_are_shown_from_their_first_day_on(string scrapbooks, bool isOnline, DailyChallengeStatus expected, string visible)
    {
        // The unlocking time is the border for the past: a scrapbook that ended 12 days ago is
        // hidden, one that ended 3 days ago is listed.
        model.UnlockingTime = clock.CurrentDateTime.AddDays(-10);
        Add(scrapbooks);
        host.Web.Connection = isOnline ? Connection.LocalNetwork : Connection.None;
        // Both ends of the time are open: a scrapbook that starts or ends exactly now is not the
        // current one, though it is already, or still, listed.
        Assert.Equal(expected, model.UpdateCurrentScrapbook());
        // The ids come in the order of time, whatever the order in which they were added: "3: 2 9,
        // 1: -4 5, 2: -12 -3" gives "2 1", as 3 has not begun.
        Assert.Equal(visible, string.Join(' ', model.GetPastAndCurrentScrapbookIds()));
    }

    [Fact]
    public void Nothing_is_shown_before_the_daily_challenge_is_unlocked()
    {
        Add("1: -4 5");
        // The scrapbook runs already, but before the unlocking the status is the same as if there
        // were none.
        Assert.Equal(DailyChallengeStatus.NoScrapbooksOnline, model.UpdateCurrentScrapbook());
        Assert.Empty(model.GetPastAndCurrentScrapbookIds());
        // This search does not look at the unlocking time, so it finds the scrapbook that the list
        // above leaves out.
        Assert.Equal(1, model.GetClosestScrapbook(clock.CurrentDateTime)!.Id);

        model.UnlockingTime = clock.CurrentDateTime;
        Assert.Equal((true, clock.CurrentDateTime), (model.IsUnlocked, model.UnlockingTime));
        Assert.Equal(DailyChallengeStatus.HasCurrentScrapbook, model.UpdateCurrentScrapbook());
    }

    [Fact]
    public void A_clock_that_was_ahead_once_closes_nothing()
    {
        Add("1: -4 5");
        var now = clock.CurrentDateTime;
        // Unlocking and playing both get dates thirty days ahead, which must not shut the player
        // out when the clock is right again.
        clock.CurrentDateTime = now.AddDays(30);
        model.UnlockingTime = clock.CurrentDateTime;
        var progress = ScrapbookProgressData.Load(1, clock);
        progress.CompleteLevel();

        clock.CurrentDateTime = now;
        Assert.Equal(DailyChallengeStatus.HasCurrentScrapbook, model.UpdateCurrentScrapbook());
        // An unlocking time in the future is drawn back to now; otherwise the scrapbook would stay
        // hidden for thirty days.
        Assert.Equal(now, model.UnlockingTime);
        // What was played then counts for today, and not for the day that is still to come.
        Assert.Equal(1, progress.GetSegmentsCompletedTodayCount());
        clock.CurrentDateTime = now.AddDays(30);
        Assert.Equal(0, progress.GetSegmentsCompletedTodayCount());
    }

    [Fact]
    public void A_scrapbook_in_which_a_level_is_played_stays_the_current_one()
    {
        model.UnlockingTime = clock.CurrentDateTime;
        // The second begins in the moment in which the first ends, one day from now; two days on,
        // the second is due.
        Add("1: -4 1, 2: 1 5");
        model.UpdateCurrentScrapbook();
        // While the block is held, an update must not change the current scrapbook, or the piece
        // being played would lose its place.
        using (blocks.ScrapbookUpdateBlock.Hold("playing"))
        {
            clock.CurrentDateTime += TimeSpan.FromDays(2);
            model.UpdateCurrentScrapbook();
            Assert.Equal(1, model.CurrentScrapbook!.Id);
        }

        // Letting go of the block does not have to switch by itself; the next update does.
        model.UpdateCurrentScrapbook();
        Assert.Equal(2, model.CurrentScrapbook!.Id);
        model.DisplayedScrapbook = model.GetScrapbook(1);
        // The played scrapbook follows the displayed one, even when that is past.
        Assert.Equal((false, 1), (model.IsCurrentScrapbookDisplayed, model.PlayedScrapbook!.Id));
    }

    /// <summary>
    /// With 1 and 2 begun, the earlier start counts, four days ago, so both stay visible. With
    /// nothing begun the unlocking time is now. Scrapbook 3 is over and has no progress in either
    /// case.
    /// </summary>
    [Theory]
    [InlineData(true, -4)]
    [InlineData(false, 0)]
    public void Players_of_old_versions_keep_the_scrapbook_they_have_begun(bool hasBegun, int unlockedDay)
    {
        Add("3: -30 -12, 1: -4 5, 2: -2 6");
        // The old flag knows no time, so the model has to work one out from the progress.
        PreferencesEx.SetBool("is_daily_challenge_unlocked", true);
        if (hasBegun) foreach (var id in (int[])[1, 2]) ScrapbookProgressData.Load(id, clock).CompleteLevel();

        Assert.True(model.IsUnlocked);
        Assert.Equal(clock.CurrentDateTime.AddDays(unlockedDay), model.UnlockingTime);
        // The flag is gone once it is converted, so the time is not worked out again at a later
        // start.
        Assert.False(host.App.Preferences.Has("is_daily_challenge_unlocked"));
    }

    /// <summary>Each with its id, and its first and last day, counted from now.</summary>
    void Add(string scrapbooks)
    {
        foreach (var text in scrapbooks.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            // Splitting at colon and space and dropping the empty parts turns "1: -4 5" into 1, -4
            // and 5: the id, then the start and the end in days.
            var numbers = text.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries).Select(number => int.Parse(number, CultureInfo.InvariantCulture)).ToList();
            events.DebugAddEvent(new()
            {
                Id = numbers[0],
                StartTime = clock.CurrentDateTime.AddDays(numbers[1]),
                EndTime = clock.CurrentDateTime.AddDays(numbers[2]),
                Levels = [new ProgressionEventLevel<ScrapbookEventLevelConfig> { Config = new() { Segments = [new()] } }],
            });
        }
    }

    sealed class Network(TestHost host) : INetworkStateProvider
    {
        /// <summary>
        /// Read from the host at each call, so a test can cut the connection after the model is
        /// made.
        /// </summary>
        public bool IsConnected => host.Web.Connection != Connection.None;
    }
}
