/*
 * Lets purchases fail, succeed or be interrupted at awkward moments and checks that their news
 * reach the player without stopping the game. Fail causes an error at once, while BuyAndLeave and
 * a TestStore hold the decision back until the test gives it: null for paid, a reason for refused.
 * The test then brings the game into the state in question, releases the news, and checks which
 * screen lies on top and what is beneath. CloseError both proves that the error came and closes
 * it. The last tests kill the game between payment and receipt check, and finish the purchase in
 * the restarted one.
 */
using System.Text;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>A payment may fail, or be refused, long after the player has gone on playing.</summary>
public class LatePaymentTests
{
    /// <summary>In the second case something lies over the result already.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void During_a_revive_the_game_goes_on(bool isCovered)
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        game.Get<IInventory>().Add("coins", 100);
        game.LoseLevel();
        game.Click("Revive");
        // Both cases put the popup over the result in the moment of the revive, one directly and
        // one through a failing purchase.
        if (isCovered) game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
        else Fail(game);
        game.Advance(5);

        CloseError(game);
        game.Advance(2);
        Assert.IsType<GameScreen>(game.TopScreen);
        // Four tiles in the hand show that the revive took place and that it is the same game
        // going on.
        Assert.Equal(4, game.Get<IGameModel>().Game!.Hand.Tiles.Count);
        Assert.True(((NavigationScreen)game.Screens).InputEnabled);
    }

    [Fact]
    public void Between_two_games_the_news_wait_for_the_second_one()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        game.Get<GameProcess>().ReplayGame("Settings", "");
        while (game.Screens.Stack.Count > 0) game.Frame(0.02);
        // The stack is empty now: the first game's screens are gone and those of the second have
        // not come. An error opened here would have nothing to lie on.
        Fail(game);
        game.Advance(6);

        CloseError(game);
        game.Advance(1);
        game.TakeNoBoosters();
        // Single also proves that neither the error nor the choice of boosters is left beneath the
        // game.
        Assert.IsType<GameScreen>(Assert.Single(game.Screens.Stack));
    }

    [Fact]
    public void Impatient_taps_are_answered_by_one_error()
    {
        using var game = new RunningGame((_, level) => level == 7);
        // No frame passes between the three failures, so they all come before the first error can
        // be seen. Closing one must lead straight home.
        for (var taps = 0; taps < 3; taps++) Fail(game);
        game.Advance(1);

        CloseError(game);
        game.Advance(1);
        Assert.IsType<HomeScreen>(game.TopScreen);

        // One that goes with its scene keeps no other away.
        Fail(game);
        game.Advance(1);
        // The error is still open when its scene is replaced, so nobody closes it. Were it still
        // counted as open, the next failure would stay silent.
        game.Get<ISceneLoader>().LoadScene(TileGameScenes.MetaScene, showTransition: true, new()).Forget();
        game.Advance(5);
        Fail(game);
        game.Advance(1);
        CloseError(game);
    }

    [Fact]
    public void The_photo_of_a_place_flies_away_all_the_same()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.Screens.Push<ChapterCompletedScreen, ChapterCompletedIntent>(new() { PhotoSprite = Art.Coin });
        game.Advance(1);
        // The error comes while the photo is still being shown, and the screen beneath must finish
        // and leave although it is covered.
        Fail(game);
        game.Advance(4);

        CloseError(game);
        game.Advance(2);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void What_was_paid_for_between_two_games_is_unpacked_in_the_second_one()
    {
        using var game = new RunningGame((_, level) => level == 7);
        // The purchase stays undecided until this gets its result, which lets the test choose the
        // moment.
        var decision = new TaskCompletionSource<PurchaseFailureReason?>();
        new TestStore { Decide = _ => decision.Task }.Open(game.Host);
        game.OpenLevel();
        TestStore.Buy(game);
        game.Advance(20);
        game.Get<GameProcess>().ReplayGame("Settings", "");
        while (game.Screens.Stack.Count > 0) game.Frame(0.02);
        // Counted in the gap, just before the payment goes through, so that the difference is the
        // purchase alone.
        var coins = game.Get<IInventory>().GetItemCount("coins");
        decision.SetResult(null);
        game.Advance(3);

        Assert.IsType<ShopPurchase>(game.TopScreen);
        Assert.Equal(coins + TestStore.Coins, game.Get<IInventory>().GetItemCount("coins"));
    }

    /// <summary>Nobody sees what lies beneath the film.</summary>
    [Theory]
    [InlineData(null, typeof(ShopPurchase))]
    [InlineData(PurchaseFailureReason.PaymentDeclined, typeof(ShopErrorPopup))]
    public void News_that_come_during_an_advert_open_after_it(PurchaseFailureReason? refusal, Type news)
    {
        using var game = new RunningGame((_, level) => level == 7);
        var decide = BuyAndLeave(game);
        game.WaitForAds();
        game.Get<ITileGameAdManager>().ShowRewardedVideoAsync("test").Forget();
        game.Advance(1);
        decide.SetResult(refusal);
        game.Advance(3);
        // The decision fell 3 s ago, but the film still runs, so nothing may have opened over the
        // home screen.
        Assert.IsType<HomeScreen>(game.TopScreen);

        game.CloseAd();
        game.Advance(1);
        Assert.IsType(news, game.TopScreen);
    }

    [Fact]
    public void News_that_come_with_a_loss_lie_over_its_result()
    {
        using var game = new RunningGame((_, level) => level == 7);
        var decide = BuyAndLeave(game);
        game.OpenLevel();
        game.Get<IGameModel>().Game!.ForceLoseGame();
        // The loss is on its way but its result is not yet settled on the screen. The refusal
        // falls in between, and the error must still end on top.
        game.Advance(0.1);
        decide.SetResult(PurchaseFailureReason.PaymentDeclined);
        game.Advance(3);

        CloseError(game);
        Assert.IsType<ResultScreen>(game.TopScreen);
    }

    [Fact]
    public void News_that_come_while_the_map_shows_a_new_place_wait_until_all_is_shown()
    {
        using var game = new RunningGame((_, level) => level == 10);
        var decide = BuyAndLeave(game);
        game.WinAllBefore(11);
        // Sets the mark for unlocks already shown to 10, so that the map has something new to
        // present.
        game.Get<Records>().LastLevelUnlockShown = 10;
        game.Get<INavigationHelper>().ShowMap("Test", -1).Forget();
        game.Advance(1);
        decide.SetResult(PurchaseFailureReason.PaymentDeclined);
        game.Advance(14);

        // The button can be reached just because the error has held back. It may open after this
        // tap, which is what CloseError then checks.
        game.Click("tiles_unlocked/collect");
        game.Advance(2);
        CloseError(game);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void What_opens_under_the_taps_of_a_game_is_seen_all_the_same()
    {
        using var game = new RunningGame((_, level) => level == 7);
        var decide = BuyAndLeave(game);
        game.OpenLevel();
        decide.SetResult(null);
        while (game.TopScreen is not ShopPurchase) game.Frame(0.02);
        // These taps come 0.25 s and 0.5 s after the screen opened and are meant for the game
        // beneath, so they must not close it. The tap at about 1 s counts.
        for (var taps = 0; taps < 2; taps++)
        {
            game.Advance(0.25);
            game.Click(game.TopScreen.Object);
        }

        game.Advance(0.5);
        Assert.IsType<ShopPurchase>(game.TopScreen);
        game.Click(game.TopScreen.Object);
        game.Advance(0.5);
        Assert.IsType<GameScreen>(game.TopScreen);
    }

    [Fact]
    public void What_is_unpacked_behind_a_popup_waits_until_the_player_can_see_it()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.Get<ShopRewards>().AddLocalReward(new() { Source = ShopRewards.WatchAdSource, Reward = new() { RewardType = "coins", Quantity = 60 } });
        game.Get<TileShopPurchaseFlow>().ShowPendingShopRewards();
        while (game.TopScreen is not ShopPurchase) game.Frame(0.02);
        game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
        // Left alone the screen would close by itself within this time. It must still be there
        // when the popup goes, and then end on its own in the 4 s below.
        game.Advance(5);
        CloseError(game);
        game.Advance(0.5);
        Assert.IsType<ShopPurchase>(game.TopScreen);

        game.Advance(4);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void After_a_kill_the_purchase_is_told_by_its_own_name()
    {
        using var game = new RunningGame((_, level) => level == 7);
        // With 500 the receipt check fails, so the purchase is paid for but not finished when the
        // game is killed. The same store serves both runs, and 200 lets the second one finish it.
        var store = new TestStore { Verify = () => 500 };
        using var again = PayAndKill(game, store);
        store.Verify = () => 200;
        store.Open(again.Host);
        foreach (var endpoint in new[] { "init", "campaigns" }) again.Host.Web.On("POST", "https://liveops-production.invalid/api/v1/" + endpoint, _ => WebAnswer.Received(200, "{}"));
        again.Get<TileInApps>().InitializeStorePurchasing(["coins"]);
        again.Advance(20);
        // Nothing is bought in this run, so product and price can come only from the purchase
        // before the kill.
        Assert.Equal(17, again.Get<TileInApps>().CurrentProductId);
        Assert.Equal(2, again.Get<LocalIAPTransactionHistory>().LastTransactionPrice.Value);
        Assert.Contains(again.Host.Web.Requests, request => request.Url.Contains("liveops") && Encoding.UTF8.GetString(request.Body ?? []).Contains("payment_success"));
    }

    [Fact]
    public void What_was_paid_for_before_a_kill_comes_however_late_the_catalogue_does()
    {
        using var game = RunningGame.With(_ => { }, level: 7);
        var store = new TestStore { Verify = () => 500 };
        using var again = PayAndKill(game, store);
        var coins = again.Get<IInventory>().GetItemCount("coins");
        store.Verify = () => 200;
        store.Open(again.Host);
        // For 40 s no catalogue can be had. The game must keep asking, and not give up the
        // purchase, until the answers below are in place.
        again.Advance(40);
        foreach (var endpoint in new[] { "init", "campaigns", "catalog" })
            again.Host.Web.On("POST", "https://liveops-production.invalid/api/v1/" + endpoint, _ => WebAnswer.Received(200, TestStore.Catalogue));
        again.Advance(60);
        Assert.Equal(coins + TestStore.Coins, again.Get<IInventory>().GetItemCount("coins"));
    }

    /// <summary>Before the server has looked at the receipt.</summary>
    static RunningGame PayAndKill(RunningGame game, TestStore store)
    {
        // The store is opened on this game's host alone. The caller has to open it again on the
        // game returned, and has to dispose of that one too.
        store.Open(game.Host);
        game.Advance(20);
        TestStore.Buy(game);
        game.Advance(0.1);
        return game.Restart(killed: true);
    }

    /// <summary>The bank decides later.</summary>
    static TaskCompletionSource<PurchaseFailureReason?> BuyAndLeave(RunningGame game)
    {
        var decision = new TaskCompletionSource<PurchaseFailureReason?>();
        new TestStore { Decide = _ => decision.Task }.Open(game.Host);
        game.Advance(20);
        TestStore.Buy(game);
        // The player has waited 9 s and then leaves the waiting screen with Escape. The purchase
        // itself stays open until the caller sets a result, which can be done once.
        game.Advance(9);
        game.Press(Key.Escape);
        return decision;
    }

    /// <summary>
    /// No such product is on sale, so the purchase fails without a store having to be set up.
    /// </summary>
    static void Fail(RunningGame game) => game.Get<TileShop>().StartPurchase("unknown");

    /// <summary>
    /// The error must be the uppermost screen already, so callers first let enough time pass for it
    /// to open.
    /// </summary>
    static void CloseError(RunningGame game)
    {
        Assert.IsType<ShopErrorPopup>(game.TopScreen);
        game.Press(Key.Escape);
    }
}
