/*
 * Checks when the stored shop catalogue and events are used in place of the server's, and how
 * forgiving the reading of JSON is. The first three tests use Restart to begin a new run on what
 * the last one stored, with answers registered afresh for each run. The other two read JSON text
 * directly, without a client.
 */
namespace Halvark.LiveOpsClient.Tests;

public class ShopAndEventsTests
{
    [Fact]
    public void The_stored_catalogue_serves_until_the_server_answers_and_no_failure_wipes_it()
    {
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", "{}").Answer("/api/v1/catalog", """{"catalog": {"id": 7}}""", "");
        player.Start();
        player.Host.Complete(player.Client.LoadShopAsync());
        // The second request finds no network, so the catalogue already in memory is returned and
        // marked as not successful.
        Assert.Equal(new(player.Client.Shop, false), player.Host.Complete(player.Client.LoadShopAsync()));

        player.Restart();
        player.Answer("/api/v1/init", "{}").Answer("/api/v1/catalog", "");
        player.Start();
        // Here the player is introduced but the catalogue request fails, and the load gives null.
        // The next run shows that the stored copy was left alone.
        Assert.Equal(new(null, false), player.Host.Complete(player.Client.LoadShopAsync()));

        player.Restart();
        // With no answers registered the introduction fails as well, and the load falls back on
        // the catalogue stored in the first run.
        player.Start();
        Assert.Equal(7, player.Host.Complete(player.Client.LoadShopAsync()).Shop!.Id);
    }

    [Fact]
    public void Stored_events_serve_until_the_server_answers()
    {
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", "{}").Answer("/api/v1/events/current", """{"events": [{"event_id": 3}]}""");
        var events = player.Client.LoadEvents();
        player.Host.Advance(2);
        // Nothing is stored and the client has not been started, so the load stays open and does
        // not end empty.
        Assert.False(events.IsCompleted);
        player.Start();
        Assert.Equal(3, Assert.Single(player.Host.Complete(events)!.Events).Id);

        player.Restart();
        player.Answer("/api/v1/init", 1, "{}").Answer("/api/v1/events/current", """{"events": [{"event_id": 4}]}""", "");
        // Called directly because Start would let a second pass, in which the introduction would
        // be answered. The stored event must come before that, within 0.1 seconds.
        player.Client.Init("install-1");
        Assert.Equal(3, player.Host.Complete(player.Client.LoadEvents(), within: 0.1)!.Events[0].Id);
        player.Host.Advance(2);
        // Event 4 has replaced the stored one by now, and a further request, which would find no
        // network, must not undo that.
        Assert.Equal(4, player.Host.Complete(player.Client.LoadEvents())!.Events[0].Id);
    }

    [Fact]
    public void Stored_events_that_are_over_do_not_keep_new_ones_away()
    {
        using var player = new LiveOpsPlayer();
        // Taken from the host's clock, which the test moves, and not from the machine's. Start
        // uses up one of the three seconds and the Advance below passes the end.
        var end = player.Host.App.Clock.GetUtcNow().ToUnixTimeSeconds() + 3;
        player.Answer("/api/v1/init", "{}").Answer("/api/v1/events/current", $$"""{"events": [{"event_id": 3, "end_at": {{end}}}]}""");
        player.Start();
        player.Host.Complete(player.Client.LoadEvents());
        player.Host.Advance(3);

        player.Restart();
        player.Answer("/api/v1/init", 8, "{}").Answer("/api/v1/events/current", """{"events": [{"event_id": 4}]}""");
        player.Client.Init("install-1");
        // A stored event that still ran would come back at once; as it is over, the load waits out
        // the eight seconds of the introduction for the server's.
        Assert.Equal(4, player.Host.Complete(player.Client.LoadEvents())!.Events[0].Id);
    }

    [Fact]
    public void One_mistake_does_not_cost_the_catalogue()
    {
        var shop = JSON.Deserialize<Shop>("""
            {"id": null, "config_ref": "shop_1", "sections": {"odd": 5, "none": null, "main": {"items": [
                {"product_id": "no price", "price_type": "store_product", "sale": {"percents": 150, "items_rounding_type": "round_sideways"}},
                {"product_id": "no number", "sale": {"percents": "many"}},
                null,
                {"product_id": "new kinds", "price_type": {"a": [1]}, "sale_type": "swap", "price": {"store_product_id": "x", "value": 149.9}},
                {"product_id": "cut", "price_type": "store_product", "price": {"store_product_id": "a"}, "sale": {"price": {"store_product_id": "b"}}},
                {"product_id": "same", "price_type": "store_product", "price": {"store_product_id": "a"}, "sale": {"price": {"store_product_id": "a"}},
                    "product": {"image_url": "/etc/passwd"}}
            ]}}}
            """)!;

        var items = Assert.Single(shop.Sections).Value.Items;
        // The null item and the one whose percents are no number are dropped alone, as are the
        // sections that are not objects. Missing prices and unknown kinds do not cost an item.
        Assert.Equal(["no price", "new kinds", "cut", "same"], items.Select(item => item.ProductId));
        // Each id appears once, though "a" is used by two items. "x" is missing because the price
        // type of its item was not understood.
        Assert.Equal(["a", "b"], shop.StoreProductIds);
        Assert.Equal((150, RoundingType.None), (items[0].Sale!.Percents, items[0].Sale!.RoundingType));
        // Unknown kinds become None, and 149.9 loses its fraction and is not rounded up.
        Assert.Equal((PriceType.None, SaleType.None, 149), (items[1].PriceType, items[1].SaleType, items[1].Price!.GameCurrency));
        Assert.Equal("b", items[2].CurrentPrice!.StoreProductId);
        Assert.Null(items[3].ItemProduct!.ImageUrl);
    }

    [Fact]
    public void What_only_the_game_understands_is_kept_as_it_came()
    {
        const string Item = """{"item_type":"chest","quantity":1,"payload":{"since":"2026-03-02T00:00:00Z","content":[{"quantity":1.50}]}}""";

        // The added spaces and line breaks fall between tokens only, and must be gone from the
        // payload. The date has to stay the text it was, while 1.50 is written as 1.5.
        var item = JSON.Deserialize<ItemContent>(Item.Replace(",", " ,\n"))!;

        Assert.Equal("""{"since":"2026-03-02T00:00:00Z","content":[{"quantity":1.5}]}""", item.Payload);
        Assert.Equal(Item.Replace("1.50", "1.5"), JSON.Serialize(item));
    }
}
