using Engine;
using Halvark;

namespace Tiles;

/// <summary>Covers the game until the purchase has ended that it was opened for.</summary>
public sealed class ShopPurchaseWaitScreen : ShopWaitingScreen
{
    const float VanishSeconds = 0.16f;

    public static readonly Template<ShopPurchaseWaitScreen> Template = new(screen => Build(screen, new(screen) { IsAlone = true }));

    [Service] readonly TileInApps inApps = null!;
    [Service] readonly TileShop shop = null!;
    int purchaseNumber;

    /// <summary>The dimming vanishes, or the news go on with it.</summary>
    public override async Task StartCloseAnimation() => await Wait.Seconds(VanishSeconds);

    /// <summary>A purchase can fail before the next frame.</summary>
    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        purchaseNumber = shop.CurrentPurchase?.Number ?? 0;
        inApps.SuccessfulPurchase += OnPurchaseEnded;
        inApps.FailedPurchase += OnFailedPurchase;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        inApps.SuccessfulPurchase -= OnPurchaseEnded;
        inApps.FailedPurchase -= OnFailedPurchase;
    }

    void OnPurchaseEnded(StoreProduct product)
    {
        if (product.PurchaseNumber == purchaseNumber) Leave();
    }

    void OnFailedPurchase(StoreProduct product, PurchaseFailureReason reason) => OnPurchaseEnded(product);
}
