/*
 * Tests the rewards that wait to be shown and their agreement with the saved progress of a
 * scrapbook. Load makes a new rewards object over the same inventory and the same stored
 * preferences, and so stands for another start of the program. Pieces are counted from zero, and
 * the reward of the last completed piece is the current one.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public sealed class DailyChallengeRewardsTests : IDisposable
{
    readonly TestHost host = new();
    readonly FakeInventory inventory = new();

    public DailyChallengeRewardsTests() => host.Frame(0);

    public void Dispose() => host.Dispose();

    [Fact]
    public void What_is_left_from_earlier_pieces_is_given_without_a_show()
    {
        var scrapbook = TestScrapbook.Of(new ScrapbookEventLevelConfig { Segments = [.. Enumerable.Range(0, 8).Select(_ => new LevelConfig())] });
        // Six completed pieces make index 5 the last one.
        scrapbook.ProgressStateData.OverrideCompletionDates(Enumerable.Repeat(default(DateTime), 6));
        var rewards = Load();
        rewards.EnqueueRewards(TestScrapbook.Id, 2, Undo(3), "", isForSingleSegment: true);
        rewards.EnqueueRewards(TestScrapbook.Id, 5, Undo(10), "", isForSingleSegment: true);
        // The two rewards of an unknown scrapbook count as left over; the second is empty and must
        // do no harm.
        rewards.EnqueueRewards(99, 5, Undo(4), "", isForSingleSegment: false);
        rewards.EnqueueRewards(99, 6, [], "", isForSingleSegment: false);

        rewards.GiveExpiredRewards(scrapbook);
        // Three from the earlier piece and four from the other scrapbook. The ten of piece 5 are
        // current and wait for their show.
        Assert.Equal(7, inventory[InventoryItemIds.PowerUpUndo]);
        Assert.True(Load().HasCurrentRewards(scrapbook));

        // Without a scrapbook nothing is current, so the remaining ten are given as well: 7 + 10 =
        // 17. A new start finds nothing left to give twice.
        rewards.GiveExpiredRewards(null);
        Assert.Equal((17, false, false), (inventory[InventoryItemIds.PowerUpUndo], rewards.HasPendingRewards, Load().HasPendingRewards));
    }

    /// <summary>Otherwise a picture whose last piece is there would never pay.</summary>
    [Fact]
    public void A_piece_is_saved_after_its_reward()
    {
        var scrapbook = TestScrapbook.Of(new ScrapbookEventLevelConfig { Segments = [new()] });
        // A folder in the place of the new file stands for a disk that takes nothing.
        var inTheWay = Directory.CreateDirectory(Path.Combine(host.App.Files.DataFolder, "..", "preferences.json.new"));
        scrapbook.SetCurrentLevelCompleted();
        // The piece is completed first and its reward queued second, in one frame; the order on
        // the disk is still the other way round.
        Load().EnqueueRewards(TestScrapbook.Id, 0, Undo(3), "", isForSingleSegment: true);
        host.Frame(0);
        // As the reward could not be saved, the piece is not saved either.
        Assert.False(File.Exists(SimpleStorage.Instance.FilePathForKey("scrapbook_progress_state_7")));

        inTheWay.Delete();
        // Long enough for saving to be tried again now that the way is clear.
        host.Advance(21);
        Assert.True(File.Exists(SimpleStorage.Instance.FilePathForKey("scrapbook_progress_state_7")));
        Assert.Single(SimpleStorage.Instance.Load<ScrapbookProgressData>("scrapbook_progress_state_7")!.CompletedSegmentDates);

        // The program ended between the two: the piece will be won again, and pay then.
        scrapbook.ProgressStateData.OverrideCompletionDates([]);
        // A reward whose piece is not completed does not count after loading, or it would be paid
        // twice.
        Assert.False(Load().HasPendingRewards);
    }

    [Fact]
    public void Earlier_versions_counted_the_pieces_from_one()
    {
        // Segment 3 counted from one is index 2, the last of the three completed pieces. The entry
        // with an unreadable id and the null must be passed over without losing the good one.
        const string stored = """[{"scrapbook_id": 7, "segment": 3, "reward": {"reward_type": "power_up_undo", "quantity": 2}}, {"scrapbook_id": "?"}, null]""";
        host.App.Preferences.Set("pending_daily_challenge_rewards", stored);
        var scrapbook = TestScrapbook.Of(new ScrapbookEventLevelConfig { Segments = [new(), new(), new(), new()] });
        scrapbook.ProgressStateData.OverrideCompletionDates(Enumerable.Repeat(default(DateTime), 3));
        // Two starts, because a shift that was saved under the old name would be applied again and
        // move the piece to index 1.
        foreach (var start in new[] { 1, 2 }) Assert.True(Load().HasCurrentRewards(scrapbook), $"at start {start}");
        Assert.Equal(stored, host.App.Preferences.Get("pending_daily_challenge_rewards", ""));
    }

    static List<Reward> Undo(int count) => [new() { RewardType = RewardTypes.PowerUpUndo, Quantity = count }];

    DailyChallengeRewards Load() => new(
        inventory, new(), null!, new(new(Fake.Of<IConfigProvider<CoinsConfig>>(new CoinsConfig()), null!, null!)));
}
