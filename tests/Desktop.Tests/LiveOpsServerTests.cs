using Engine;
using Halvark;
using Halvark.LiveOpsClient;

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

        game.Host.Complete(client.Trigger("saga_view").Task);
        var shop = game.Host.Complete(client.LoadShopAsync());
        var events = game.Host.Complete(client.LoadEvents())!.Events;

        Assert.True(shop.RequestWasSuccessful);
        Assert.Equal(["coins_s", "mix_s", "help_s", "coins_m", "mix_m", "coins_l"], shop.Shop!.StoreProductIds);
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
        var now = DateTimeOffset.Parse(time).UtcDateTime;

        var e = Assert.Single(WeeklyEvents.At(game.Server, now)).ToObject<EventModel>()!;
        var lastWeek = Assert.Single(WeeklyEvents.At(game.Server, now.AddDays(-7))).ToObject<EventModel>()!;
        var shop = Catalogue.Of(game.Server, now).ToObject<Shop>()!;

        Assert.Equal(type, e.TypeKey);
        Assert.NotEqual(lastWeek.Id, e.Id);
        Assert.Equal(sale, shop.Sections["collapsed_view"].Items.Single(item => item.ProductId == "coins_s").SaleType);
    }
}
