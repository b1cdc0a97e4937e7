/*
 * Shows price and size of a pack for the booster type in its intent and carries out the purchase.
 * OnScreenLoaded reads the prices into priceCoins and amount, which Buy uses later. Buy takes the
 * coins, adds the boosters, logs, plays the coin flight and the icon's bounce, and then leaves.
 * isBuying covers all that follows the payment and holds off both a second purchase and the close
 * button.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Sells a pack of one booster for coins.</summary>
public sealed class PopupBoosterShop : UIScreen<PurchaseBoosterIntent>
{
    const float IconSize = 420;

    static readonly Clip<PopupBoosterShop> Bought = new("Bought", 0.45f)
    {
        Tracks = [new((popup, scale) => popup.iconObject.Scale = new(scale), new Curve(new(0, 1), new(0.14f, 1.15f), new(0.45f, 1)))],
    };

    public static readonly Template<PopupBoosterShop> Template = new(popup =>
    {
        popup.balanceBar = CoinsBalanceBar.Template.Create();
        popup.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        var price = Pieces.Button("Buy", ButtonStyle.Green, new(560, 166), popup.OnBuyButtonClick,
            Pieces.Picture(Art.Coin, 92, position: new(-96, 4)),
            Texts.Place(popup.buttonPrice = Texts.On(ButtonStyle.Green, 76), null, Anchors.Fill, new(-240, -30), new(56, 4)));
        var root = PopupFrame.Build(popup, new(960, 944), PopupFrame.Title(null, popup.title = Texts.Title()), popup.OnCloseButtonClicked,
            new("Rays") { Box = { Size = new(760, 760), Position = new(0, 90) }, Components = [new Image { Sprite = Art.Rays, Color = Inks.Sun.WithAlpha(0.35f) }] },
            popup.iconObject = new("Icon")
            {
                Box = { Size = new(IconSize, IconSize), Position = new(0, 130) },
                Components = [popup.icon = new Image()],
                Children = [Pieces.Badge(popup.counterText = Texts.Value(48), new(150, -120), 96)],
            },
            Texts.Place(Texts.Sentence(40), "boosters/booster_transform/description", Anchors.Bottom, new(800, 110), new(0, 284)),
            price.At(Anchors.Bottom, 0, 92));
        // Texts.Place made this label with a term that only serves until loading, so it is found
        // by the start of that term; OnScreenLoaded then sets the one for the real type. Changing
        // the prefix in the template would break the search.
        popup.description = root.Below<LocalisedLabel>().Last(label => label.Term.StartsWith("boosters/", StringComparison.Ordinal));
        root.Add(new ClipPlayer(Bought));
        root.Add(popup.balanceBar.Object.At(Anchors.TopLeft, 30, -38));
        root.Add(popup.coinsAnimator.Object);
        return root;
    });

    [Service] readonly IInventory inventory = null!;
    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly BoostersAnalytics analytics = null!;
    [Service] readonly CurrencyAnalytics currencyAnalytics = null!;
    [Service] readonly EconomyConfig economyConfig = null!;
    Label title = null!, buttonPrice = null!, counterText = null!;
    LocalisedLabel description = null!;
    Image icon = null!;
    SceneObject iconObject = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;
    /// <summary>
    /// The price is for the whole pack: at a price of 900 and an amount of 3, Buy takes 900 coins
    /// once and adds 3 boosters.
    /// </summary>
    int priceCoins, amount;
    bool isBuying;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        var type = Intent.BoosterType;
        title.Text = App.Current.Language.Translate($"Items/{type}") ?? "";
        description.Term = $"boosters/{type}/description";
        icon.Sprite = Art.Item(type);
        // The entry for coins is required, as the indexer fails without it; a missing quantity
        // counts as 1.
        var prices = economyConfig.PricesConfig.GetPricesForItemType(type);
        (priceCoins, amount) = (prices[InventoryItemIds.Coins], prices.GetValueOrDefault("quantity", 1));
        (buttonPrice.Text, counterText.Text) = (Texts.Number(priceCoins), Texts.Number(amount));
        balanceBar.Show(true);
        analytics.LogBoosterPurchasePopupShow(type);
    }

    void OnBuyButtonClick() => Buy().Forget();

    void OnCloseButtonClicked()
    {
        // Once the coins are paid, Buy closes the popup itself after its animations.
        if (isBuying) return;
        analytics.LogBoosterPurchasePopupInteraction(BoostersAnalytics.InteractionType.Close, null);
        Close();
    }

    async Task Buy()
    {
        if (isBuying) return;
        analytics.LogBoosterPurchasePopupInteraction(BoostersAnalytics.InteractionType.Purchase, Intent.BoosterType);
        // If the coins cannot be taken, nothing is added and the popup stays open; isBuying is
        // still false, so the player can try again.
        if (!inventory.Remove(InventoryItemIds.Coins, priceCoins)) return;
        // Set before the first await, so a second tap during the animation returns at the top and
        // pays nothing.
        isBuying = true;
        try
        {
            // The boosters are handed over before the animation, so a player who leaves early
            // still has them.
            inventory.Add(Intent.BoosterType, amount);
            currencyAnalytics.LogBoosterPurchaseByCoins(Intent.BoosterType, BoostersAnalytics.BoosterPurchaseScreenName);
            TileGameAnalytics.LogPurchaseItemWithCoins(
                Intent.BoosterType, amount, inventory.GetItemCount(Intent.BoosterType), BoostersAnalytics.BoosterPurchaseScreenName, gameModel.GetGameStateData());
            // Coins = 1 belongs to the animation only; the full price has been paid above.
            await coinsAnimator.DoAnimation(FlyingCoinAnimParams.Payment with { Coins = 1 }, balanceBar.FlyingCoinsTarget, iconObject, playSound: true).OrGoOn();

            // The player may have left it with the back key.
            if (!this.Exists()) return;
            Object.Get<ClipPlayer>()!.Play(Bought.Name);
            // Leaves the 0.45 s bounce time to finish before the popup goes.
            await Wait.Seconds(Bought.Length);
        }
        finally
        {
            // Runs after an early return or an exception as well, so the popup cannot stay locked.
            isBuying = false;
        }

        // Not reached when the popup was gone after the coin flight, as the return above ends the
        // method.
        Leave();
    }
}
