/*
 * Compares the store's localized prices of the offer's current and regular products, and shows the
 * cut in percent on the first label below it. It hides itself when that is not above 0.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Tells by how much an offer is cheaper than usual, unless it has another badge.</summary>
public sealed class TilePriceCutOfferContainerComponent : BaseOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        // Both conditions must hold; otherwise 0 stands for no cut and the store is not asked.
        var percent = value is { SaleType: SaleType.PriceCut, Label: Product.LabelNone }
            ? ProductMetadataExt.GetPriceCutPercent(PriceOf(value.CurrentPrice), PriceOf(value.Price))
            : 0;
        Object.Active = percent > 0;
        if (percent > 0) Object.Below<LocalisedLabel>(inactive: true).FirstOrDefault()?.Set("Param0", $"{percent}");

        float PriceOf(ShopItemPrice? price) => (float)liveOpsProcessDelegate.GetStoreProductMetadata(price?.StoreProductId ?? "").LocalizedPrice;
    }
}
