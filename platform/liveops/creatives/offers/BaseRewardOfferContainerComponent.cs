namespace Halvark.LiveOpsClient;

/// <summary>Shows how much there is of each thing in an offer: the first in the first <see cref="RewardsItemComponent"/> below, and so on.</summary>
public abstract class BaseRewardOfferContainerComponent : BaseOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        foreach (var (item, content) in Object.Below<RewardsItemComponent>(inactive: true).Zip(value.ItemProduct?.ItemContent ?? []))
            item.Populate(HandleRewardQuantity(content.Quantity, value));
    }

    protected virtual long HandleRewardQuantity(long quantity, ShopItem value) => quantity;
}
