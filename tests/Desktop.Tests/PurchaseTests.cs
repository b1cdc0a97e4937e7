/*
 * Plays purchases from the shop or an offer through to the coins, with the game, its store dialog
 * and a loopback server working together. Open and OpenOffer bring the game to the starting
 * screen, Buy and BuyOffer begin a purchase, and Answer presses a button in the store's dialog.
 * Until moves the host's time on until a condition holds, since nothing happens in the game
 * without Advance. Several tests make the server's verify call fail for a while to see what
 * becomes of a payment that is still open.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Halvark.UI;
using Newtonsoft.Json.Linq;
using Tiles;

namespace Desktop.Tests;

public class PurchaseTests
{
    const string Verify = "/api/v4/payments/verify";

    [Theory]
    [InlineData("Buy", 2500, null)]
    [InlineData("Cancel", 0, null)]
    [InlineData("Decline", 0, "Purchase_Failed")]
    public void Each_answer_to_the_store_ends_the_purchase(string answer, int coins, string? error)
    {
        using var game = Open();
        var before = Coins(game);
        Buy(game, answer);

        // The top screen is turned into the text that the case expects, so one comparison covers
        // both a popup that is missing and one that should not be there.
        Assert.Equal(error, Top(game) is ShopErrorPopup ? "Purchase_Failed" : null);
        if (error != null) game.Host.Press(Key.Escape);
        game.Host.Advance(3);

        Assert.IsType<TileShopScreen>(Top(game));
        Assert.Equal(before + coins, Coins(game));
        // The bar keeps a count of its own, which can differ from the inventory, so both are
        // compared.
        Assert.Equal(before + coins, game.Host.App.Scenes.Current!.Root.Below<CoinsBalanceBar>().Last().Count);
        Assert.False(Get<Blocks>(game).CoinBalanceUpdateBlock.IsBlocked);
        // No intent may stay open on the server, also when the player cancelled or was declined.
        Assert.Empty(game.Server.Accounts.ByToken(SDK.GameServer.Token())!.Intents);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// A declined purchase still sets the last price to 4.99 but adds nothing to the total; a
    /// cancelled one leaves both at 0.
    /// </summary>
    [Theory]
    [InlineData("Buy", "Success", 4.99f, 4.99f)]
    [InlineData("Decline", "Failure", 4.99f, 0)]
    [InlineData("Cancel", "Failure", 0, 0)]
    public void The_makers_and_those_who_help_learn_of_a_purchase(string answer, string end, float lastPrice, float spent)
    {
        using var game = Open();
        var before = Coins(game);
        var events = new Recorder();
        // Set only after the shop is open, so the events of the start are not recorded.
        SDK.Analytics.SetTrackers(events);
        Buy(game, answer);

        var states = events.Where(e => e.Name!.StartsWith("Store_Product")).ToArray();
        Assert.Equal(["Store_Product_Purchase_Started", $"Store_Product_Purchase_{end}"], states.Select(e => e.Name));
        Assert.All(states, e => Assert.Equal(
            ("IAP_Store", "8", "shop_1", "coins_l", "4.99", "HC"),
            (e.ScreenName, e.ArgumentValue, e.Payload!["config_ref"], e.Payload["appstore_id"], e.Payload["dollar_value"], e.Payload["itemtype"])));
        if (answer == "Buy")
        {
            var success = states[1].Payload!;
            // The balance reported is the one after the reward, so the coins must have been added
            // before the event is sent.
            Assert.Equal(("1.0", $"{before + 2500}"), (success["ordinal"], success["balance"]));
            Assert.NotEqual("", success["user_reward_id"]);
            Assert.Single(events, e => e.Name == "Currency_Transaction" && e.ScreenName == "IAP_Store");
        }

        var history = Get<LocalIAPTransactionHistory>(game);
        Assert.Equal((lastPrice, spent), (history.LastTransactionPrice.Value, history.TotalTransactionValue.Value));
    }

    [Fact]
    public void What_was_paid_for_before_the_program_was_killed_comes_once()
    {
        using var game = Open();
        var before = Coins(game);
        // Buy lets only one second pass after the answer, and with these failures no coins may
        // have come by then.
        game.Server.Fail(Verify, [.. Enumerable.Repeat(new Failure { Answer = ServerAnswer.Text("", 500) }, 3)]);
        Buy(game, "Buy");
        Assert.Equal(before, Coins(game));

        // The first start must bring the 2500 coins. The second must leave the sum as it is, which
        // would be 5000 more than before if the reward were given again.
        for (var run = 0; run < 2; run++)
        {
            game.Restart(ProjectScene.Recipe, killed: true);
            game.Host.Advance(12);
            Assert.Equal(before + 2500, Coins(game));
        }

        // A grant left on the server could be handed out once more at a later start.
        Assert.Empty(game.Server.Accounts.ByToken(SDK.GameServer.Token())!.Grants);
    }

    [Fact]
    public void An_offer_is_gone_once_it_was_bought()
    {
        using var game = OpenOffer();
        var before = Coins(game);
        BuyOffer(game);
        Until(game, () => Top(game) is ShopPurchase);
        // HomeScreen has to become the top screen again, which it would not if the offer were
        // still there beneath the reward.
        Until(game, () => Top(game) is HomeScreen);

        Assert.Equal(before + 1000, Coins(game));
        Assert.False(Get<Blocks>(game).CoinBalanceUpdateBlock.IsBlocked);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_payment_for_one_offer_leaves_the_next_one_open()
    {
        using var game = OpenOffer();
        // Fifty failures are meant to outlast the steps up to the second offer, so that the first
        // payment is still open when it appears.
        game.Server.Fail(Verify, [.. Enumerable.Repeat(new Failure { Answer = ServerAnswer.Text("", 500) }, 50)]);
        BuyOffer(game);
        game.Host.Advance(8);
        for (var i = 0; i < 2; i++)
        {
            game.Host.Press(Key.Escape);
            game.Host.Advance(1);
        }

        // The account is put back to a state in which the server gives out another popup, and
        // ShowMap then leads to it.
        var account = game.Server.Accounts.ByToken(SDK.GameServer.Token())!;
        (account.PopupsSeen, account.LastPopup) = (2, default);
        Get<INavigationHelper>(game).ShowMap("Test", -1).Forget();
        Until(game, IsOfferOpen);
        var coins = Coins(game);
        // Called without failures, this lets verify succeed again.
        game.Server.Fail(Verify);
        Until(game, () => Coins(game) > coins);
        game.Host.Advance(2);
        // The coins arrive while the second offer is open, and neither they nor the reward screen
        // may close it. ShopPurchase follows once the player has left the offer.
        Assert.True(IsOfferOpen());

        game.Host.Press(Key.Escape);
        Until(game, () => Top(game) is ShopPurchase);

        bool IsOfferOpen() => Top(game)?.Object.Below<LiveOpsOfferContainerPopupComponent>().Any() == true;
    }

    [Fact]
    public void The_store_has_a_price_and_a_name_for_all_that_the_server_sells()
    {
        using var game = new ServedGame().Start();
        // The search goes to any depth, so store ids within sale prices and campaigns are included
        // as well.
        var products = new[] { Catalogue.Of(game.Server, DateTime.UtcNow), Campaigns.Load(game.Server, DateTimeOffset.UtcNow) }
            .SelectMany(all => all.SelectTokens("$..store_product_id")).Select(id => $"{id}").Distinct().ToArray();
        var inApps = new TileInApps();

        game.Host.Complete(inApps.InitializeStorePurchasing(products));

        Assert.All(products, id => Assert.NotNull(inApps.GetProductMetadata(Product.InStore(id))));
        // The file gives a term for each store id, and the game's language must have a text for
        // that term.
        var names = JObject.Parse(File.ReadAllText(Path.Combine(game.Server.ContentFolder, "server", "store.json")))["names"]!;
        Assert.All(products, id => Assert.NotNull(game.Host.App.Language.Translate((string)names[id]!)));
    }

    [Fact]
    public void The_store_asks_in_the_players_language()
    {
        using var game = Open();
        // Changed when the shop is already open, so the question has to be put together at the
        // time of the purchase.
        game.Host.App.Language.Code = "de";
        Get<TileShop>(game).StartPurchase("8");
        Until(game, () => game.Host.App.Scenes.Find("Dialog") != null);
        // The price comes from the same metadata as in the game, so the test does not depend on
        // how it is formatted.
        var price = Get<TileInApps>(game).GetProductMetadata(Product.InStore("coins_l"))!.GetLocalizedPriceWithIsoCode();
        Assert.Contains($"„2500 Münzen“ für {price} kaufen? Es wird kein Geld abgebucht.", game.Host.App.Scenes.Find("Dialog")!.Below<Label>().Select(label => label.Text));
    }

    [Fact]
    public void While_the_server_does_not_answer_the_player_can_go_on()
    {
        using var game = Open();
        var before = Coins(game);
        game.Server.Fail(Verify, [.. Enumerable.Repeat(new Failure { Answer = ServerAnswer.Text("", 500) }, 5)]);
        Buy(game, "Buy");
        // One second after the answer Escape must have no effect yet. After another 8.5 seconds it
        // leads back to the shop.
        game.Host.Press(Key.Escape);
        Assert.IsType<ShopPurchaseWaitScreen>(Top(game));
        game.Host.Advance(8.5);
        game.Host.Press(Key.Escape);
        game.Host.Advance(0.5);
        Assert.IsType<TileShopScreen>(Top(game));

        // The payment goes on in the background: when the five failures are used up, the reward
        // opens over the shop by itself.
        Until(game, () => Top(game) is ShopPurchase);
        Assert.Equal(before + 2500, Coins(game));
    }

    [Fact]
    public void Whoever_buys_again_while_the_first_payment_is_looked_at_gets_both()
    {
        using var game = Open();
        var before = Coins(game);
        // The failures keep the first payment open while the second is begun. Both are for 2500
        // coins, so 5000 must arrive in the end.
        game.Server.Fail(Verify, [.. Enumerable.Repeat(new Failure { Answer = ServerAnswer.Text("", 500) }, 5)]);
        Buy(game, "Buy");
        game.Host.Advance(8);
        game.Host.Press(Key.Escape);
        game.Host.Advance(0.5);
        Buy(game, "Buy");

        game.Host.Advance(15);
        Assert.Equal(before + 5000, Coins(game));
        Assert.IsType<TileShopScreen>(Top(game));
        Assert.Equal(before + 5000, game.Host.App.Scenes.Current!.Root.Below<CoinsBalanceBar>().Last().Count);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Only_whoever_waits_for_the_store_sees_a_way_out()
    {
        using var game = Open();
        Get<TileShop>(game).StartPurchase("2");
        Until(game, () => game.Host.App.Scenes.Find("Dialog") != null);
        // Nine seconds are long enough to leave the waiting screen in other tests. Here the
        // store's question is still unanswered, so the sign must stay hidden.
        game.Host.Advance(9);
        Assert.False(IsWaitingShown());

        Answer(game, "Decline");
        Assert.IsType<ShopErrorPopup>(Top(game));
        Assert.False(IsWaitingShown());

        // The sign can be part of the screen and yet be transparent, so only an alpha above 0
        // counts as shown.
        bool IsWaitingShown() => game.Host.App.Scenes.Current!.Root.Below<ShopPurchaseWaitScreen>().Any(screen => screen.Object.Below<UiGroup>().Any(group => group.Object.Name == "Sign" && group.Alpha > 0));
    }

    [Fact]
    public void What_came_behind_a_question_is_there_after_the_answer()
    {
        using var game = Open();
        NativePopups.ShowPopup("Leave?", "", "Leave", "Stay").Forget();
        Get<ShopRewards>(game).AddLocalReward(new() { Source = ShopRewards.WatchAdSource, Reward = new() { RewardType = RewardTypes.Coins, Quantity = 60 } });
        // The reward is begun while the question is open. It must neither be lost nor run out
        // during the six seconds before the answer.
        Get<TileShopPurchaseFlow>(game).ShowPendingShopRewards().Forget();
        game.Host.Advance(6);
        // Buttons are found by the name of their object, not by the text on them, which is Leave
        // or Stay here.
        Answer(game, "No");
        Assert.IsType<ShopPurchase>(Top(game));

        game.Host.Advance(4);
        Assert.IsType<TileShopScreen>(Top(game));
    }

    [Fact]
    public void A_product_that_cannot_be_bought_leaves_nothing_over_the_shop()
    {
        using var game = Open();
        // An item made by hand instead of one from the catalogue. No dialog is answered; the error
        // has to come within a second.
        Get<TileShop>(game).StartPurchase(new ShopItem { ProductId = "pot", PriceType = PriceType.PriceReal, Price = new() { StoreProductId = "coins_s" } }, PurchaseScreenType.Shop);
        game.Host.Advance(1);
        Assert.IsType<ShopErrorPopup>(Top(game));

        game.Host.Press(Key.Escape);
        game.Host.Advance(1);
        Assert.IsType<TileShopScreen>(Top(game));
    }

    /// <summary>The shop over the map.</summary>
    static ServedGame Open()
    {
        var game = new ServedGame();
        game.Host.App.Preferences.Set("tiles_last_level_won", 5);
        game.Host.App.Preferences.Set("TilesMapLastLevelUnlockShown", 6);
        game.Start(ProjectScene.Recipe);
        // The condition also acts: it opens the shop from the map and closes an error so that the
        // next step can try again. Until calls it once more for its assertion, so it has to bear
        // repetition.
        Until(game, () =>
        {
            // On a busy machine the server may be too slow at first.
            if (Top(game) is HomeScreen) Get<ITileShopDelegate>(game).TryOpenShop();
            if (Top(game) is ShopErrorPopup) game.Host.Press(Key.Escape);
            return Top(game) is TileShopScreen;
        });
        game.Host.Advance(0.5);
        return game;
    }

    /// <summary>Over the map.</summary>
    static ServedGame OpenOffer()
    {
        var game = new ServedGame();
        game.Host.App.Preferences.Set("tiles_last_level_won", 14);
        game.Host.App.Preferences.Set("TilesMapLastLevelUnlockShown", 15);
        game.Start(ProjectScene.Recipe);
        // The offer is recognised by a component below the top screen, not by the type of the
        // screen itself.
        Until(game, () => Top(game)?.Object.Below<LiveOpsOfferContainerPopupComponent>().Any() == true);
        game.Host.Advance(1);
        return game;
    }

    static void BuyOffer(ServedGame game)
    {
        game.Host.Click(Top(game)!.Object.Below<Button>().Single(button => button.Object.Name == "Buy").Object);
        Answer(game, "Buy");
    }

    /// <summary>Something that is never on sale.</summary>
    static void Buy(ServedGame game, string answer)
    {
        // Product 8 is coins_l at 4.99 for 2500 coins; the sums expected in the tests rest on
        // these numbers.
        Get<TileShop>(game).StartPurchase("8");
        Answer(game, answer);
    }

    static void Answer(ServedGame game, string answer)
    {
        // The dialog is a scene of its own and takes a while to appear. Single then fails if the
        // button is missing or there twice.
        Until(game, () => game.Host.App.Scenes.Find("Dialog") != null);
        game.Host.Click(game.Host.App.Scenes.Find("Dialog")!.Below<Button>().Single(button => button.Object.Name == answer).Object);
        game.Host.Advance(1);
    }

    static int Coins(ServedGame game) => Get<IInventory>(game).GetItemCount("coins");

    /// <summary>
    /// Null while there is no scene or no navigation yet. The type checks of the callers are then
    /// simply false, so they can wait with it.
    /// </summary>
    static UIScreenWithoutIntent? Top(ServedGame game) => game.Host.App.Scenes.Current?.Container.Get<NavigationContainer>().SceneNavigation?.Stack.LastOrDefault();

    /// <summary>
    /// Between two scenes there is no current one, and the container of the lasting scene is asked
    /// instead.
    /// </summary>
    static T Get<T>(ServedGame game) => (game.Host.App.Scenes.Current ?? game.Host.App.Scenes.Lasting).Container.Get<T>();

    static void Until(ServedGame game, Func<bool> isTrue)
    {
        // At most 100 steps of 0.2, thus 20 seconds of the host's time; after that the test fails
        // with the errors logged so far.
        for (var i = 0; i < 100 && !isTrue(); i++) game.Host.Advance(0.2);
        Assert.True(isTrue(), string.Join('\n', game.Errors));
    }

    sealed class Recorder : List<Event>, IAnalyticsTracker
    {
        public void LogEvent(Event e) => Add(e);
    }
}
