namespace Tiles;

/// <summary>Keeps the entries of one price table in their ranges. Entries that are missing stay missing.</summary>
public abstract class BasePriceValidator(Dictionary<string, int> prices) : ValidatableConfig
{
    public const int DefaultPriceInCoins = 10;

    protected const int MaxPriceInCoins = 999;

    [ValidatableInt(DefaultPriceInCoins, MinValue = 1)]
    [ValidatableInt(MaxPriceInCoins, MaxValue = MaxPriceInCoins)]
    public virtual int PriceCoins { get => Get(InventoryItemIds.Coins); set => Change(InventoryItemIds.Coins, value); }

    protected int Get(string key) => prices.GetValueOrDefault(key, 1);

    protected void Change(string key, int value)
    {
        if (prices.ContainsKey(key)) prices[key] = value;
    }
}
