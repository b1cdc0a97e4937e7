/*
 * Checks what an offer popup shows and what happens when its button is clicked. Show takes an
 * offer the whole way: it serves the Popup tree as a bundle, answers the campaign request with one
 * creative, triggers it and puts the finished popup on a stage. The nested Shop plays the game's
 * part, giving prices and accepting or refusing purchases. The tests find parts of the popup by
 * position, so the order of children in the tree matters.
 */
using Engine;

namespace Halvark.LiveOpsClient.Tests;

public class OfferTests
{
    /// <summary>
    /// Tests reach "Price" as child 1 and "Buy" as child 5, so a new part belongs after them. The
    /// internalName "offer" is the same as the internal_name in the layout of the answers. "Gets"
    /// has a slot for each of the two rewards in Show, "Got" has only one.
    /// </summary>
    internal const string Popup = """
        {"components": [{"type": "LiveOpsPopup"}], "children": [{"name": "Offer", "components": [{"type": "LiveOpsOfferContainerPopup", "internalName": "offer"}], "children": [
            {"name": "Badge", "components": [{"type": "BadgeOfferContainer"}, {"type": "Label"}]},
            {"name": "Price", "components": [{"type": "PriceOfferContainer"}, {"type": "Label"}]},
            {"name": "Before", "components": [{"type": "PreviousPriceOfferContainer"}, {"type": "Label"}]},
            {"name": "Gets", "components": [{"type": "RewardOfferContainer"}], "children": [
                {"components": [{"type": "RewardsItem"}, {"type": "Label"}]}, {"components": [{"type": "RewardsItem"}, {"type": "Label"}]}]},
            {"name": "Got", "components": [{"type": "PreviousRewardOfferContainer"}], "children": [{"components": [{"type": "RewardsItem"}, {"type": "Label"}]}]},
            {"name": "Buy", "box": {"size": [200, 100]}, "components": [{"type": "ButtonOfferContainer"}, {"type": "Button", "clicked": "OnBuyOfferUI"}]}]}]}
        """;

    /// <summary>
    /// In the "more_value" case 150 percent gives a badge of 50%, 1007 coins become 1510.5 and are
    /// shown as 1,510, and 3 pieces become 4.5 and are shown as 4. "Got" lists just the 1,007
    /// because it has a single slot. In a price cut the sale's price takes the place of 7.99, which
    /// moves to "Before".
    /// </summary>
    [Theory]
    [InlineData(""" "price_type": "store_product", "sale_type": "none" """, "Price 7.99; Gets 1,007; Gets 3; Buy")]
    [InlineData(""" "price_type": "store_product", "sale_type": "price_cut", "sale": {"price": {"store_product_id": "4.99"} } """,
        "Price 4.99; Before 7.99; Gets 1,007; Gets 3; Buy")]
    [InlineData(""" "price_type": "store_product", "sale_type": "more_value", "sale": {"percents": 150} """,
        "Badge 50%; Price 7.99; Gets 1,510; Gets 4; Got 1,007; Buy")]
    [InlineData(""" "price_type": "ads" """, "Gets 1,007; Gets 3; Buy")]
    public void The_price_and_the_sale_decide_what_is_seen(string offer, string expected)
    {
        using var player = new LiveOpsPlayer();
        var (_, popup) = Show(player, new Shop(), offer);

        // An active part without labels yields its bare name, which is how "Buy" gets into the
        // expected text; inactive parts yield nothing.
        var seen = popup.Object.Children[0].Children.Where(part => part.Active)
            .SelectMany(part => part.Below<Label>().Select(label => $"{part.Name} {label.Text}").DefaultIfEmpty(part.Name));
        Assert.Equal(expected, string.Join("; ", seen));
    }

