/*
 * Checks which shop products may be sold for money, what a shop bundle shows for them, and which
 * ids the catalogue passes to the store. The first test drives TileInApps against the nested
 * Store, which answers within the same call and notes the ids it is asked for. The bundle tests
 * create a ShopBundle from its template inside a running game, fill it with SetBundleValue and
 * read the resulting scene objects. The last test feeds TileShopCatalog a ready-made shop through
 * a fake manager.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles.Tests;

public class ProductTests
{
    [Fact]
    public void Only_what_can_be_delivered_is_sold_for_money()
    {
        using var host = new TestHost();
        host.Frame(0);
        var store = new Store();
        var inApps = new TileInApps(store);
        inApps.InitializeStorePurchasing(["a"]);

        // A product needs both an id the store knows and rewards that can all be delivered: one
        // undeliverable reward spoils it even next to coins, and "b" fails because the store was
        // initialised with "a" alone.
        Assert.True(inApps.IsTheProductAvailableForPurchase(Sold("a", "coins", "power_up_undo")));
        Assert.False(inApps.IsTheProductAvailableForPurchase(Sold("a", "coins", "booster_transform")));
        Assert.False(inApps.IsTheProductAvailableForPurchase(Sold("b", "coins")));

        // The new id "b" makes the store be asked again, with "a" still in the list. The second
        // refresh brings nothing new, so Asked stays at two entries.
        inApps.RefreshCatalog([Sold("a"), Sold("b")]);
        inApps.RefreshCatalog([Sold("b")]);
        Assert.Equal(["a", "a b"], store.Asked);

        static Product Sold(string id, params string[] rewards) =>
            new() { Type = Product.TypePurchase, StoreId = id, Rewards = [.. rewards.Select(type => new Reward { RewardType = type })] };
    }

    [Fact]
    public void Several_things_for_an_advert_have_a_button_that_shows_it()
    {
        using var game = new RunningGame();
        var watched = "";
        var bundle = ShopBundle.BundleTemplate.Create();
        bundle.WatchAdPressed = id => watched = id;
        bundle.SetBundleValue(new() { IAPProduct = new(), LiveOpsProduct = new() { ProductId = "7", PriceType = PriceType.Ads } }, "", "", 0);

        // Single throws unless exactly one button is active, so a price button left visible beside
        // the advert button fails here too.
        var shown = bundle.Object.Below<Halvark.UI.HalvarkButton>().Single(button => button.Object.Active);
        shown.Clicked!();
        Assert.Equal("7", watched);
    }

    [Theory]
    [InlineData("PLN 119,99", "PLN 139,99")]
    [InlineData("IDR 79000,00", "IDR 129000,00")]
    public void Both_prices_of_a_cut_stay_on_their_button(string price, string oldPrice)
    {
        using var game = new RunningGame();
        foreach (var template in (Template<ShopBundle>[])[ShopBundle.BundleTemplate, ShopBundle.SingleItemTemplate])
        {
            var bundle = template.Create();
            game.TopScreen.Object.Add(bundle.Object);
            bundle.SetBundleValue(new() { IAPProduct = new(), LiveOpsProduct = new() { SaleType = SaleType.PriceCut } }, price, oldPrice, 20);
            game.Advance(0.1);
            var button = bundle.Object.Below<Halvark.UI.HalvarkButton>().Single().Object;
            // Half the button less a margin of 20: a button 300 wide leaves 130 on either side of
            // its middle. A label's offset plus half its width must fit in that, and the lower
            // bound of 1 rejects a centred label without width.
            var room = button.Box.Rect.Width / 2 - 20;
            Assert.All(button.Below<Label>(), label => Assert.InRange(MathF.Abs(label.Object.WorldPosition.X - button.WorldPosition.X) + label.Min.X / 2, 1, room));
        }
    }

    [Theory]
    [InlineData("shop/for_you", "For you!")]
    [InlineData("shop/of_the_future", null)]
    public void A_label_of_the_catalogue_is_shown_once_it_has_a_text(string key, string? shown)
    {
        using var game = new RunningGame();
        var bundle = ShopBundle.SingleItemTemplate.Create();
        game.TopScreen.Object.Add(bundle.Object);
        bundle.SetBundleValue(new() { IAPProduct = new(), LiveOpsProduct = new() { LabelKey = key } }, "$1", "", 0);
        // With an unknown key no LocalisedLabel is found, and the null runs through the whole
        // chain to match the expected null.
        Assert.Equal(shown, bundle.Object.Below<LocalisedLabel>().SingleOrDefault()?.Object.Get<Label>()!.Text);
    }

    [Fact]
    public void The_store_is_also_asked_for_the_price_before_a_cut()
    {
        var manager = Fake.Of<ILiveOpsManager>(Task.FromResult<Shop?>(new Shop
        {
            ConfigRef = "shop",
            Sections = new()
            {
                ["one"] = new()
                {
                    Items =
                    [
                        new() { PriceType = PriceType.PriceReal, Price = new() { StoreProductId = "r" }, SaleType = SaleType.PriceCut, Sale = new() { Price = new() { StoreProductId = "s" } } },
                        new() { PriceType = PriceType.PriceReal, Price = new() { StoreProductId = "s" } },
                        new() { PriceType = PriceType.PriceInGame },
                    ],
                },
            },
        }));
        var catalogue = new TileShopCatalog(manager);

        Assert.True(catalogue.RefreshCatalog().Result);

        // The first item gives its sale price "s" and then its former price "r"; the second item's
        // "s" is a duplicate and is dropped, and the in-game price has no store id.
        Assert.Equal(["s", "r"], catalogue.BuildCatalogProductIds());
        Assert.Equal(["paid", "paid", ""], catalogue.Products.Select(product => product.IAPProduct.Type));
    }

    /// <summary>
    /// Plays the store and its controller at once, so Initialize can hand itself to the listener.
    /// Known ids add up over several calls, and Find returns null for an id that was never asked
    /// for.
    /// </summary>
    sealed class Store : IStorePurchasing, IStoreController
    {
        readonly HashSet<string> products = [];

        public List<string> Asked { get; } = [];

        public void Initialize(IStoreListener listener, IReadOnlyCollection<string> productIds)
        {
            Asked.Add(string.Join(' ', productIds));
            products.UnionWith(productIds);
            listener.OnInitialized(this);
        }

        public StoreProduct? Find(string storeProductId) => products.Contains(storeProductId) ? new(storeProductId, null) : null;

        public void InitiatePurchase(string storeProductId) { }

        public void ConfirmPendingPurchase(StoreProduct product) { }
    }
}
