namespace Tiles.Tests;

/// <summary>Killed at any write, the next start has the whole deal or nothing of it.</summary>
public class KillTests
{
    [Fact]
    public void A_chest()
    {
        using var game = new RunningGame();
        var rewards = game.Get<Rewards>();
        rewards.Model.PendingRewards.Add(new(5, new() { RewardType = "coins", Quantity = 120 }, GameTypeFlow.SagaSequential));
        rewards.Model.SavePendingRewards();
        var coins = Coins(game);

        game.KillAtEachWrite(() =>
        {
            rewards.GiveRewards(5, showRewardsScreen: true, "Map");
            game.Advance(1);
            game.Click("rewards/claim");
            game.Advance(4);
        }, next => (Coins(next), new RewardsModel().PendingRewards.Count), before: (coins, 1), after: (coins + 120, 0));
    }

    [Fact]
    public void A_pack_of_boosters_for_coins()
    {
        using var game = new RunningGame((_, number) => number == 8);
        game.OpenLevel();
        game.Get<IInventory>().Add("coins", 200);
        game.Screens.Push<PopupBoosterShop, PurchaseBoosterIntent>(new() { BoosterType = BoosterConstants.BoosterTransform });
        game.Advance(1);
        var (coins, boosters) = (Coins(game), Boosters(game));

        game.KillAtEachWrite(() =>
        {
            game.Click("Buy");
            game.Advance(3);
        }, next => (Coins(next), Boosters(next)), before: (coins, boosters), after: (coins - 150, boosters + 3));

        static int Boosters(RunningGame game) => game.Get<IInventory>().GetItemCount(BoosterConstants.BoosterTransform);
    }

    static int Coins(RunningGame game) => game.Get<IInventory>().GetItemCount("coins");
}
