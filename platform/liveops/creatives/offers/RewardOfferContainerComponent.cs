/*
 * Scales the quantities of an offer when its sale gives more value.
 */
namespace Halvark.LiveOpsClient;

/// <summary>What the player gets now.</summary>
public sealed class RewardOfferContainerComponent : BaseRewardOfferContainerComponent
{
    /// <summary>
    /// Percents is the whole amount, not the extra: at 150, a quantity of 200 becomes 300.
    /// </summary>
    protected override long HandleRewardQuantity(long quantity, ShopItem value) =>
        value.SaleType == SaleType.MoreValue ? (long)MathF.Round(quantity * value.Sale!.Percents / 100f) : quantity;
}
