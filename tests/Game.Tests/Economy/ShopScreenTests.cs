/*
 * Plays the shop and its reward screens inside a whole running game. A test starts the game, often
 * with a catalogue built from a fake manager, acts through the game's services or by clicks and
 * keys, and lets time pass with Advance before it looks at the top screen, the inventory or the
 * layout. Saving, remote prices and adverts are driven from the test as well, so the order of
 * steps decides what a player would see.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

public class ShopScreenTests
{
    [Fact]
    public void Without_a_catalogue_the_player_is_told_and_is_back_on_the_map()
    {
        using var game = new RunningGame((_, number) => number == 3);
        // True means only that opening has begun; the missing catalogue shows itself later, as the
        // popup below.
        Assert.True(game.Get<ITileShopDelegate>().TryOpenShop());
        game.Advance(8);

        Assert.IsType<ShopErrorPopup>(game.TopScreen);
        game.Press(Key.Escape);
        game.Advance(1);

        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void A_look_at_the_catalogue_counts_also_where_nothing_can_be_paid()
    {
        var catalogue = new Shop { ConfigRef = "shop", Sections = new() { ["one"] = new() { Items = [new() { PriceType = PriceType.PriceReal, Price = new() { StoreProductId = "coins" } }] } } };
        using var game = RunningGame.With(container => container.Replace(new TileShopCatalog(Fake.Of<ILiveOpsManager>(Task.FromResult<Shop?>(catalogue)))), level: 3);
        var events = new EventRecorder();
        // The recorder has to be in place before the shop is opened, or the event would go by
        // unseen.
        SDK.Analytics.SetTrackers(events);
        game.Get<ITileShopDelegate>().TryOpenShop();
        game.Advance(1);

        Assert.IsType<ShopErrorPopup>(game.TopScreen);
        // The visit is counted although it ended in the error popup and no shop screen was left on
        // top.
        Assert.Contains(events, e => e.Name == "Store_Open");
    }

    [Fact]
    public void More_products_come_in_below_those_that_were_seen()
    {
        // The expanded section lists "2" before "1", yet "1" is already on screen and must keep
        // its place, with "2" added below it.
        var (seen, other) = (Advert("1"), Advert("2"));
        var catalogue = new Shop
        {
            ConfigRef = "shop",
            Sections = new()
            {
                [TileShopScreen.ShopProductsCollapsedSectionKey] = new() { Items = [seen] },
                [TileShopScreen.ShopProductsExpandedSectionKey] = new() { Items = [other, seen] },
            },
        };
        using var game = RunningGame.With(container => container.Replace(new TileShopCatalog(Fake.Of<ILiveOpsManager>(Task.FromResult<Shop?>(catalogue)))), level: 3);
        // The screen is pushed directly, so the test refreshes the catalogue itself first.
        game.Get<TileShop>().RefreshCurrentCatalog().Forget();
        game.Screens.Push<TileShopScreen>();
        game.Advance(1);
        var first = game.Find<ShopBundle>().Object;
        var place = first.WorldPosition;

        game.Click("shop/show_more");
        game.Advance(1);
        // Bundles are compared by their scene object, so the first one has to be kept and not
        // built anew. Single also fails if "1" appears a second time from the expanded section.
        var second = Assert.Single(game.FindAll<ShopBundle>(), bundle => bundle.Object != first).Object;
        Assert.Equal((true, place), (first.IsShown, first.WorldPosition));
        // Y grows upwards, so a smaller value lies lower on the screen.
        Assert.True(second.WorldPosition.Y < place.Y);

        static ShopItem Advert(string id) => new() { ProductId = id, PriceType = PriceType.Ads, ItemProduct = new() { ItemContent = [new() { ItemType = "coins", Quantity = 5 }] } };
    }

    [Fact]
    public void However_many_kinds_of_things_were_bought_all_have_room()
    {
        using var game = new RunningGame();
        // Ids without a reward type come back as null and are dropped by OfType.
        var types = InventoryItemIds.Ids.Select(InventoryHelper.InventoryIdToRewardType).OfType<string>().ToArray();
        for (var count = 1; count <= types.Length; count++)
        {
            var rewards = types.Take(count).Select(type => new UserReward { Source = ShopRewards.PurchaseSource, Reward = new() { RewardType = type, Quantity = 1500 } });
            var screen = game.Screens.Push<ShopPurchase, ShopPurchaseScreenIntent>(new() { Rewards = [.. rewards] });
            game.Advance(1.2);
            var places = screen.Object.Below<ItemRewardView>().Select(view => view.Object).ToArray();
            Assert.Equal(count, places.Length);
            // Distance from the middle plus half the scaled width may reach 540: a thing 200 wide
            // can stand at most 440 away.
            Assert.All(places, place => Assert.InRange(MathF.Abs(place.Position.X) + Size(place).X / 2, 0, 540));
            // Two things are clear of each other if their centres are a full width apart across or
            // a full height apart down; touching edges are allowed, and one direction is enough.
            Assert.All(places, place => Assert.All(places.Where(other => other != place), other => Assert.True(
                MathF.Abs(place.Position.X - other.Position.X) >= Size(place).X || MathF.Abs(place.Position.Y - other.Position.Y) >= Size(place).Y)));
            game.Advance(4);
        }

        static System.Numerics.Vector2 Size(SceneObject place) => place.Box.Size * place.Scale.X;
    }

    [Fact]
    public void The_pocket_of_the_coins_goes_with_them_and_all_else_keeps_its_place()
    {
        using var game = new RunningGame();
        var rewards = new[] { "coins", "power_up_undo" }.Select(type => new UserReward { Source = ShopRewards.PurchaseSource, Reward = new() { RewardType = type, Quantity = 5 } });
        var screen = game.Screens.Push<ShopPurchase, ShopPurchaseScreenIntent>(new() { Rewards = [.. rewards] });
        game.Advance(2.5);
        // The alphas come in the order of the rewards: after 2.5 seconds the coins have faded to 0
        // and the power-up is still fully visible.
        Assert.Equal([0, 1], screen.Object.Below<ItemRewardView>().Select(prize => prize.Object.Get<UiGroup>()!.Alpha));
    }

    [Fact]
    public void Whoever_has_neither_a_power_up_nor_coins_is_led_to_the_shop()
    {
        using var game = new RunningGame((_, number) => number == 9);
        game.OpenLevel();
        var inventory = game.Get<IInventory>();
        // Everything is taken away, coins included, so that the click can neither use a power-up
        // nor buy one.
        foreach (var id in InventoryItemIds.Ids.Where(id => inventory.GetItemCount(id) > 0)) inventory.Remove(id, inventory.GetItemCount(id));

        game.Click(game.FindAll<PowerUpView>().Single(view => view.Type == "powerup_shuffle").Object);
        Assert.IsType<TileShopScreenLoader>(game.TopScreen);
        game.Advance(8);
        game.Press(Key.Escape);
        game.Advance(1);

        // The level was kept beneath the shop, so leaving leads back into it and not to the map.
        Assert.IsType<GameScreen>(game.TopScreen);
    }

    [Fact]
    public void What_was_paid_for_without_a_screen_is_unpacked_by_the_map()
    {
        using var game = new RunningGame((_, number) => number == 3);
        var coins = game.Get<IInventory>().GetItemCount("coins");
        // The reward is put in directly, without a purchase or an advert, so no screen has
        // presented it yet.
        game.Get<ShopRewards>().AddLocalReward(new() { Source = ShopRewards.WatchAdSource, Reward = new() { RewardType = "coins", Quantity = 60 } });

        game.Get<INavigationHelper>().ShowMap("Test", 3).Forget();
        game.Advance(1.5);
        Assert.IsType<ShopPurchase>(game.TopScreen);
        // While the reward is being unpacked, the bar found last still shows the old balance.
        Assert.Equal(coins, game.FindAll<CoinsBalanceBar>().Last().Count);
        while (game.TopScreen is ShopPurchase) game.Frame(0.02);

        // The coins are never seen to be gone again.
        Assert.IsType<HomeScreen>(game.TopScreen);
        Assert.Equal(coins + 60, game.Get<IInventory>().GetItemCount("coins"));
        // Read right after the frame in which the reward screen ended, so the map's bar must
        // already hold the new sum, with no time left to catch up.
        Assert.Equal(coins + 60, game.Find<CoinsBalanceBar>().Count);
        Assert.False(game.Get<Blocks>().CoinBalanceUpdateBlock.IsBlocked);
    }

    [Fact]
    public void An_advert_brings_as_much_as_the_sale_promises()
    {
        using var game = new RunningGame((_, number) => number == 3);
        game.WaitForAds();
        var coins = game.Get<IInventory>().GetItemCount("coins");
        game.Get<TileShop>().StartWatchAd(new ShopItem
        {
            PriceType = PriceType.Ads,
            SaleType = SaleType.MoreValue,
            Sale = new() { Percents = 150, RoundingType = RoundingType.RoundUp },
            ItemProduct = new() { ItemContent = [new() { ItemType = "coins", Quantity = 61 }] },
        }, PurchaseScreenType.Shop);
        game.CloseAd();
        game.Advance(4);

        // 150 percent of 61 is 91.5, which RoundUp makes 92; rounding down would give 91.
        Assert.Equal(coins + 92, game.Get<IInventory>().GetItemCount("coins"));
    }

    [Fact]
    public void On_a_slow_disk_what_an_advert_brought_is_shown_once_it_cannot_be_lost()
    {
        using var game = RunningGame.With(_ => { }, level: 3, worksBesideFrames: true);
        game.WaitForAds();
        TestStore.WatchAd(game);
        // While the disk is stuck, saving cannot finish, so even 4 seconds after the advert the
        // map must still be on top with no reward shown.
        using (new StuckDisk())
        {
            game.CloseAd();
            game.Advance(4);
            Assert.IsType<HomeScreen>(game.TopScreen);
        }

        // The save is completed first; only then may the reward screen come up.
        game.Host.Complete(game.Host.App.Preferences.WhenSaved());
        game.Advance(0.5);
        Assert.IsType<ShopAdRewardsScreen>(game.TopScreen);
    }

    [Fact]
    public void Prices_wait_until_the_level_is_left()
    {
        using var game = new RunningGame((_, number) => number == 3);
        game.OpenLevel();
        var prices = game.Get<CoinsHelper>();
        var price = prices.GetPrice("item_revive");

        // Two sets of values arrive during the level, price + 1 and then price + 2. Two braces in
        // a row would mark an inserted value in this kind of string, so the closing ones are kept
        // apart by spaces.
        for (var i = 1; i <= 2; i++) SDK.RemoteConfig.NewValuesFetched(JObject.Parse($$"""{"prices": {"item_revive": {"coins": {{price + i}} } } }"""));
        game.Advance(0.1);
        Assert.Equal(price, prices.GetPrice("item_revive"));

        game.Screens.Pop(animated: false).Forget();
        game.Advance(0.1);
        // Leaving the level brings in the latest values at once; the set in between is skipped.
        Assert.Equal(price + 2, prices.GetPrice("item_revive"));
    }
}
