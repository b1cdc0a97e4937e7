/*
 * Builds the shop page from the catalogue that TileShop holds at that moment, so the catalogue has
 * to be loaded before this screen is pushed. OnScreenLoaded picks the first products and shows
 * them in the collapsed container; the button leads through OnShowMoreButtonPressed to ShowMore,
 * which fills the second container with the rest. Both go through DisplayShopBundles and
 * CreateBundle, which connect each bundle to the shop's purchase and advert methods. The field
 * first remembers what was shown, so that nothing is listed twice. While the screen is open the
 * game is blocked and paused, and OnClose lifts that again.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Halvark.UI;

namespace Tiles;

/// <summary>Lists what can be bought: a few products first, and all of them on demand.</summary>
public sealed class TileShopScreen : UIScreen<EmptyIntent>
{
    public const string ShopProductsCollapsedSectionKey = "collapsed_view";
    public const string ShopProductsExpandedSectionKey = "expanded_view";
    /// <summary>
    /// Names this screen's block and pause. Setting and lifting must use the same text, or the game
    /// would stay blocked.
    /// </summary>
    const string ShopOpenBlockReason = "shop_open";
    const int Columns = 3;
    const float HeaderHeight = 260;
    const float LeaveSeconds = 0.2f;
    const float AppearSeconds = 0.28f;
    const float SecondsBetweenRows = 0.06f;

    /// <summary>In the middle of the ribbon's height.</summary>
    public const float BalanceBarY = -80;

    public static readonly Template<TileShopScreen> Template = new(screen =>
    {
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        var shop = PageFrame.Build(screen, new() { Sprite = Art.Page },
            new("View")
            {
                Box = { Anchors = Anchors.Fill },
                Components = [new HitArea(), screen.scrollArea = new()],
                Children = [screen.scrollArea.Content = screen.Products()],
            },
            Awning(),
            screen.balanceBar.Object.At(Anchors.TopLeft, 30, BalanceBarY),
            new("Ribbon")
            {
                Box = { Anchors = Anchors.Top, Size = new(430, 140), Position = new(0, -66) },
                Components = [new Image { Sprite = Art.Ribbon }],
                Children = [Texts.Place(Texts.Title(66), "shop/title", Anchors.Fill, new(-150, -40), new(0, 14))],
            },
            Pieces.RoundButton("Close", ButtonStyle.Coral, 112, Art.Close, screen.Close).At(Anchors.TopRight, -20, -66));
        shop.Add(screen.shopOpenedSound);
        shop.Add(screen.shopClosedSound);
        return shop;
    });

    readonly SoundEffectPlayer shopOpenedSound = GameMixer.Player("coin");
    readonly SoundEffectPlayer shopClosedSound = GameMixer.Player("purse");
    ScrollArea scrollArea = null!;
    SceneObject collapsedProductsContainer = null!;
    SceneObject showMoreContainer = null!;
    SceneObject showMoreButton = null!;
    /// <summary>
    /// The products chosen on loading, which ShowMore leaves out of the second list.
    /// </summary>
    TileShopProduct[] first = [];
    /// <summary>
    /// Set on the first press and not reset.
    /// </summary>
    bool isExpanded;
    CoinsBalanceBar balanceBar = null!;
    [Service] readonly Container container = null!;
    [Service] readonly TileShop shop = null!;
    [Service] readonly TileInApps inApps = null!;
    [Service] readonly TileShopAnalyticsHelper shopAnalyticsHelper = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly IFileDownloader fileDownloader = null!;
    [Service] readonly Blocks blocks = null!;
    [Service] readonly GamePause gamePause = null!;

    public event Action? ShopWillClose;

    public override void OnClose()
    {
        // Undoes the block set in OnScreenLoaded, before the listeners of ShopWillClose are told.
        SetGameBlocked(false);
        shopClosedSound.Play();
        ShopWillClose?.Invoke();
        base.OnClose();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        adManager.HideBanner();
        SetGameBlocked(true);
        balanceBar.Show(true);

        var (collapsed, expanded) = (ProductsOf(ShopProductsCollapsedSectionKey), ProductsOf(ShopProductsExpandedSectionKey));
        // Falls back in steps: the collapsed section, else the expanded one, else the section of
        // the first product. An empty catalogue gives an empty array, as the null section then has
        // nothing to match.
        first = collapsed.Length > 0 ? collapsed : expanded.Length > 0 ? expanded : ProductsOf(shop.Products.FirstOrDefault()?.Section);
        // The button needs both sections. With 3 collapsed and 8 expanded products it is there;
        // with only expanded ones these are already in first, and nothing is left to unfold.
        showMoreButton.Active = collapsed.Length > 0 && expanded.Length > 0;
        showMoreContainer.Active = false;
        DisplayShopBundles(first, collapsedProductsContainer);
    }

    /// <summary>The map behind it is not seen, but would be drawn.</summary>
    void SetGameBlocked(bool isBlocked)
    {
        blocks.TileInputBlocks.AllTilesBlock.SetBlocked(ShopOpenBlockReason, isBlocked);
        gamePause.SetPause(isBlocked, ShopOpenBlockReason);
    }

    TileShopProduct[] ProductsOf(string? section) => [.. shop.Products.Where(product => product.Section == section)];

    void OnShowMoreButtonPressed()
    {
        // The button stays active while it fades out, so a second press could otherwise start
        // ShowMore again and add the rows twice.
        if (isExpanded) return;
        isExpanded = true;
        ShowMore().Forget();
    }

    /// <summary>What was there keeps its place. All others come in below it, where the button was.</summary>
    async Task ShowMore()
    {
        // Taken before the fade, so the logged time includes it.
        var start = App.Current.Clock.Time;
        await showMoreButton.Add(new UiGroup()).FadeTo(0, LeaveSeconds);
        // The screen may have been closed and destroyed during the fade.
        if (!this.Exists()) return;
        (showMoreButton.Active, showMoreContainer.Active) = (false, true);

        var products = ProductsOf(ShopProductsExpandedSectionKey);
        // Compares product ids, as a product may be listed in both sections. If A and B were shown
        // and the expanded section holds A, B, C and D, only C and D are added.
        DisplayShopBundles(products.Where(product => !Array.Exists(first, seen => seen.LiveOpsProduct.ProductId == product.LiveOpsProduct.ProductId)), showMoreContainer);
        // Each row starts 0.06 seconds after the one above it: the fourth waits 3 * 0.06 = 0.18
        // seconds.
        for (var i = 0; i < showMoreContainer.Children.Count; i++) Appear(showMoreContainer.Children[i], i * SecondsBetweenRows);
        // Logs the whole expanded section, including the products that were already on show.
        shopAnalyticsHelper.LogOpenShopScreen(products, (App.Current.Clock.Time - start).ToString(CultureInfo.InvariantCulture), isCollapsedView: false);

        static void Appear(SceneObject row, float delay)
        {
            // Each row grows from 0.85 to full size in 0.28 seconds, and is opaque after half of
            // that time.
            row.Scale = new(0.85f);
            row.ScaleTo(1, AppearSeconds).Delay(delay).Ease(Ease.OutBack);
            row.Add(new UiGroup { Alpha = 0 }).FadeTo(1, AppearSeconds / 2).Delay(delay);
        }
    }

    /// <summary>The large ones first, below them the others in rows.</summary>
    void DisplayShopBundles(IEnumerable<TileShopProduct> products, SceneObject parent)
    {
        // Heard on opening and again when the list unfolds, since both come through here.
        shopOpenedSound.Play();
        // The lookup asks once per product and keeps the catalogue's order within each group. A
        // missing key yields an empty sequence, so neither loop needs a check.
        var available = products.Where(product => inApps.IsTheProductAvailableForPurchase(product.IAPProduct)).ToLookup(TileShop.IsCombinedProduct);
        foreach (var product in available[true]) parent.Add(CreateBundle(ShopBundle.BundleTemplate, product));
        // Seven products make rows of 3, 3 and 1; a short last row is centred.
        foreach (var row in available[false].Chunk(Columns))
        {
            parent.Add(new SceneObject("Row")
            {
                Box = { Size = new(1000, 436) },
                Components = [new Row { Gap = new(23, 0), Align = Anchors.Center }],
                Children = [.. row.Select(product => CreateBundle(ShopBundle.SingleItemTemplate, product))],
            });
        }
    }

    SceneObject CreateBundle(Template<ShopBundle> template, TileShopProduct product)
    {
        var bundle = template.Create();
        // The bundle is created from its template here, so its components get their services by
        // hand. Inactive ones are included, because they may be switched on later.
        foreach (var component in bundle.Object.Below<Component>(inactive: true)) container.Inject(component);
        (bundle.BundlePressed, bundle.WatchAdPressed) = (shop.StartPurchase, shop.StartWatchAd);

        var item = product.LiveOpsProduct;
        var price = inApps.GetProductMetadata(product.IAPProduct);
        var (oldPrice, cut) = ("", 0);
        // Only a price cut has an old price. It comes from a second store product, the one named
        // by the item's own price; without metadata for it the catalogue's amount is written in
        // dollars, so 4.99 becomes $4.99 where the culture uses a point.
        if (item.SaleType == SaleType.PriceCut)
        {
            var regular = inApps.GetProductMetadata(Product.InStore(item.Price?.StoreProductId));
            oldPrice = regular?.GetLocalizedPriceWithIsoCode() ?? $"${item.Price?.Currency:F2}";
            // A price that the store does not know goes in as 0.
            cut = ProductMetadataExt.GetPriceCutPercent((float)(price?.LocalizedPrice ?? 0), (float)(regular?.LocalizedPrice ?? 0));
        }

        bundle.SetBundleValue(product, price?.GetLocalizedPriceWithIsoCode() ?? "N/A", oldPrice, cut);
        // Not awaited, so the bundle is shown at once and gets its picture when the download ends.
        ShowPicture().Forget();
        return bundle.Object;

        async Task ShowPicture()
        {
            var picture = await fileDownloader.DownloadSprite(item.ItemProduct?.ImageUrl);
            // The shop may have been closed during the download, and a download may yield nothing.
            if (picture != null && bundle.Exists()) bundle.SetPicture(picture);
        }
    }

    /// <summary>
    /// Also sets the three fields that OnScreenLoaded and ShowMore work with, so it has to run
    /// while the template is built. The sections start at height 0 and grow with their content.
    /// </summary>
    SceneObject Products() => new("Products")
    {
        Box = { Anchors = Anchors.FillTop },
        Components = [new Column { Padding = new(40, 60, 40, HeaderHeight), Gap = new(0, 40), Align = Anchors.Top }, new FitToContent { Height = true }],
        Children =
        [
            collapsedProductsContainer = Section("Collapsed"),
            showMoreContainer = Section("Expanded"),
            showMoreButton = Pieces.TextButton(ButtonStyle.Paper, new(520, 130), 48, "shop/show_more", OnShowMoreButtonPressed),
        ],
    };

    static SceneObject Section(string name) => new(name)
    {
        Box = { Size = new(1000, 0) },
        Components = [new Column { Gap = new(0, 34), Align = Anchors.Top }, new FitToContent { Height = true }],
    };

    static SceneObject Awning()
    {
        // The width follows from the count: 12 stripes side by side, centred at the top.
        const int stripes = 12;
        return new("Awning")
        {
            Box = { Anchors = Anchors.Top, Size = new(stripes * Art.Awning.Size.X, Art.Awning.Size.Y) },
            Components = [new Row(), new HitArea()],
            Children = [.. Enumerable.Range(0, stripes).Select(_ => new SceneObject("Stripe") { Box = { Size = new Vector2(Art.Awning.Size.X, Art.Awning.Size.Y) }, Components = [new Image { Sprite = Art.Awning }] })],
        };
    }
}
