/*
 * Checks the coins paid for won levels, from the rule that sets the amount to their arrival in the
 * inventory. A payment has two steps: CoinsForWinsHandler.Earn works out the reward and keeps it
 * in the preferences as pending, then DisplayFlow shows it and lets the player multiply it by
 * watching an advert. The first test looks at Earn alone with fakes around it, the others run the
 * game. Those that kill or close the game rely on the pending entry, from which the next start
 * pays.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

public class CoinsForWinsTests
{
    /// <summary>
    /// The preference under which a reward waits between being earned and being paid.
    /// </summary>
    const string Pending = "pending_coins_for_wins_rewards";

    /// <summary>
    /// The schema holds traps on purpose: an entry that is null, one whose reward is not coins, one
    /// of 0 coins, and a last one without "to", which is open upwards.
    /// </summary>
    const string Settings = """
        {"coins_for_wins":{"enabled":true,"schema":[
            null, {"from":1,"to":2,"reward":[{"reward_type":"coins","quantity":10}]},
            {"from":3,"to":3,"reward":[{"reward_type":"remove_ads","quantity":50}]},
            {"from":4,"to":4,"reward":[{"reward_type":"coins","quantity":0}]},
            {"from":5,"reward":[{"reward_type":"coins","quantity":12}]}],
          "schema_random":{"reward":{"reward_type":"coins","quantity":3}}}}
        """;

    /// <summary>
    /// Chapter 3 gets the 10 coins of chapters 1 and 2, not the 50 of its own entry. The 0 of
    /// chapter 4 is a valid amount and stays 0. Chapter 9 falls into the open range from 5 and gets
    /// 12.
    /// </summary>
    [Theory]
    [InlineData(2, 10)]
    // Nothing but coins is paid.
    [InlineData(3, 10)]
    [InlineData(4, 0)]
    [InlineData(9, 12)]
    [InlineData(9, 0, false, true)]
    // Random levels pay by their own rule, won before or not.
    [InlineData(4, 3, true)]
    [InlineData(9, 3, true, true)]
    [InlineData(9, 0, false, false, GameCompletionResult.LossRevivable)]
    public void A_win_pays_what_its_chapter_says(
        int chapter, int coins, bool isRandomMode = false, bool wasWonBefore = false, GameCompletionResult result = GameCompletionResult.Victory)
    {
        using var host = new TestHost();
        // The instance is dropped and the handler is not given it. The settings reach the handler
        // through the static state that the constructor leaves behind.
        _ = new TileGameConfig(new FakeRemoteConfig(Settings));
        var navigations = new NavigationContainer(new(), new());
        navigations.SetSceneNavigation(Fake.Of<INavigation>(new CoinsForWinsScreen()));
        var economy = new EconomyConfig(
            Fake.Of<IConfigProvider<CoinsConfig>>(new CoinsConfig { Enable = true }), Fake.Of<IConfigProvider<PricesConfig>>(), Fake.Of<IConfigProvider<ShopConfig>>());
        var handler = new CoinsForWinsHandler(Fake.Of<IGameModel>(), navigations, new FakeInventory(), economy);

        handler.Earn(result, isRandomMode, wasWonBefore, chapter);

        // A missing entry reads as 0, so "nothing stored" and "a reward of 0 coins" are the same
        // to this test.
        Assert.Equal(coins, PreferencesEx.GetObject<Reward>(Pending)?.Quantity ?? 0);
    }

    /// <summary>
    /// The win pays 20, and the multiplier of 3 makes it 60. "Wait" presses nothing, so there the
    /// screen has to end by itself and pay the plain 20.
    /// </summary>
    [Theory]
    [InlineData("Continue", null, 20)]
    // The countdown stands still during the video.
    [InlineData("Multiply", "timer", 60)]
    [InlineData("Multiply", null, 60)]
    [InlineData("Wait", "timer", 20)]
    public void The_player_may_watch_an_advert_for_more(string choice, string? overlay, int coins)
    {
        using var game = new RunningGame();
        var inventory = game.Get<IInventory>();
        var before = inventory.GetItemCount("coins");
        // The second win shows that the first left nothing behind that would block or repeat a
        // payment: with 60 coins a win the total rises by 60, then by 120.
        for (var win = 1; win <= 2; win++)
        {
            var paying = Win(game, overlay);
            if (choice == "Continue") game.Click("coins_for_wins/continue");
            if (choice == "Multiply")
            {
                game.Click("Multiply");
                game.CloseAd();
            }

            game.Advance(12);

            Assert.True(paying.IsCompletedSuccessfully);
            Assert.Equal(before + win * coins, inventory.GetItemCount("coins"));
            Assert.True(((NavigationScreen)game.Screens).InputEnabled);
        }
    }

    /// <summary>
    /// The seconds count from the end of the advert, or from the open screen if none is watched.
    /// They put the kill at different points of the show, and the sum must not depend on which.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 20)]
    [InlineData(true, 0.6, 60)]
    [InlineData(true, 3.4, 60)]
    [InlineData(true, 4.1, 60)]
    [InlineData(true, 6, 60)]
    public void Killed_at_any_moment_the_game_pays_once(bool watchesAdvert, double seconds, int coins)
    {
        using var game = new RunningGame();
        var before = game.Get<IInventory>().GetItemCount("coins");
        Win(game, null);
        if (watchesAdvert)
        {
            game.Click("Multiply");
            game.CloseAd();
        }

        game.Advance(seconds);
        using var again = game.Restart(killed: true);
        // An exact sum catches both faults, coins lost with the kill and coins paid again at the
        // start.
        Assert.Equal(before + coins, again.Get<IInventory>().GetItemCount("coins"));
    }

    [Fact]
    public void Closed_right_after_a_win_the_game_ends_quietly_and_pays_at_the_next_start()
    {
        using var game = new RunningGame((_, level) => level == 7);
        var before = game.Get<IInventory>().GetItemCount("coins");
        game.OpenLevel();
        game.Get<IGameModel>().Game!.ForceWinGame();

        // This is an orderly end, without a kill, and no frame passes after the win. What was
        // begun by the win is thus cut off while the game shuts down.
        using var again = game.Restart();
        Assert.DoesNotContain(game.Log, line => line.Kind == LogKind.Exception);
        Assert.Equal(before + 10, again.Get<IInventory>().GetItemCount("coins"));
    }

    [Fact]
    public void An_error_that_comes_over_the_coins_keeps_nobody_there()
    {
        using var game = new RunningGame();
        var paying = Win(game, null);
        game.Click("coins_for_wins/continue");
        game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent { ErrorScreenName = ShopErrorPopupIntent.ConnectionFailed });
        game.Advance(12);
        // The coins have had time to finish, and must not have closed the popup in place of their
        // own screen.
        Assert.IsType<ShopErrorPopup>(game.TopScreen);

        game.Press(Key.Escape);
        game.Advance(2);
        Assert.True(paying.IsCompletedSuccessfully);
    }

    static Task Win(RunningGame game, string? overlay)
    {
        // A test may call this twice in one game, and the level may still be open then.
        if (game.TopScreen is not GameScreen) game.OpenLevel();
        game.WaitForAds();
        TileGameConfig.CoinsForWinsConfig = new()
        {
            Enable = true,
            Overlay = overlay,
            Schema = [new() { ChapterFrom = 1, Multiplier = 3, RewardAfterWin = [new() { RewardType = "coins", Quantity = 20 }] }],
        };
        var handler = game.Get<CoinsForWinsHandler>();
        // Earn runs first and stores the reward, and its result tells DisplayFlow what to show.
        // The task is handed back without waiting, because it can go on only while the test lets
        // frames pass.
        var paying = handler.DisplayFlow(handler.Earn(GameCompletionResult.Victory, isRandomMode: false, hasWinRecordForLevel: false, 1));
        game.Advance(1);
        return paying;
    }
}
