/*
 * Writes the regular price's amount into the label, not that of a sale; without a price, 0.
 */
namespace Halvark.LiveOpsClient;

/// <summary>What is paid.</summary>
public sealed class PricePiggyComponent : BasePiggyOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate) => Label.Text = BasePiggyBankContainerComponent.TextOf(value.Price?.Currency ?? 0);
}
