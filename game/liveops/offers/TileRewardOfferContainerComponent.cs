/*
 * Applies a MoreValue sale to the quantities that the base class shows.
 */
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>What the player gets now.</summary>
public sealed class TileRewardOfferContainerComponent : TileBaseRewardOfferContainerComponent
{
    /// <summary>
    /// The percentage is of the whole, not an extra: 200 at 150 percent becomes 300.
    /// </summary>
    protected override long HandleRewardQuantity(long quantity, ShopItem value) =>
        value is { SaleType: SaleType.MoreValue, Sale: { } sale } ? (long)MathF.Round(quantity * sale.Percents / 100f) : quantity;
}
