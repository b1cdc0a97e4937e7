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
        again.TopScreen.Close();
        again.Advance(6);
        Assert.Empty(again.Get<Rewards>().Model.PendingRewards);
        Assert.Equal(5, again.Get<Records>().MaxLevelNumberRewarded);
    }
}
