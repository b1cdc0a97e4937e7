/*
 * Shows the store's price for the offer's current price when its type is PriceReal, and hides the
 * object for other types.
 */
namespace Halvark.LiveOpsClient;

/// <summary>What the player pays now.</summary>
public sealed class PriceOfferContainerComponent : BasePriceOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        if (value.PriceType == PriceType.PriceReal) PopulatePrice(value.CurrentPrice?.StoreProductId, liveOpsProcessDelegate);
        else Hide();
    }
}
