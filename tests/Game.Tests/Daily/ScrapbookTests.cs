/*
 * Checks the scrapbook of the daily challenge: the state of its current piece, how progress is
 * stored and read back, and how pieces and pictures are counted. Each case has its own host and a
 * clock that stands still, and takes scrapbooks from TestScrapbook.Of. These share one id and so
 * one stored progress, which lets a later scrapbook check what an earlier one has saved.
 */
using Engine;
using Halvark;
using static Tiles.DailyChallengeSegmentState;

namespace Tiles.Tests;

public sealed class ScrapbookTests : IDisposable
{
    static readonly DateTime Noon = new(2026, 3, 2, 12, 0, 0, DateTimeKind.Local);

    readonly TestScrapbook.FixedClock clock = new(Noon);
    /// <summary>
    /// Not readonly, because the restart test puts the restarted host here for Dispose to end.
    /// </summary>
    TestHost host = new(new() { ExpectsExceptions = true });

    public ScrapbookTests()
    {
        host.Frame(0);
        TileGameConfig.DailyChallengeConfig = new() { SegmentsCountFree = 1, SegmentsCountRewarded = 1 };
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_day_has_a_free_piece_and_one_for_an_advert()
    {
        var scrapbook = TestScrapbook.Of(clock, Picture(3), Picture(1));
        Assert.Equal(Playable, scrapbook.GetCurrentSegmentState());
        scrapbook.SetCurrentLevelCompleted();
        Assert.Equal(Unlockable, scrapbook.GetCurrentSegmentState());
        scrapbook.ProgressStateData.UnlockLevel();
        Assert.Equal(Playable, scrapbook.GetCurrentSegmentState());

        // What was opened and not played has closed again at midnight.
        clock.CurrentDateTime = Noon.Date.AddDays(1);
        // This is the new day's free piece. Had yesterday's unlock still counted, the state would
        // now be Playable.
        scrapbook.SetCurrentLevelCompleted();
        Assert.Equal(Unlockable, scrapbook.GetCurrentSegmentState());
        scrapbook.ProgressStateData.UnlockLevel();
        scrapbook.SetCurrentLevelCompleted();
        Assert.Equal(LockedWithTimer, scrapbook.GetCurrentSegmentState());

        // The scrapbook ends with this day, and there is no next piece.
        clock.CurrentDateTime = Noon.AddDays(4);
        // Three of four pieces are won, two of them today, so the allowance is used up. The event
        // ends 4.5 days after Noon, at the coming midnight, which makes the state Locked instead
        // of LockedWithTimer.
        scrapbook.ProgressStateData.OverrideCompletionDates([Noon, clock.CurrentDateTime, clock.CurrentDateTime]);
        Assert.Equal(Locked, scrapbook.GetCurrentSegmentState());
        scrapbook.SetCurrentLevelCompleted();
        Assert.Equal(Completed, scrapbook.GetCurrentSegmentState());
        Assert.Equal((4, 1f), (scrapbook.GetPictureModels().Sum(picture => picture.Segments.Length), scrapbook.Progress));
    }

    [Fact]
    public void Two_who_hold_the_same_scrapbook_lose_nothing()
    {
        // Both are built before either changes anything, so each must add to the shared progress
        // instead of overwriting it with what it knew at the start.
        var (shown, current) = (TestScrapbook.Of(clock, Picture(3)), TestScrapbook.Of(clock, Picture(3)));
        current.ProgressStateData.UnlockLevel();
        current.ProgressStateData.ScoreAttempt();
        shown.SetCurrentLevelCompleted();
        shown.LastFocusedPictureIndex = 2;
        current.LastFocusedPictureIndex = 1;
        shown.LastFocusedPictureIndex = 2;
        host.Frame(0);

        host = host.Restart(killed: true);
        host.Frame(0);
        var progress = TestScrapbook.Of(clock, Picture(3)).ProgressStateData;
        Assert.Equal([clock.CurrentDateTime], progress.CompletedSegmentDates);
        Assert.Equal((1, 1), (progress.UnlockedSegmentDates.Count, progress.GetTodayAttemptCount()));
    }

    /// <summary>
    /// A null list counts as empty, and an unreadable date is dropped while its neighbour stays.
    /// The row without text writes no state file, so progress comes from completed_segment_dates_7,
    /// whose one date in January gives 1 completed and 0 today.
    /// </summary>
    [Theory]
    [InlineData("""{"completed_segment_dates": ["2026-03-01T10:00:00", "2026-03-02T10:00:00"], "unlocked_segment_dates": null, "id": 7}""", 2, 1)]
    [InlineData("""{"completed_segment_dates": ["yesterday", "2026-03-02T10:00:00"]}""", 1, 1)]
    [InlineData("", 1, 0)]
    public void Progress_is_read_as_far_as_it_can_be(string stored, int completed, int today)
    {
        SimpleStorage.Instance.Save("completed_segment_dates_7", new[] { new DateTime(2026, 1, 1) });
        if (stored != "") App.Current.Files.Write(SimpleStorage.Instance.FilePathForKey("scrapbook_progress_state_7"), $$"""{"value": {{stored}}}""");
        var progress = TestScrapbook.Of(clock, Picture(3)).ProgressStateData;
        Assert.Equal((completed, today, 0), (progress.CompletedSegmentDates.Count, progress.GetSegmentsCompletedTodayCount(), progress.UnlockedSegmentDates.Count));
        progress.CompleteLevel();
        host.Frame(0);
        Assert.Equal(completed + 1, SimpleStorage.Instance.Load<ScrapbookProgressData>("scrapbook_progress_state_7")!.CompletedSegmentDates.Count);
    }

    /// <summary>
    /// With pictures of three and two pieces, 3 and 4 are the pieces of picture 1. A number past
    /// the end, such as 7, gives the last piece, (1, 1).
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 1, 0)]
    [InlineData(4, 1, 1)]
    [InlineData(7, 1, 1)]
    public void Pieces_are_counted_through_the_whole_book(int segment, int picture, int indexInPicture) =>
        Assert.Equal((picture, indexInPicture), TestScrapbook.Of(clock, Picture(3), Picture(2)).GetSegmentInfo(segment));

    [Fact]
    public void Pictures_tell_what_they_pay()
    {
        Reward[] gift = [new() { RewardType = RewardTypes.Coins, Quantity = 5 }];
        var scrapbook = TestScrapbook.Of(
            clock,
            Picture(2),
            new() { Segments = [new() { Rewards = gift }, new() { Rewards = gift }] },
            new() { Segments = [new() { Rewards = gift }, new()] });
        scrapbook.Pictures[0]!.Rewards = [.. gift];
        scrapbook.SetCurrentLevelCompleted();
        scrapbook.SetCurrentLevelCompleted();
        // A picture pays if it has rewards of its own or if all its pieces pay; the counter shows
        // only in the second case. One paying piece of two, as in the third picture, is not enough
        // for either.
        Assert.Equal(
            [(true, false, true, 2), (true, true, false, 0), (false, false, false, 0)],
            scrapbook.GetPictureModels().Select(model => (model.HasRewards, model.ShouldShowCounter, model.IsCompleted, model.CompletedSegments)));
    }

    [Fact]
    public void A_book_without_all_its_levels_can_be_looked_at()
    {
        // The first picture has no pieces and the last is null. Numbering passes over the empty
        // one, so piece 0 is (1, 0), while all three still get a model.
        var scrapbook = TestScrapbook.Of(clock, new(), Picture(1), null!);
        Assert.False(scrapbook.HasLevelsData());
        Assert.Equal(3, scrapbook.GetPictureModels().Count);
        Assert.Equal((1, 0), scrapbook.GetSegmentInfo(0));
        Assert.False(TestScrapbook.Of(clock).HasLevelsData());
    }

    static ScrapbookEventLevelConfig Picture(int segments) => new() { Segments = [.. Enumerable.Range(0, segments).Select(_ => new LevelConfig())] };
}
