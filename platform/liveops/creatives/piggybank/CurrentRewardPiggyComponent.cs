/*
 * Writes the regular price's amount plus the sale's extra amount into the label; a missing price
 * or sale counts as 0.
 */
namespace Halvark.LiveOpsClient;

/// <summary>What the player gets.</summary>
public sealed class CurrentRewardPiggyComponent : BasePiggyOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate) => Label.Text = BasePiggyBankContainerComponent.TextOf((value.Price?.Currency ?? 0) + (value.Sale?.ExtraAmount ?? 0));
}
