/*
 * Appears only for a MoreValue sale and fills its rows through the base class, whose unchanged
 * HandleRewardQuantity leaves out the sale's percentage.
 */
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>What the player would get without the sale.</summary>
public sealed class TilePreviousRewardContainerComponent : TileBaseRewardOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        Object.Active = value.SaleType == SaleType.MoreValue;
        if (Object.Active) base.PopulateInternal(value, liveOpsProcessDelegate);
    }
}
