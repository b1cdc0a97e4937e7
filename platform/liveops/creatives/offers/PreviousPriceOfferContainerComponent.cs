namespace Halvark.LiveOpsClient;

/// <summary>What the player would pay without the price cut.</summary>
public sealed class PreviousPriceOfferContainerComponent : BasePriceOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        if (value.SaleType == SaleType.PriceCut) PopulatePrice(value.Price?.StoreProductId, liveOpsProcessDelegate);
        else Hide();
    }
}
