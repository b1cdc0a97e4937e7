/*
 * Adds the built-in coin prices of the three power-ups to the checking inherited from the base
 * validator.
 */
namespace Tiles;

public sealed class PowerUpPriceValidator(Dictionary<string, int> prices) : BasePriceValidator(prices)
{
    public const int DefaultPricePowerUpUndoCoins = 20;
    public const int DefaultPricePowerUpMagicMatchCoins = 80;
    public const int DefaultPricePowerUpShuffleCoins = 40;
}
