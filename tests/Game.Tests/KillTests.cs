/*
 * Checks that a payment outlives a kill whole or not at all. A test brings a RunningGame to the
 * moment before the payment and reads the balance, so that the amounts are relative to it. It then
 * hands KillAtEachWrite the action, a function that reads the state out of a game, and the states
 * expected before and after. Where more than coins changes, the state is a tuple, so a
 * half-written mix matches neither value. The purchases of a shuffle and a revive share
 * WithCoinsOnly, and the last test restarts the game by hand instead.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>Killed at any write, the next start has the whole deal or nothing of it.</summary>
public class KillTests
{
    [Fact]
    public void A_chest()
    {
        using var game = new RunningGame();
        var rewards = game.Get<Rewards>();
        // The chest must be saved here, before the run, because the state is counted by a new
        // RewardsModel and not by the one in the game. Without that the 1 pending chest expected
        // at first would be missing.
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

    /// <summary>With its coins, and the chests that wait for the player on the map.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_won_level(bool endsChapter)
    {
        using var game = new RunningGame((levels, number) => number == (endsChapter ? levels.ChaptersConfig!.GetChapter(1)!.LevelNumberFinish : 5));
        var (level, coins) = (game.Get<Records>().MaxMapLevelUnlocked, Coins(game));
        game.OpenLevel();
        // At level 5 the state goes from (4, coins, 0) to (5, coins + 10, 1): the win, its 10
        // coins and the chest belong together. The end of a chapter must give the same
        // differences.
        game.KillAtEachWrite(() =>
        {
            game.Get<IGameModel>().Game!.ForceWinGame();
            game.Advance(4);
        }, next => (next.Get<Records>().MaxLevelNumberWon, Coins(next), new RewardsModel().PendingRewards.Count), before: (level - 1, coins, 0), after: (level, coins + 10, 1));
    }

    /// <summary>And all that it pays, however much of the show the player has seen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_piece_that_completes_a_picture(bool isShown)
    {
        using var game = ScrapbookGame.Start();
        game.Get<DailyChallenge>().PlayGame();
        game.Advance(6);
        var coins = Coins(game);
        game.KillAtEachWrite(() =>
        {
            game.Get<IGameModel>().Game!.ForceWinGame();
            game.Advance(4);
            // Stopping here leaves the prize unclaimed, yet the same 5 coins are expected, so the
            // payment must not hang on the claim.
            if (!isShown) return;
            for (var i = 0; i < 20 && game.TopScreen is not RewardsScreen; i++) game.Advance(1);
            game.Click("rewards/claim");
            game.Advance(4);
        }, Look, before: (0, coins), after: (1, coins + 5));

        static (int Pieces, int Coins) Look(RunningGame next)
        {
            // This comes before the reading because it hands out what is still owed; the coins
            // read next include it.
            next.Get<DailyChallengeRewards>().GiveExpiredRewards(null);
            return (next.Get<IDailyChallengeModel>().GetScrapbook(ScrapbookGame.Current)!.CurrentSegmentIndex, Coins(next));
        }
    }

    [Fact]
    public void A_gift()
    {
        var push = new TestPush();
        using var game = RunningGame.With(_ => Halvark.SDK.PushNotifications = push, 5);
        var coins = Coins(game);
        game.KillAtEachWrite(() =>
        {
            push.Open(new("17", null, new() { ["coins"] = "50" }));
            game.Advance(4);
            // Closing the gift is part of the action, so writes made at that point are tried as
            // well.
            game.Get<DailyGiftFrontNavigation>().Stack[^1].Close();
            game.Advance(1);
        }, Coins, before: coins, after: coins + 50);
    }

    [Fact]
    public void A_pack_of_boosters_for_coins()
    {
        using var game = new RunningGame((_, number) => number == 8);
        game.OpenLevel();
        // The pack costs 150, so the 200 added here cover it whatever the balance was.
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

    [Fact]
    public void A_power_up_for_coins()
    {
        using var game = WithCoinsOnly();
        var coins = Coins(game);
        game.KillAtEachWrite(() =>
        {
            game.Click(ShuffleButton(game));
            game.Advance(3);
        }, Coins, before: coins, after: coins - 60);
    }

    [Fact]
    public void A_revive_for_coins()
    {
        using var game = WithCoinsOnly();
        game.Get<IGameModel>().Game!.ForceLoseGame();
        game.Advance(4);
        var coins = Coins(game);
        game.KillAtEachWrite(() =>
        {
            game.Click("Revive");
            game.Advance(4);
        }, Coins, before: coins, after: coins - 60);
    }

    [Theory]
    [InlineData("shuffle", true)]
    [InlineData("shuffle", false)]
    [InlineData("revive", true)]
    [InlineData("revive", false)]
    public void Coins_that_had_not_arrived_when_the_program_ended_are_there_again(string item, bool isKilled)
    {
        using var game = WithCoinsOnly();
        if (item == "revive") game.Get<IGameModel>().Game!.ForceLoseGame();
        game.Advance(4);
        var coins = Coins(game);
        game.Click(item == "revive" ? game.TopScreen.Object.Below<HalvarkButton>().Single(button => button.Object.Name == "Revive").Object : ShuffleButton(game));
        // So short a wait stops between the payment and the delivery: the 60 coins have left the
        // inventory, but the next start must still find them.
        game.Advance(0.2);
        Assert.Equal(coins - 60, Coins(game));

        using var next = game.Restart(isKilled);
        Assert.Equal(coins, Coins(next));
        // The second start shows that the coins are given back once and not again at each start.
        using var last = next.Restart();
        Assert.Equal(coins, Coins(last));
    }

    /// <summary>In a level, without a shuffle.</summary>
    static RunningGame WithCoinsOnly()
    {
        var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        var inventory = game.Get<IInventory>();
        // With no shuffle left, a tap on its button has to be paid with coins.
        inventory.Remove(PowerUpConstants.PowerUpShuffle, inventory.GetItemCount(PowerUpConstants.PowerUpShuffle));
        inventory.Add("coins", 1000);
        return game;
    }

    static SceneObject ShuffleButton(RunningGame game) =>
        game.FindAll<PowerUpButton>().Single(button => button.PowerUpType == PowerUpConstants.PowerUpShuffle).Object;

    static int Coins(RunningGame game) => game.Get<IInventory>().GetItemCount("coins");
}
