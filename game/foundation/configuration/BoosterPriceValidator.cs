/*
 * Adds the quantity of a purchase to the price table of a booster. A missing entry reads as 1,
 * which meets both lower bounds.
 */
namespace Tiles;

public sealed class BoosterPriceValidator(Dictionary<string, int> prices) : BasePriceValidator(prices)
{
    public const int DefaultBoosterPriceInCoins = 90;
    public const int DefaultBoosterQuantity = 1;

    /// <summary>
    /// Overridden only to carry other attributes, with 90 in place of the base's 10.
    /// </summary>
    [ValidatableInt(DefaultBoosterPriceInCoins, MinValue = 1)]
    [ValidatableInt(MaxPriceInCoins, MaxValue = MaxPriceInCoins)]
    public override int PriceCoins { get => base.PriceCoins; set => base.PriceCoins = value; }

    /// <summary>How many boosters one purchase gives.</summary>
    [ValidatableInt(DefaultBoosterQuantity, MinValue = 1)]
    public int BuyQuantity { get => Get(TileGameConfigConstants.KeyQuantity); set => Change(TileGameConfigConstants.KeyQuantity, value); }
}
