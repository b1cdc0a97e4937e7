using Engine;
using Halvark;

namespace Tiles;

/// <summary>Covers the game until a purchase has ended.</summary>
public sealed class ShopPurchaseWaitScreen : ShopWaitingScreen
{
    public static readonly Template<ShopPurchaseWaitScreen> Template = new(Build);

    [Service] readonly TileInApps inApps = null!;

    /// <summary>A purchase can fail before the next frame.</summary>
    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        inApps.SuccessfulPurchase += OnSuccessfulPurchase;
        inApps.FailedPurchase += OnFailedPurchase;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        inApps.SuccessfulPurchase -= OnSuccessfulPurchase;
        inApps.FailedPurchase -= OnFailedPurchase;
    }

    void OnSuccessfulPurchase(StoreProduct product) => Leave();

    void OnFailedPurchase(StoreProduct? product, PurchaseFailureReason reason) => Leave();
}
