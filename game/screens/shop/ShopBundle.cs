/*
 * Draws one shop product as a card, either wide with a title and several kinds of items, or narrow
 * for a single kind. Both templates call the same helper methods, which create the parts and store
 * them in fields, so the card must be built before SetBundleValue can fill it. SetBundleValue
 * keeps the product, switches between the price button and the advert button, and sets amounts,
 * prices and ribbon. A tap on either button passes the product's id to one of two callbacks,
 * chosen by the price type.
 */
using System.Numerics;
using Engine;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>One product: what it is, what it holds and what it costs.</summary>
public sealed class ShopBundle : Component
{
    /// <summary>For products with several kinds of items: over the whole width.</summary>
    public static readonly Template<ShopBundle> BundleTemplate = new(bundle =>
    {
        bundle.titleText = new();
        // Has to be set before the object is put together, because its children are taken from
        // this array.
        bundle.items = Items(ShopIconTextItem.CreateTall);
        return new("Bundle")
        {
            Box = { Size = new(1000, 448) },
            Components = [bundle, new Image { Sprite = Art.GoldCard }],
            Children =
            [
                new("Rays") { Box = { Size = new(360), Position = new(-300, 0) }, Components = [new Image { Sprite = Art.Rays, Color = Color.White.WithAlpha(0.35f) }] },
                bundle.Picture(320, new(-300, 0)),
                bundle.titleContainer = new("Title")
                {
                    Box = { Size = new(560, 76), Position = new(170, 148) },
                    Components = [Texts.On(ButtonStyle.Sea, 52), bundle.titleText],
                },
                new("Items")
                {
                    Box = { Size = new(560, 148), Position = new(170, 27) },
                    Components = [new Row { Gap = new(12, 0), Align = Anchors.Center }],
                    Children = [.. bundle.items.Select(item => item.View.Object)],
                },
                bundle.BuyButton(new(400, 124), 64, new(170, -118)),
                bundle.WatchAdButton(new(400, 124), new(170, -118)),
                bundle.DealLabel(new(-300, 206)),
            ],
        };
    });

    public static readonly Template<ShopBundle> SingleItemTemplate = new(bundle =>
    {
        bundle.items = Items(ShopIconTextItem.CreateWide);
        // The views all lie on the same spot. Show hides those without an amount, so the card
        // suits a product with one kind of item.
        foreach (var item in bundle.items) item.View.Object.Box.Position = new(0, -46);
        return new("Product")
        {
            Box = { Size = new(318, 436) },
            Components = [bundle, new Image { Sprite = Art.Card }],
            Children =
            [
                new("Light") { Box = { Size = new(270, 210), Position = new(0, 92) }, Components = [new Image { Sprite = Art.Glow, Color = Inks.Sun }] },
                bundle.Picture(176, new(0, 92)),
                .. bundle.items.Select(item => item.View.Object),
                bundle.BuyButton(new(280, 112), 50, new(0, -140)),
                bundle.WatchAdButton(new(280, 112), new(0, -140)),
                bundle.DealLabel(new(0, 208)),
            ],
        };
    });

    Image bundleBackground = null!;
    /// <summary>
    /// Null in the single-item card, which has no title; SetBundleValue checks for that.
    /// </summary>
    SceneObject? titleContainer;
    LocalisedLabel? titleText;
    (string Type, ShopIconTextItem View)[] items = [];
    SceneObject buttonBuy = null!;
    SceneObject buttonWatchAd = null!;
    Label priceValue = null!;
    /// <summary>
    /// The full text size given to BuyButton, from which SetBundleValue works out the size shown.
    /// </summary>
    float priceSize;
    Label oldPriceValue = null!;
    SceneObject oldPriceContainer = null!;
    SceneObject dealLabelContainer = null!;
    LocalisedLabel dealLabelLocalize = null!;
    TileShopProduct product = null!;

    public Action<string>? BundlePressed { get; set; }

    public Action<string>? WatchAdPressed { get; set; }

    /// <param name="oldPrice">Empty where nothing is cheaper than usual.</param>
    public void SetBundleValue(TileShopProduct product, string price, string oldPrice, int priceCutPercent)
    {
        // Set first, because Show reads the product from this field.
        this.product = product;
        var item = product.LiveOpsProduct;
        // Puts the game's own picture back at each call, so SetPicture has to come after this one
        // to last.
        bundleBackground.Sprite = item.PriceType == PriceType.Ads ? Art.Film : Art.Chest;
        if (titleContainer != null) titleContainer.Active = !string.IsNullOrEmpty(item.ItemProduct?.DisplayNameKey);
        if (titleText != null) titleText.Term = item.ItemProduct?.DisplayNameKey ?? "";
        foreach (var (type, view) in items) Show(view, type);

        var isForAd = item.PriceType == PriceType.Ads;
        buttonBuy.Active = !isForAd;
        buttonWatchAd.Active = isForAd;
        priceValue.Text = price;
        // Shrinks the price beside an old one: 64 becomes 42.24 and 50 becomes 33. Starting from
        // priceSize, repeated calls do not shrink it further.
        priceValue.Size = priceSize * (oldPrice == "" ? 1 : 0.66f);
        oldPriceContainer.Active = oldPrice != "";
        oldPriceValue.Text = oldPrice;
        SetDealLabel(item, priceCutPercent);
    }

