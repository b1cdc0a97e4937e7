/*
 * Differs from ShopRewardsScreen only in the term it hands to Build.
 */
using Engine;

namespace Tiles;

/// <summary>After an advert.</summary>
public sealed class ShopAdRewardsScreen : ShopRewardsScreen
{
    public static readonly Template<ShopAdRewardsScreen> Template = new(screen => Build(screen, "shop/for_you"));
}
