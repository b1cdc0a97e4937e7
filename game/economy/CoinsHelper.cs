namespace Tiles;

public sealed class CoinsHelper(IInventory inventory, EconomyConfig economyConfig)
{
    public const string Coins = "coins";

    public bool CanBuyForCoins(string itemType) =>
        economyConfig.CoinsConfig.Enable && inventory.GetItemCount(Coins) >= GetPrice(itemType);

    public int GetPrice(string itemType) => economyConfig.PricesConfig.GetPricesForItemType(itemType)[Coins];
}
