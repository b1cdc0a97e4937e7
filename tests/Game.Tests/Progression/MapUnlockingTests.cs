/*
 * Plays the saga map in a running game and checks that it catches up with the player's wins. Open
 * stores how far the player has won and what the map last showed, then opens the map; the tests
 * let time pass or click, and AssertAt checks that the map has arrived and blocks nothing. The
 * times depend on the length of the animations, so a slower show can fail a test without being
 * wrong otherwise.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>What the map shows after won levels.</summary>
public class MapUnlockingTests
{
    /// <summary>
    /// Going from 2 to 9 takes seven steps but gets the same five seconds as the three steps from 3
    /// to 6.
    /// </summary>
    [Theory]
    [InlineData(3, 4, 2.5)]
    [InlineData(3, 6, 5)]
    [InlineData(2, 9, 5)]
    public void It_moves_on_to_the_next_level(int shown, int next, double seconds)
    {
        using var game = Open(shown, next);
        game.Advance(seconds);
        AssertAt(game, next);
    }

    /// <summary>Several levels are passed in one of them.</summary>
    [Fact]
    public void Slow_frames_leave_no_level_behind()
    {
        using var game = Open(1, 45);
        // These frames make 20 seconds in all for the 44 steps from 1 to 45.
        for (var i = 0; i < 200; i++) game.Frame(0.1);
        AssertAt(game, 45);
    }

    /// <summary>Those of level 2 were left over when the game ended before they were given.</summary>
    [Fact]
    public void Chests_on_the_way_pay_out()
    {
        using var game = Open(3, 4, rewarded: [2, 3]);
        var undos = game.Get<IInventory>().GetItemCount("powerup_undo");
        foreach (var _ in (int[])[2, 3])
        {
            // The chests open one after the other, so each has to be claimed before the next can
            // be. Each holds one undo, which makes the two expected below.
            game.Advance(3);
            game.Click("rewards/claim");
        }

        game.Advance(5);
        AssertAt(game, 4);
        Assert.Equal(undos + 2, game.Get<IInventory>().GetItemCount("powerup_undo"));
        Assert.Empty(game.Get<Rewards>().Model.PendingRewards);
    }

    [Fact]
    public void A_tap_ends_the_show()
    {
        using var game = Open(2, 9);
        // The show from 2 to 9 is still running at this point; after the tap it has only 0.3
        // seconds to reach its end.
        game.Advance(0.7);
        game.Click(game.Find<NavigationButtons>().Object);
        game.Advance(0.3);
        AssertAt(game, 9);
    }

    [Fact]
    public void A_place_that_is_done_leaves_its_photo_and_opens_the_next_one()
    {
        using var game = Open(10, 11);
        game.Advance(2.5);
        Assert.IsType<ChapterCompletedScreen>(game.TopScreen);
        var rainbow = game.Find<LockedChapterView>();
        // Remembered before the unlocking goes on, to prove below that the rainbow has moved and
        // did not start out at its goal.
        var closed = rainbow.Position.Y;

        game.Advance(12);
        game.Click("tiles_unlocked/collect");
        game.Advance(1);
        AssertAt(game, 11);
        Assert.True(Node(game, 10).HasPhoto);
        // Compared with a tolerance of 1, as the rainbow comes to rest at the height of node 26.
        Assert.Equal(Node(game, 26).Position.Y, rainbow.Position.Y, 1f);
        Assert.True(rainbow.Position.Y > closed);
    }

    [Fact]
    public void New_tiles_are_announced_where_there_are_some()
    {
        using var game = new RunningGame();
        // Where is lazy, so this block runs while Assert.Equal goes through the names. It opens
        // the overlay once per chapter and keeps those chapters for which a popup appears.
        var announcing = game.Get<ITileGameChapterLevelManager>().ChaptersConfig!.Chapters!.Where(chapter =>
        {
            // Passes the last level of the chapter before, which is 0 for a chapter that starts at
            // level 1.
            game.Get<TilesUnlockedOverlayFlow>().ShowTilesUnlockedOverlayFlow(chapter.LevelNumberStart - 1).Forget();
            game.Advance(0.3);
            if (game.TopScreen is not TilesUnlockedOverlayScreen popup) return false;
            popup.Close();
            // Lets the closed popup go away, so that it is not taken for that of the next chapter.
            game.Advance(0.5);
            return true;
        });
        Assert.Equal(["Mountains", "Old Town"], announcing.Select(chapter => chapter.Name));
    }

    [Fact]
    public void The_photo_goes_to_the_journal_once_there_is_one()
    {
        using var game = Open(10, 11, hasJournal: true);
        Assert.Empty(game.Find<JournalButton>().Object.Below<HalvarkButton>());

        game.Advance(14);
        game.Click("tiles_unlocked/collect");
        game.Advance(1);
        AssertAt(game, 11);
        // With the journal enabled the photo no longer stays at the node of level 10; the button
        // that appears in its place of entry shows where it went.
        Assert.False(Node(game, 10).HasPhoto);
        Assert.Single(game.Find<JournalButton>().Object.Below<HalvarkButton>());
    }

    /// <summary>
    /// Level 150 is the last one, so 151 has no node to arrive at and AssertAt cannot be used. One
    /// row starts at the end, the other has levels left to pass on the way.
    /// </summary>
    [Theory]
    [InlineData(150)]
    [InlineData(146)]
    public void After_the_last_level_nothing_stays_blocked(int shown)
    {
        using var game = Open(shown, 151);
        game.Advance(8);
        Assert.False(game.Get<MapLevelUnlockers>().IsBlockingPlaying);
        Assert.True(Node(game, 150).HasPhoto);
        game.OpenLevel();
        Assert.IsType<SagaMapCompleteScreen>(game.TopScreen);
    }

    [Fact]
    public void A_step_that_fails_blocks_nothing()
    {
        using var game = Open(3, 4);
        // Lets the game's own unlocking finish first, so that it does not mix with the second
        // MapLevelUnlockers created below.
        game.Advance(4);
        // Now four levels are won while the map has shown up to 4, so the step to 5 is due and the
        // failing unlocker gets called.
        game.Get<Records>().MaxLevelNumberWon = 4;
        var unlockers = new MapLevelUnlockers(game.Get<MapPresenter>(), game.Get<Records>(), game.Get<Rewards>(), new(), [new FailingUnlocker()]);
        var flow = unlockers.DisplayFlow();
        game.Advance(1);
        // The error has to come out through the task, and the block has to be lifted all the same.
        Assert.True(flow.IsFaulted);
        Assert.False(unlockers.IsBlockingPlaying);
        game.OpenLevel();
        Assert.IsType<GameScreen>(game.TopScreen);
    }

    [Fact]
    public void A_rainbow_that_is_switched_off_while_it_opens_blocks_nothing()
    {
        using var game = Open(3, 4);
        game.Advance(4);
        var rainbow = game.Find<LockedChapterView>();
        // Starts the animation directly, without a won chapter, so that it can be interrupted
        // halfway.
        rainbow.PlayChapterUnlockAnimation(default);
        game.Advance(0.2);
        Assert.True(rainbow.IsBlockingPlayer);
        Assert.False(rainbow.DisplayFlow().IsCompleted);

        // No time passes after this line: the block and the waiting task have to end with the
        // switching off itself, not with a later frame.
        rainbow.Object.Active = false;
        Assert.False(rainbow.IsBlockingPlayer);
        Assert.True(rainbow.DisplayFlow().IsCompleted);
    }

    /// <summary>The map of a player who has won levels that it has not shown yet.</summary>
    static RunningGame Open(int shown, int next, bool hasJournal = false, params int[] rewarded)
    {
        var game = new RunningGame((_, level) => level == 1);
        TileGameConfig.PolaroidsJournalConfig = new() { Enabled = hasJournal };
        var rewards = game.Get<RewardsModel>();
        foreach (var level in rewarded)
        {
            // A chest needs both entries: the level marked as having a reward and the reward still
            // to be given.
            rewards.LevelsWithRewards.Add(new(level, IsChapterReward: false));
            rewards.PendingRewards.Add(new(level, new() { RewardType = RewardTypes.PowerUpUndo, Quantity = 1 }, GameTypeFlow.SagaSequential));
        }

        (game.Get<Records>().MaxLevelNumberWon, game.Get<Records>().LastLevelUnlockShown) = (next - 1, shown);
        // The records have to be set before the map opens. Open(3, 4) stores 3 won levels and 3 as
        // the last one shown, which leaves the step to 4.
        game.Get<NavigationHelper>().ShowMap("Test", -1).Forget();
        // This second already belongs to the show, so the times in the tests count from one second
        // after the map was opened.
        game.Advance(1);
        return game;
    }

    /// <summary>
    /// Expects the home screen on top, nothing blocking, each earlier node in its default state,
    /// and the given level current and ready to be clicked.
    /// </summary>
    static void AssertAt(RunningGame game, int level)
    {
        Assert.IsType<HomeScreen>(game.TopScreen);
        Assert.False(game.Get<MapLevelUnlockers>().IsBlockingPlaying);
        Assert.False(game.Find<LockedChapterView>().IsBlockingPlayer);
        Assert.Equal(level, game.Get<Records>().LastLevelUnlockShown);
        Assert.All(Enumerable.Range(1, level - 1), won => Assert.Equal(LevelNodeStates.Default, Node(game, won).State));
        Assert.Equal(LevelNodeStates.Current, Node(game, level).State);
        Assert.True(game.FindAll<LevelNode>().Single(node => node.Level == level).Token.Button.Interactable);
    }

    static LevelNodeModel Node(RunningGame game, int level) => game.Get<MapPresenter>().GetLevelNodeModel(level)!;

    sealed class FailingUnlocker : IMapLevelUnlocker
    {
        public MapLevelUnlockType Type => MapLevelUnlockType.OneAtATime;

        /// <summary>
        /// Throws during the call itself and returns no failed task, so the caller has to cope with
        /// an error before there is anything to await.
        /// </summary>
        public Task UnlockLevels(int startLevel, int finishLevel) => throw new InvalidOperationException("Expected by the test.");
    }
}