    /// <summary>Until it has come, a picture of the game's own stands there.</summary>
    public void SetPicture(Sprite picture) => bundleBackground.Sprite = picture;

    /// <summary>
    /// Both buttons lead here. A callback that is not set is skipped, and a product without an id
    /// is reported as an empty string.
    /// </summary>
    void OnBuyClick() => (product.LiveOpsProduct.PriceType == PriceType.Ads ? WatchAdPressed : BundlePressed)?.Invoke(product.LiveOpsProduct.ProductId ?? "");

    /// <summary>
    /// Makes a view for coins and for each power-up kind, whether or not the product holds them;
    /// the amounts decide later which are seen.
    /// </summary>
    static (string, ShopIconTextItem)[] Items(Func<Sprite, ShopIconTextItem> create) =>
        [(RewardTypes.Coins, create(Art.Coin)), .. PowerUpKinds.All.Select(kind => (kind.RewardType, create(kind.Icon)))];

    void Show(ShopIconTextItem view, string itemType)
    {
        var item = product.LiveOpsProduct;
        // Adds up the entries of this type, so two of 50 count as 100. Without an item product the
        // amount is 0, which hides the view.
        var amount = item.ItemProduct?.ItemContent.Where(content => content.ItemType == itemType).Sum(content => content.Quantity) ?? 0;
        // In a MoreValue sale the sale quantity is the main number and the catalogue's amount
        // becomes the old one.
        if (item is { SaleType: SaleType.MoreValue, Sale: { } sale }) view.Show(SaleRewardsConverter.GetSaleQuantity(sale, amount), amount);
        else view.Show(amount);
    }

    /// <summary>A label of the catalogue's own comes first, also an empty one, or one that has no text yet.</summary>
    void SetDealLabel(ShopItem item, int priceCutPercent)
    {
        // The first match wins, so a label of its own outranks any sale. A MoreValue sale with
        // Percents at 150 gives "50"; a price cut of 0 falls through to the empty term.
        var (term, number) = item switch
        {
            { LabelKey: { } own } => (App.Current.Language.Translate(own) == null ? "" : own, null),
            { SaleType: SaleType.MoreValue, Sale: { } sale } => ("shop/more_value", $"{sale.Percents - 100}"),
            { SaleType: SaleType.PriceCut } when priceCutPercent > 0 => ("shop/price_cut", $"{priceCutPercent}"),
            _ => ("", (string?)null),
        };
        // An empty term takes the whole ribbon away, not just its text.
        dealLabelContainer.Active = term != "";
        dealLabelLocalize.Term = term;
        if (number != null) dealLabelLocalize.Set("Param0", number);
    }

    SceneObject Picture(float size, Vector2 position) =>
        new("Picture") { Box = { Size = new(size), Position = position }, Components = [bundleBackground = new() { Fit = ImageFit.KeepRatio }] };

    /// <summary>
    /// Sets the price fields while building, so SetBundleValue relies on it having run. The old
    /// price gets half the text size, 32 for 64, and comes before the current price in the column.
    /// </summary>
    SceneObject BuyButton(Vector2 size, float textSize, Vector2 position)
    {
        priceSize = textSize;
        oldPriceContainer = ShopSaleLineRotator.StrikeOut(oldPriceValue = Texts.On(ButtonStyle.Green, textSize * 0.5f));
        buttonBuy = Pieces.Button("Buy", ButtonStyle.Green, size, OnBuyClick, new SceneObject("Price")
        {
            Box = { Anchors = Anchors.Fill, Position = new(0, 4), Size = new(-48, -16) },
            Components = [new Column { SizesChildren = true, Align = Anchors.Center }],
            Children = [oldPriceContainer, new("Now") { Box = { Size = default }, Components = [priceValue = Texts.On(ButtonStyle.Green, textSize)] }],
        });
        buttonBuy.Box.Position = position;
        return buttonBuy;
    }

    /// <summary>
    /// Both templates give it the size and place of the buy button, which works because
    /// SetBundleValue leaves just one of the two active.
    /// </summary>
    SceneObject WatchAdButton(Vector2 size, Vector2 position)
    {
        buttonWatchAd = WatchAdButtonView.Create(size, OnBuyClick);
        buttonWatchAd.Box.Position = position;
        return buttonWatchAd;
    }

    /// <summary>
    /// Starts hidden, and SetDealLabel shows it once there is a term.
    /// </summary>
    SceneObject DealLabel(Vector2 position) => dealLabelContainer = new("Deal")
    {
        Active = false,
        Degrees = new(0, 0, 3),
        Box = { Size = new(270, 74), Position = position },
        Components = [new Image { Sprite = Art.Ribbon }],
        Children = [new("Text") { Box = { Anchors = Anchors.Fill, Size = new(-76, -24), Position = new(0, 7) }, Components = [Texts.Title(34), dealLabelLocalize = new()] }],
    };
}
