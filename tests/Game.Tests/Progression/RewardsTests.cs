/*
 * Follows rewards from the moment a level earns them until they are in the inventory.
 * EnqueueRewards puts them on a saved list of pending rewards, and GiveRewards pays those of one
 * level, with or without a screen on which the player claims them. A new RewardsModel reads the
 * saved list, so the tests use one to see what would survive a restart. The main rule is that a
 * reward is paid exactly once, even if the game is killed, another caller steps in or the player
 * taps ahead.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public class RewardsTests
{
    /// <summary>
    /// Level 3 pays by itself; level 5 pays by itself and ends the first chapter, so it is listed
    /// twice. The repeated calls for 5 and 3 add nothing, because the highest rewarded level is
    /// already 5.
    /// </summary>
    [Fact]
    public void A_level_earns_its_rewards_and_those_of_its_chapter_once()
    {
        using var host = new TestHost();
        var rewards = Create();
        Assert.Equal([3, 5, 5], rewards.Model.LevelsWithRewards.Select(level => level.LevelNumber));

        foreach (var level in (int[])[3, 5, 5, 3]) rewards.EnqueueRewards(level, GameTypeFlow.SagaSequential);

        Assert.Equal(["3 power_up_undo", "5 power_up_undo", "5 chest"], new RewardsModel().PendingRewards.Select(it => $"{it.Level} {it.Reward.RewardType}"));
        Assert.Equal(5, new RewardsModel().MaxLevelNumberRewarded);
    }

    /// <summary>
    /// Level 3 has one reward and level 5 has two, of seven items each. The counts are compared at
    /// three moments: after level 3 is paid, while the screen for level 5 is open, and after the
    /// claim.
    /// </summary>
    [Fact]
    public void Rewards_of_one_level_are_shown_together_and_given_when_they_have_been_seen()
    {
        using var game = new RunningGame();
        var (rewards, inventory, records) = (game.Get<Rewards>(), game.Get<IInventory>(), game.Get<Records>());
        var (coins, undos) = (Count("coins"), Count("powerup_undo"));
        foreach (var (level, type) in ((int, string)[])[(3, "power_up_undo"), (5, "power_up_undo"), (5, "coins")])
            rewards.Model.PendingRewards.Add(new(level, new() { RewardType = type, Quantity = 7 }, GameTypeFlow.SagaSequential));

        // Those of the level before stand in front.
        rewards.GiveRewards(5, showRewardsScreen: true, "Map");
        rewards.GiveRewards(3, showRewardsScreen: false, "Map");
        game.Advance(1);
        // The first call for level 5 has paid nothing and opened nothing; only the seven undos of
        // level 3 have arrived, and two entries still wait.
        Assert.Equal((coins, undos + 7, 3, 2), (Count("coins"), Count("powerup_undo"), records.MaxLevelNumberRewarded, rewards.Model.PendingRewards.Count));

        rewards.GiveRewards(5, showRewardsScreen: true, "Map");
        game.Advance(3);
        // With the screen open nothing has been paid, and both entries are still saved, so a game
        // that ends now does not lose them.
        Assert.Equal((coins, undos + 7, 2), (Count("coins"), Count("powerup_undo"), new RewardsModel().PendingRewards.Count));

        game.Click("rewards/claim");
        game.Advance(4);
        Assert.Equal((coins + 7, undos + 14, 5, 0), (Count("coins"), Count("powerup_undo"), records.MaxLevelNumberRewarded, new RewardsModel().PendingRewards.Count));

        int Count(string id) => inventory.GetItemCount(id);
    }

    /// <summary>
    /// The second call pays 7 + 20 = 27 while the screen is still open. The claim that follows
    /// finds the entries gone and must not pay them again.
    /// </summary>
    [Fact]
    public void What_somebody_else_gives_during_the_show_comes_once()
    {
        using var game = new RunningGame();
        var coins = game.Get<IInventory>().GetItemCount("coins");
        var rewards = game.Get<Rewards>();
        foreach (var count in (int[])[7, 20]) rewards.Model.PendingRewards.Add(new(5, new() { RewardType = "coins", Quantity = count }, GameTypeFlow.SagaSequential));
        rewards.GiveRewards(5, showRewardsScreen: true, "Map");
        game.Advance(3);
        rewards.GiveRewards(5, showRewardsScreen: false, "Map");
        game.Click("rewards/claim");
        game.Advance(4);
        Assert.Equal(coins + 27, game.Get<IInventory>().GetItemCount("coins"));
    }

    /// <summary>
    /// The times fall before, around and after the moment of payment. Either the kill comes first,
    /// and the entry is still saved and paid by the next game, or the payment does, and the entry
    /// is gone. Both ways the total is 120.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.8)]
    [InlineData(1.0)]
    [InlineData(1.1)]
    [InlineData(2)]
    public void Killed_at_any_moment_of_the_show_the_game_pays_once(double secondsAfterClaim)
    {
        using var game = new RunningGame();
        var coins = game.Get<IInventory>().GetItemCount("coins");
        var rewards = game.Get<Rewards>();
        rewards.Model.PendingRewards.Add(new(5, new() { RewardType = "coins", Quantity = 120 }, GameTypeFlow.SagaSequential));
        // The restarted game knows the entry only from what was saved before the kill.
        rewards.Model.SavePendingRewards();
        rewards.GiveRewards(5, showRewardsScreen: true, "Map");
        game.Advance(1);
        game.Click("rewards/claim");
        game.Advance(secondsAfterClaim);

        using var again = game.Restart(killed: true);
        again.Get<Rewards>().GiveRewards(5, showRewardsScreen: false, "Map");
        Assert.Equal(coins + 120, again.Get<IInventory>().GetItemCount("coins"));
    }

    [Fact]
    public void Closed_just_before_the_show_the_game_ends_quietly_and_keeps_them()
    {
        using var game = new RunningGame();
        var rewards = game.Get<Rewards>();
        rewards.Model.PendingRewards.Add(new(5, new() { RewardType = "coins", Quantity = 120 }, GameTypeFlow.SagaSequential));
        rewards.Model.SavePendingRewards();
        // The task is still running when the game closes, so nobody awaits it. Its end must not
        // show up as an exception in the log, and the reward must stay pending.
        rewards.GiveRewards(5, showRewardsScreen: true, "Map").Forget();

        using var again = game.Restart();
        Assert.DoesNotContain(game.Log, line => line.Kind == LogKind.Exception);
        Assert.Single(new RewardsModel().PendingRewards);
    }

    /// <summary>
    /// The taps before and after the claim cut the animations short, so the whole show is over
    /// after 0.4 seconds of game time.
    /// </summary>
    [Fact]
    public void A_tap_ends_the_show()
    {
        using var game = new RunningGame();
        var rewards = game.Get<Rewards>();
        rewards.Model.PendingRewards.Add(new(5, new() { RewardType = "coins", Quantity = 120 }, GameTypeFlow.SagaSequential));
        var giving = rewards.GiveRewards(5, showRewardsScreen: true, "Map");
        game.Advance(0.1);
        game.Click(game.TopScreen.Object);
        game.Click("rewards/claim");
        game.Click(game.TopScreen.Object);
        game.Advance(0.3);

        Assert.True(giving.IsCompletedSuccessfully);
        // A block left behind by the shortened show would keep the player from leaving the map.
        Assert.False(game.Get<Blocks>().NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked);
        game.Advance(1);
        // The bar may still be counting up when the show ends, so it gets a second to reach the
        // real balance.
        Assert.Equal(game.Get<IInventory>().GetItemCount("coins"), game.Find<CoinsBalanceBar>().Count);
    }

    /// <summary>
    /// Of the five entries only the last is whole. The others are one without a reward, a bare
    /// number, a level that is no number, and null; they are dropped one by one rather than with
    /// the list.
    /// </summary>
    [Fact]
    public void One_damaged_entry_costs_no_other()
    {
        using var tolerant = new TestHost(new() { ExpectsExceptions = true });
        tolerant.App.Preferences.Set("tiles_rewards_pending", """[{"level":3},7,{"level":"x"},null,{"level":5,"reward":{"reward_type":"coins","quantity":4}}]""");
        Assert.Equal([5], new RewardsModel().PendingRewards.Select(it => it.Level));
    }

    /// <summary>
    /// The undos arrive twice under the same id and count once: 3, not 6. The bundle comes out as a
    /// single coin, and the five coins from a purchase add nothing here.
    /// </summary>
    [Fact]
    public void The_server_gives_by_hand_what_is_in_play()
    {
        using var game = new RunningGame();
        var owned = game.Get<IInventory>();
        var (coins, undos) = (owned.GetItemCount("coins"), owned.GetItemCount("powerup_undo"));
        var undo = Grant(1, "power_up_undo", 3);
        foreach (var reward in (UserReward[])[undo, undo, Grant(2, "bundle", 1), Grant(3, "coins", 5, source: "purchase")]) SDK.Rewards.AddReward(reward);
        Assert.Equal((coins + 1, undos + 3), (owned.GetItemCount("coins"), owned.GetItemCount("powerup_undo")));

        static UserReward Grant(long id, string type, int quantity, string source = "manual_reward") =>
            new() { Id = id, Source = source, Reward = new() { RewardType = type, Quantity = quantity } };
    }

    /// <summary>Two chapters of five levels; the first one pays, and so does every level by itself.</summary>
    static Rewards Create()
    {
        var config = JSON.Deserialize<TileGameChaptersConfig>("""
            {"chapters":[{"levels_number":5,"rewards":[{"reward_type":"chest","quantity":1,"content":[{"reward_type":"coins","quantity":50}]}]},{"levels_number":5}]}
            """)!;
        // The chapters have to be initialized before the level manager hands them out, as Rewards
        // looks up which level ends a chapter.
        config.Initialize();
        // The levels with rewards are given as 5 before 3 on purpose: the expected order 3, 5, 5
        // shows that Rewards sorts them.
        var levels = Fake.Of<ITileGameChapterLevelManager>(
            config, new LevelConfig { Rewards = [new() { RewardType = "power_up_undo", Quantity = 1 }] }, new LevelWithRewards[] { new(5, false), new(3, false) });
        var economy = new EconomyConfig(
            Fake.Of<IConfigProvider<CoinsConfig>>(new CoinsConfig { Enable = true }), Fake.Of<IConfigProvider<PricesConfig>>(), Fake.Of<IConfigProvider<ShopConfig>>());
        var rewards = new Rewards(new(), levels, new FakeInventory(), new(), new(new(), new()), new(economy));
        rewards.Initialize();
        return rewards;
    }
}
