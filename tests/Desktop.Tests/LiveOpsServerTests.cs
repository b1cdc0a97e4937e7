/*
 * Tests what the server offers beyond the levels: shop, weekly events, campaigns and their popups.
 * Some tests go through a LiveOps client in a running game, where Init comes first and triggers
 * then fill Creatives. Others call WeeklyEvents, Catalogue and Campaigns directly with a time of
 * their own and never start the game.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json.Linq;

namespace Desktop.Tests;

public class LiveOpsServerTests
{
    [Fact]
    public void The_shop_and_the_events_come_from_the_server()
    {
        using var game = new ServedGame().Start();
        var client = new LiveOps();
        client.Init(SDK.GameServer.InstallId).Forget();
        client.Trigger(new AppOpenTrigger());

        // Init was not awaited, so completing this trigger is what makes sure that the client is
        // ready before the shop is loaded.
        game.Host.Complete(client.Trigger("saga_view").Task);
        var shop = game.Host.Complete(client.LoadShopAsync());
        var events = game.Host.Complete(client.LoadEvents())!.Events;

        Assert.True(shop.RequestWasSuccessful);
        Assert.Equal(["coins_s", "mix_s", "help_s", "coins_m", "mix_m", "coins_l"], shop.Shop!.StoreProductIds);
        var products = shop.Shop.Sections["expanded_view"].Items;
        Assert.Equal(Enumerable.Range(1, 8), products.Select(product => int.Parse(product.ProductId!)));
        Assert.All(products, product => Assert.NotNull(game.Host.Complete(FileDownloader.Instance.DownloadSprite(product.ItemProduct!.ImageUrl))));
        // Each event has to be running at this moment by the real clock, since the client is given
        // no other time.
        Assert.All(events, e => Assert.InRange(DateTimeOffset.UtcNow.ToUnixTimeSeconds(), e.StartAt, e.EndAt!.Value));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("2026-03-01T23:59:59Z", "golden_tiles", SaleType.MoreValue)]
    [InlineData("2026-03-02T00:00:00Z", "level_express", SaleType.None)]
    [InlineData("2026-03-05T00:00:00Z", "golden_tiles", SaleType.None)]
    [InlineData("2026-03-07T00:00:00Z", "golden_tiles", SaleType.MoreValue)]
    public void Events_and_the_sale_follow_the_week(string time, string type, SaleType sale)
    {
        using var game = new ServedGame();
        // The cases lie on the edges of the week in UTC: the last second of Sunday, then the first
        // of Monday, Thursday and Saturday. Monday brings the level express, Thursday the golden
        // tiles and Saturday the sale, which still holds at the end of Sunday.
        var now = DateTimeOffset.Parse(time).UtcDateTime;

        var e = Assert.Single(WeeklyEvents.At(game.Server, now)).ToObject<EventModel>()!;
        var lastWeek = Assert.Single(WeeklyEvents.At(game.Server, now.AddDays(-7))).ToObject<EventModel>()!;
        var shop = Catalogue.Of(game.Server, now).ToObject<Shop>()!;

        Assert.Equal(type, e.TypeKey);
        // Each week has an event with an id of its own, so progress from last week cannot be taken
        // for this one's.
        Assert.NotEqual(lastWeek.Id, e.Id);
        Assert.Equal(sale, shop.Sections["collapsed_view"].Items.Single(item => item.Price!.StoreProductId == "coins_s").SaleType);
    }

    [Fact]
    public void Players_from_level_12_on_get_one_popup_a_day()
    {
        using var game = new ServedGame().Start();
        var client = new LiveOps();
        client.Init(SDK.GameServer.InstallId).Forget();

        // Whoever wins level after level sees the map again only here, with a new place and the daily challenge.
        Look(level: 11);
        Assert.Empty(client.Creatives);
        Look(level: 12);
        Look(level: 13);
        // Level 12 brought the first popup, and level 13 on the same day adds none.
        Assert.Single(client.Creatives);
        // Moving the last popup back by a day stands in for waiting, and the next look brings the
        // second one.
        game.Server.Accounts.Install(SDK.GameServer.InstallId).LastPopup -= TimeSpan.FromDays(1);
        Look(level: 13);

        Assert.Equal(["TrunkOffer", "News"], client.Creatives.Select(creative => creative.Model.InternalName));

        void Look(int level)
        {
            client.Trigger("saga_view", new() { ["current_saga_level"] = level });
            game.Host.Advance(1);
        }
    }

    [Fact]
    public void An_offer_is_a_sale_of_what_the_shop_has_under_its_name()
    {
        using var game = new ServedGame();
        var prices = JObject.Parse(File.ReadAllText(Path.Combine(game.Server.ContentFolder, "server", "store.json")))["prices"]!;
        // Products are kept by the key of their name, and those without one are left out.
        // ToDictionary throws if two share a key.
        var shop = Catalogue.Of(game.Server, default)["sections"]!["expanded_view"]!["items"]!
            .Where(item => item["product"]!["display_name_key"] != null).ToDictionary(item => (string)item["product"]!["display_name_key"]!);
        // Layouts are found at any depth of the campaigns. One counts as an offer if its title is
        // the name of a product in the shop.
        var offers = Campaigns.Load(game.Server, default).SelectTokens("$..layout")
            .Where(layout => Name(layout) is { } name && shop.ContainsKey(name)).ToList();

        // The fixed number keeps the test honest: if a renamed title matched nothing, the checks
        // below would have nothing to look at.
        Assert.Equal(3, offers.Count);
        Assert.All(offers, layout =>
        {
            var (sold, offered) = (shop[Name(layout)!], Part(layout, "offer")!);
            Assert.Equal(Content(sold), Content(offered));
            Assert.Equal(Price(sold), Price(offered));
            // The badge must fit both prices: a sale at 3 instead of 4 gives 100 - 75, so −25%.
            // The sign is a true minus and not a hyphen, and the number is rounded to whole
            // percent.
            if (Part(layout, "cut") is { } cut) Assert.Equal($"−{100 - (100 * Price(offered["sale"]!) / Price(offered)):0}%", cut["text"]);
        });

        double Price(JToken item) => (double)prices[(string)item["price"]!["store_product_id"]!]!;
        static JToken? Part(JToken layout, string name) => layout.FirstOrDefault(part => (string?)part["internal_name"] == name)?["value"];
        static string? Name(JToken layout) => (string?)Part(layout, "title")?["text_key"];
        static IEnumerable<string> Content(JToken item) => item["product"]!["content"]!.Select(part => $"{part["quantity"]} {part["item_type"]}").Order();
    }

    [Fact]
    public void Every_popup_of_the_server_can_be_shown_in_every_language()
    {
        using var game = new ServedGame().Start();
        var client = new LiveOps();
        client.Init(SDK.GameServer.InstallId).Forget();
        client.Trigger(new AppOpenTrigger());
        for (var i = 0; i < 4; i++)
        {
            client.Trigger("saga_view", new() { ["current_saga_level"] = 12 });
            game.Host.Advance(1);
            // Clearing the time of the last popup lifts the limit of one a day, so four rounds
            // bring four different popups.
            game.Server.Accounts.Install(SDK.GameServer.InstallId).LastPopup = default;
        }

        var lasting = Assert.Single(game.Host.Complete(client.LastingCreativeLoader.LoadLastingCreatives()));
        var piggyBank = game.Host.Complete(client.LoadPiggyBankCreativesAsync());

        var tooLong = new List<string>();
        // The creatives are copied into an array before the first is shown, so a change to the
        // client's list while they open and close cannot disturb the loop.
        string[] shown = [.. client.Creatives.Concat([lasting.Icon, lasting.Creative, .. piggyBank]).ToArray().Select(Show)];
        Assert.Equal(["TrunkOffer", "News", "TreatOffer", "PouchOffer", "PouchIcon", "PouchOffer", "JarIcon", "Jar"], shown);
        Assert.Empty(tooLong);
        Assert.Empty(game.Errors);
        // Closing the creatives has to give back every bundle they opened.
        Assert.Empty(game.Host.App.Bundles.Opened);

        string Show(Creative creative)
        {
            var name = "";
            foreach (var language in game.Host.App.Language.All)
            {
                // The language is set before the popup is made, so that its texts are built in it.
                game.Host.App.Language.Code = language.Code;
                var popup = game.Host.Complete(creative.ShowPopupAsync())!;
                game.Host.App.Scenes.Lasting.Root.Add(popup.Object);
                // A moment passes before measuring, so that the popup has been laid out with its
                // texts.
                game.Host.Advance(0.1);
                tooLong.AddRange(TextCheck.FindTooLong(popup.Object));
                name = popup.Object.Name;
                // The tree has a picture for each, the campaign only says how much of what.
                var offered = creative.Model.Layout.Select(part => part.Value).OfType<ShopItem>().SelectMany(item => item.ItemProduct!.ItemContent);
                // Item types are cut down to the names in the tree: power_up_undos would become
                // undo, and coins becomes coin. The order has to agree as well, and popups without
                // a container of prizes skip this check.
                if (popup.Object.Below<RewardOfferContainerComponent>().FirstOrDefault() is { } prizes)
                    Assert.Equal(offered.Select(item => item.ItemType!.Replace("power_up_", "").TrimEnd('s')), prizes.Object.Children.Select(prize => prize.Children[0].Name));
            }

            creative.Close();
            return name;
        }
    }
}
