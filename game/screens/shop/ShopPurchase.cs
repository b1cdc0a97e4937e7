/*
 * Gives the shared rewards screen the title for a finished purchase.
 */
using Engine;

namespace Tiles;

/// <summary>After a payment.</summary>
public sealed class ShopPurchase : ShopRewardsScreen
{
    public static readonly Template<ShopPurchase> Template = new(screen => Build(screen, "shop/thank_you"));
}
