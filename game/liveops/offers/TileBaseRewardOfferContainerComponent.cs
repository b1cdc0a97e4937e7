/*
 * Matches each item row below the object with the offer's content by item type, hides rows without
 * a match and fills the others. Subclasses change the shown amount through HandleRewardQuantity.
 */
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Shows those of the items below it that the offer holds.</summary>
public abstract class TileBaseRewardOfferContainerComponent : BaseOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        // Inactive rows are included, or a row hidden for one offer could not come back for the
        // next.
        foreach (var row in Object.Below<TileRewardsItemComponent>(inactive: true))
        {
            var content = value.ItemProduct?.ItemContent.FirstOrDefault(content => content.ItemType == row.RewardType);
            row.Object.Active = content != null;
            if (content != null) row.Populate(HandleRewardQuantity(content.Quantity, value));
        }
    }

    protected virtual long HandleRewardQuantity(long quantity, ShopItem value) => quantity;
}
