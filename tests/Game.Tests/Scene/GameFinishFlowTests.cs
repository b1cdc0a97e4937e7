/*
 * Checks what follows the last match of a game: the win is recorded, its pay is secured and the
 * player is led on. Two tests kill a RunningGame at a chosen moment and look at what the restarted
 * one finds. The others use a GameSession, which plays small boards spelled out in letters and
 * notes events.
 */
namespace Tiles.Tests;

public class GameFinishFlowTests
{
    [Fact]
    public void A_win_is_never_parted_from_its_pay()
    {
        using var game = new RunningGame((_, level) => level == 5);
        game.OpenLevel();
        var coins = game.Get<IInventory>().GetItemCount("coins");
        game.PlayUntilWon();
        while (game.Get<Records>().MaxLevelNumberWon < 5) game.Frame(0.02);

        // Killed in the frame of the win: the coins are there at once, and the map opens the chest.
        using var again = game.Restart(killed: true);
        Assert.Equal(coins + 10, again.Get<IInventory>().GetItemCount("coins"));
        Assert.IsType<RewardsScreen>(again.TopScreen);
        // Closing the screen without a claim must still settle the rewards and empty the pending
        // list.
        again.TopScreen.Close();
        again.Advance(6);
        Assert.Empty(again.Get<Rewards>().Model.PendingRewards);
        Assert.Equal(5, again.Get<Records>().MaxLevelNumberRewarded);
    }

    [Fact]
    public void A_win_counts_before_it_is_celebrated()
    {
        using var game = new RunningGame((levels, level) => levels.GetLevelConfig(level)?.Type == LevelType.Goals);
        var level = game.Get<Records>().MaxMapLevelUnlocked;
        game.OpenLevel();
        game.PlayUntilWon();
        // The game screen is still on top, so the kill comes before any result screen, and the win
        // must already be saved.
        Assert.IsType<GameScreen>(game.TopScreen);
        using var again = game.Restart(killed: true);
        Assert.Equal(level, again.Get<Records>().MaxLevelNumberWon);
    }

    /// <summary>
    /// Only a tutorial opened from the settings goes home after the win; the same level without
    /// that source does not.
    /// </summary>
    [Theory]
    [InlineData(1, "Settings", true)]
    [InlineData(1, null, false)]
    [InlineData(7, null, false)]
    public void A_tutorial_from_the_settings_ends_on_the_map(int level, string? tutorialSource, bool leaves)
    {
        using var session = new GameSession();
        session.Play("AAA", level, tutorialSource: tutorialSource);
        session.Tap("AAA");
        session.Advance(10);
        Assert.Equal(leaves, session.Events.Contains("home"));
    }

    [Fact]
    public void An_event_that_fails_leaves_the_way_free()
    {
        // The event says that it applies and then fails. The Next button must still lead from
        // level 7 to 8.
        var timedEvent = Fake.Of<IResultScreenEvent>(true, Task.FromException(new InvalidOperationException("It broke.")));
        using var session = new GameSession(scene => scene.Replace(Fake.Of<IResultScreenEvents>(timedEvent)), expectsExceptions: true);
        session.Play("AAA", levelNumber: 7);
        session.Tap("AAA");
        session.Advance(6);
        session.Click("Next");
        Assert.Equal(8, session.Model.LevelNumber);
    }
}