    [Fact]
    public void An_offer_for_an_advert_waits_for_one_and_only_what_was_bought_is_told()
    {
        using var player = new LiveOpsPlayer();
        var shop = new Shop();
        var (creative, popup) = Show(player, shop, """ "price_type": "ads" """);
        var buy = popup.Object.Children[0].Children[5];
        player.Host.Click(buy);
        Assert.Equal(0, shop.Purchases);

        shop.HasCachedRewardedVideo = true;
        // A frame runs with the advert at hand before the next click is tried.
        player.Host.Frame(0.1);
        player.Host.Click(buy);
        player.Host.Advance(0.1);
        // The shop refuses this purchase, so the one campaign request is still that of the trigger
        // in Show. The accepted purchase below adds the second.
        Assert.Equal((1, 1), (shop.Purchases, Told()));
        shop.Accepts = true;
        player.Host.Click(buy);
        player.Host.Advance(1);

        Assert.Equal((2, 2), (shop.Purchases, Told()));
        Assert.Equal(creative.Id, (int)player.LastBody("/api/v1/campaigns")["triggers"]![0]!["arguments"]!["id"]!);

        int Told() => player.Requests.Count(request => request.Path == "/api/v1/campaigns");
    }

    [Fact]
    public void A_price_that_the_font_cannot_write_is_shown_with_the_code_of_its_currency()
    {
        using var player = new LiveOpsPlayer();
        var (_, popup) = Show(player, new Shop { Sign = "\u20C0" }, """ "price_type": "store_product" """);

        // The number is formatted in the current culture, so the expected text follows the
        // machine's decimal separator.
        Assert.Equal($"KGS {7.99m}", popup.Object.Children[0].Children[1].Get<Label>()!.Text);
    }

    /// <summary>
    /// Needs a player that has not started, because the answers must be in place before Start sends
    /// the first request. The offer is pasted in as further members of "value", so it comes without
    /// braces of its own. After the first campaign answer the rest are empty, and a purchase brings
    /// no second creative.
    /// </summary>
    static (Creative, LiveOpsPopupComponent) Show(LiveOpsPlayer player, Shop shop, string offer)
    {
        player.Client.LiveOpsProcessDelegate = shop;
        player.Answer("/api/v1/init", "{}").Answer("/api/v1/campaigns", $$$"""
            {"creatives": [{"id": 12, "internal_name": "Offer", "file": {{{player.Serve("offer", ("Offer", Popup))}}}, "layout": [
                {"type": "offer_container", "internal_name": "offer", "value": {"price": {"store_product_id": "7.99"},
                    "product": {"content": [{"item_type": "coins", "quantity": 1007}, {"item_type": "power_up_undo", "quantity": 3}]}, {{{offer}}} } }]}]}
            """, "{}");
        player.Start();
        player.Client.Trigger("saga_view");
        player.Host.Advance(1);
        var creative = player.Client.Creatives[0];
        var popup = player.Host.Complete(creative.ShowPopupAsync())!;
        player.Host.Show(new Template<Stage>(stage => new("Stage") { Box = { Anchors = Anchors.Fill }, Components = [stage] })).Object.Add(popup.Object);
        player.Host.Frame(0.1);
        return (creative, popup);
    }

    /// <summary>
    /// Has no behaviour; it only gives the template a component type to be built around.
    /// </summary>
    sealed class Stage : Component;

    /// <summary>Whose products are named like their prices.</summary>
    sealed class Shop : ILiveOpsProcessDelegate
    {
        public bool HasCachedRewardedVideo { get; set; }

        /// <summary>
        /// False unless a test sets it, so purchases are refused at first.
        /// </summary>
        public bool Accepts { get; set; }

        public string Sign { get; init; } = "";

        public int Purchases { get; private set; }

        public Task<bool> MakePurchase(ShopItem shopItem)
        {
            // Counted before the outcome is known, so refused attempts count too.
            Purchases++;
            return Task.FromResult(Accepts);
        }

        /// <summary>
        /// The id "7.99" gives the text "7.99" plus Sign and the amount 7.99. Ids must be numbers
        /// with a point, which the invariant culture reads alike on every machine; others throw.
        /// </summary>
        public LiveOpsStoreProductMetadata GetStoreProductMetadata(string storeProductId) =>
            new(storeProductId + Sign, decimal.Parse(storeProductId, System.Globalization.CultureInfo.InvariantCulture), "KGS");
    }
}
