/*
 * Follows two payments that overlap: each must end with its own message, event and price. The
 * constructor starts a game whose payment server answers 500, so purchases stay unfinished until a
 * test switches Verify to 200 or refuses them through Decide. BuyAndLeave starts a payment and
 * walks away from it, and CloseTop peels off the screens that come up afterwards. The store and
 * the event recorder outlive a restart of the game, which is how paid products and events carry
 * over.
 */
using System.Text;
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

/// <summary>Whoever does not want to wait for a payment may start another one.</summary>
public sealed class TwoPaymentsTests : IDisposable
{
    const string Picture = "https://files.invalid/coins.png";
    const string LiveOpsServer = "https://liveops-production.invalid/api/v1/";

    readonly TestStore store = new() { Verify = () => 500 };
    readonly EventRecorder events = [];
    /// <summary>
    /// Replaced when a test restarts the game, so Dispose ends the one that is current then.
    /// </summary>
    RunningGame game;

    public TwoPaymentsTests()
    {
        var catalogue = new Shop { ConfigRef = "shop", Sections = new() { ["one"] = new() { Items = [new() { PriceType = PriceType.PriceReal, Price = new() { StoreProductId = "coins" }, ItemProduct = new() { ImageUrl = Picture } }] } } };
        game = RunningGame.With(container => container.Replace(new TileShopCatalog(Fake.Of<ILiveOpsManager>(Task.FromResult<Shop?>(catalogue)))), level: 7);
        Open();
        game.Advance(20);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_is_told_by_its_own_name_and_price(bool isKilledBefore)
    {
        BuyAndLeave("coins");
        BuyAndLeave("trunk");
        if (isKilledBefore)
        {
            // The restarted game has to be connected again, but the store object is the same and
            // still holds both unconfirmed products.
            game = game.Restart(killed: true);
            Open();
        }

        store.Verify = () => 200;
        game.Advance(25);

        // Sorted because either payment may finish first. Comparing the whole list also catches an
        // event that is sent twice or under the other's id.
        Assert.Equal(["17", "18"], events.Where(e => e.Name == "Store_Product_Purchase_Success").Select(e => e.ArgumentValue).Order());
        // Read from the payment_success triggers in the requests to the campaigns endpoint: 2 for
        // the coins and 5 for the trunk, which add up to the 7 in the history.
        Assert.Equal([2, 5], PricesTold().Order());
        Assert.Equal(7, game.Get<LocalIAPTransactionHistory>().TotalTransactionValue.Value);
    }

    [Fact]
    public void The_end_of_the_first_leaves_the_second_alone()
    {
        var refusal = new TaskCompletionSource<PurchaseFailureReason?>();
        BuyAndLeave("coins");
        // Set after the first payment went through, so only the trunk is left undecided.
        store.Decide = _ => refusal.Task;
        TestStore.Buy(game, "trunk");
        store.Verify = () => 200;
        game.Advance(7);
        // The coins are accepted by now, yet the waiting screen belongs to the trunk and must
        // stay.
        Assert.IsType<ShopPurchaseWaitScreen>(game.TopScreen);
        Assert.True(game.Get<IInventory>().GetItemCount("coins") >= TestStore.Coins);

        refusal.SetResult(PurchaseFailureReason.PaymentDeclined);
        game.Advance(1);
        // The top screen is noted before CloseTop runs, which then returns the one beneath it.
        // Which of the two lies on top is left open, so the types are sorted by name before they
        // are compared.
        var seen = new[] { game.TopScreen.GetType(), CloseTop() };
        Assert.Equal([typeof(ShopErrorPopup), typeof(ShopPurchase)], seen.OrderBy(type => type.Name));
        Assert.Equal("trunk", events.Single(e => e.ScreenName == "Purchase_Failed").ArgumentValue);
        CloseTop();
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void Two_refusals_are_both_told_though_the_shop_opens_meanwhile()
    {
        var refusal = new TaskCompletionSource<PurchaseFailureReason?>();
        // Both payments wait on the same task, so a single SetResult refuses them together.
        store.Decide = _ => refusal.Task;
        BuyAndLeave("coins");
        BuyAndLeave("trunk");
        // The late answer for the picture holds up the opening shop for 2 seconds, so the refusals
        // at 0.5 seconds fall into that time. The 404 must not keep the shop from appearing.
        game.Host.Web.On("GET", Picture, _ => WebAnswer.Received(404, ""), delay: 2);
        game.Get<ITileShopDelegate>().TryOpenShop();
        game.Advance(0.5);
        refusal.SetResult(PurchaseFailureReason.PaymentDeclined);
        game.Advance(3);

        Assert.IsType<ShopErrorPopup>(game.TopScreen);
        // One popup is already on top; closing it must uncover the second, and closing that one
        // the shop.
        Assert.Equal([typeof(ShopErrorPopup), typeof(TileShopScreen)], [CloseTop(), CloseTop()]);
    }

    /// <summary>The player has the coins of both before the first are shown.</summary>
    [Fact]
    public void The_shown_coins_never_fall()
    {
        BuyAndLeave("coins");
        BuyAndLeave("trunk");
        var coins = game.Get<IInventory>().GetItemCount("coins");
        store.Verify = () => 200;
        var seen = new List<int>();
        // 1000 frames of 0.02 seconds make 20 seconds, and the bar is read after every frame so
        // that even a brief drop is caught.
        for (var i = 0; i < 1000; i++)
        {
            game.Frame(0.02);
            seen.Add(game.FindAll<CoinsBalanceBar>().Last().Count);
        }

        Assert.Equal((coins, coins + 2 * TestStore.Coins), (seen[0], seen[^1]));
        // A list equal to its sorted self never falls; repeated values are allowed.
        Assert.Equal(seen.Order(), seen);
    }

    /// <summary>It knew one at a time, and kept it like this.</summary>
    [Fact]
    public void A_payment_that_an_earlier_version_has_started_is_told_by_its_name()
    {
        TestStore.Buy(game);
        game.Advance(1);
        var stored = game.Host.App.Preferences;
        foreach (var key in new[] { "KVQ_InApps2_Purchases", "TileShop.Purchases" })
        {
            // Makes sure these are the keys in use: deleting a key that does not exist would leave
            // the newer records in place, and the test would no longer exercise the older format.
            Assert.True(stored.Has(key));
            stored.Delete(key);
        }

        stored.Set("paymentSuccessTriggerKey", """{"name":"payment_success","arguments":{"price":2.0,"section":"general"}}""");
        stored.Set("TileShop.CurrentPurchaseProduct", """
            {"Section":null,"IAPProduct":{"id":"17","type":"paid","name":null,"label":null,"position":0,"store_id":"coins","image_url":null,"rewards":[{"id":0,"reward_type":"coins",
            "internal_id":null,"quantity":30,"pre_discount_amount":0,"content":null,"attributes":null,"operation":null}]},"LiveOpsProduct":{"product_type":"None","product_id":"17",
            "price_type":"store_product","price":{"store_product_id":"coins","value":2.0},"sale_type":"None","product":{"content":[{"item_type":"coins","quantity":30}]}}}
            """);
        // Written out before the kill, so that the restarted game finds the older records. The
        // paid product itself comes again from the store.
        stored.Save();
        game.Advance(0.1);

        game = game.Restart(killed: true);
        store.Verify = () => 200;
        Open();
        game.Advance(20);

        Assert.Equal(["17"], events.Where(e => e.Name == "Store_Product_Purchase_Success").Select(e => e.ArgumentValue));
        Assert.Equal([2], PricesTold());
        // The older record is removed once it has been told, so a later start cannot report the
        // payment again.
        Assert.False(game.Host.App.Preferences.Has("paymentSuccessTriggerKey"));
    }

    /// <summary>
    /// Needed after each start of the game. Besides the store it answers the live-ops endpoints,
    /// whose campaigns requests are read later for the prices, and directs the events to the
    /// recorder.
    /// </summary>
    void Open()
    {
        store.Open(game.Host);
        foreach (var endpoint in new[] { "init", "campaigns" }) game.Host.Web.On("POST", LiveOpsServer + endpoint, _ => WebAnswer.Received(200, "{}"));
        SDK.Analytics.SetTrackers(events);
    }

    /// <summary>
    /// Expects a payment that is still open after 9 seconds, either unverified or undecided. The
    /// check for the map makes sure that the next step does not begin on a leftover screen.
    /// </summary>
    void BuyAndLeave(string product)
    {
        TestStore.Buy(game, product);
        game.Advance(9);
        game.Press(Key.Escape);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    /// <summary>What lies there then.</summary>
    Type CloseTop()
    {
        game.Press(Key.Escape);
        game.Advance(1);
        return game.TopScreen.GetType();
    }

    /// <summary>To the live-ops server.</summary>
    IEnumerable<int> PricesTold() =>
        from request in game.Host.Web.Requests
        where request.Url == LiveOpsServer + "campaigns"
        from trigger in JObject.Parse(Encoding.UTF8.GetString(request.Body!)).SelectTokens("$..[?(@.key == 'payment_success')]")
        select (int)trigger["arguments"]!["price"]!;
}
