/*
 * Adds the built-in revive price of 100 coins to the inherited price checking.
 */
namespace Tiles;

public sealed class RevivePriceValidator(Dictionary<string, int> prices) : BasePriceValidator(prices)
{
    public const int DefaultPriceReviveCoins = 100;
}
