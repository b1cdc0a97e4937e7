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
        if (isCovered) game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
        else Fail(game);
        game.Advance(5);

        CloseError(game);
        game.Advance(2);
        Assert.IsType<GameScreen>(game.TopScreen);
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
        Fail(game);
        game.Advance(6);

        CloseError(game);
        game.Advance(1);
        game.TakeNoBoosters();
        Assert.IsType<GameScreen>(Assert.Single(game.Screens.Stack));
    }

    [Fact]
    public void The_photo_of_a_place_flies_away_all_the_same()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.Screens.Push<ChapterCompletedScreen, ChapterCompletedIntent>(new() { PhotoSprite = Art.Coin });
        game.Advance(1);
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
        var decision = new TaskCompletionSource<PurchaseFailureReason?>();
        new TestStore { Decide = () => decision.Task }.Open(game.Host);
        game.OpenLevel();
        TestStore.Buy(game);
        game.Advance(20);
        game.Get<GameProcess>().ReplayGame("Settings", "");
        while (game.Screens.Stack.Count > 0) game.Frame(0.02);
        var coins = game.Get<IInventory>().GetItemCount("coins");
        decision.SetResult(null);
        game.Advance(3);

        Assert.IsType<ShopPurchase>(game.TopScreen);
        Assert.Equal(coins + TestStore.Coins, game.Get<IInventory>().GetItemCount("coins"));
    }

    [Fact]
    public void What_is_unpacked_behind_a_popup_waits_until_the_player_can_see_it()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.Get<ShopRewards>().AddLocalReward(new() { Source = ShopRewards.WatchAdSource, Reward = new() { RewardType = "coins", Quantity = 60 } });
        game.Get<TileShopPurchaseFlow>().ShowPendingShopRewards();
        while (game.TopScreen is not ShopPurchase) game.Frame(0.02);
        game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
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
        var store = new TestStore { Verify = () => 500 };
        store.Open(game.Host);
        game.Advance(20);
        TestStore.Buy(game);
        game.Advance(0.1);

        using var again = game.Restart(killed: true);
        store.Verify = () => 200;
        store.Open(again.Host);
        foreach (var endpoint in new[] { "init", "campaigns" }) again.Host.Web.On("POST", "https://liveops-production.invalid/api/v1/" + endpoint, _ => WebAnswer.Received(200, "{}"));
        again.Get<TileInApps>().InitializeStorePurchasing(["coins"]);
        again.Advance(20);
        Assert.Equal(17, again.Get<TileInApps>().CurrentProductId);
        Assert.Equal(2, again.Get<LocalIAPTransactionHistory>().LastTransactionPrice.Value);
        Assert.Contains(again.Host.Web.Requests, request => request.Url.Contains("liveops") && Encoding.UTF8.GetString(request.Body ?? []).Contains("payment_success"));
    }

    static void Fail(RunningGame game) => game.Get<TileShop>().StartPurchase("unknown");

    static void CloseError(RunningGame game)
    {
        Assert.IsType<ShopErrorPopup>(game.TopScreen);
        game.Press(Key.Escape);
    }
}
