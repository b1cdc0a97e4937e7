/*
 * Registers itself with LiveOps on construction and answers its requests out of the shop, the
 * advert manager and the store. Purchases are only started here and run on in TileShop, while
 * prices are read from the store's metadata.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Lets the server's popups sell through the shop.</summary>
public sealed class TileShopLiveOpsProcessDelegate : ILiveOpsProcessDelegate
{
    readonly TileShop shop;
    readonly ITileGameAdManager adManager;
    readonly TileInApps inApps;

    public TileShopLiveOpsProcessDelegate(TileShop shop, ITileGameAdManager adManager, TileInApps inApps, LiveOps liveOps)
    {
        (this.shop, this.adManager, this.inApps) = (shop, adManager, inApps);
        liveOps.LiveOpsProcessDelegate = this;
    }

    public bool HasCachedRewardedVideo => adManager.HasCachedRewardedVideo;

    /// <summary>Always true: how it ended is shown by the shop.</summary>
    public Task<bool> MakePurchase(ShopItem shopItem)
    {
        // Items priced in adverts start a video, all others a payment; both are marked as coming
        // from an offer.
        if (shopItem.PriceType == PriceType.Ads) shop.StartWatchAd(shopItem, PurchaseScreenType.Offer);
        else shop.StartPurchase(shopItem, PurchaseScreenType.Offer);
        return Task.FromResult(true);
    }

    public LiveOpsStoreProductMetadata GetStoreProductMetadata(string storeProductId)
    {
        if (inApps.GetProductMetadata(Product.InStore(storeProductId)) is { } price)
            return new(price.GetLocalizedPriceWithIsoCode(), price.LocalizedPrice, price.GetLocalizedIsoCode());
        // Reached when the store has no metadata for the id: the caller then gets empty texts and
        // 0, not null.
        Log.Warning($"GetStoreProductMetadata : IAP not initialized for product {storeProductId}");
        return new("", 0, "");
    }
}
