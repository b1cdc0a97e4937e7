namespace Tiles;

/// <summary>Knows what the player can pay for, and gives each new player the first coins once.</summary>
public sealed class CoinsHelper
{
    readonly IInventory inventory;
    readonly EconomyConfig economyConfig;
    readonly PreferenceValueBool initialInventoryAlreadySet = new("initial_inventory_already_set");
    readonly PreferenceValueInt builtInInitialCoins = new("built_in_initial_coins");

    public CoinsHelper(IInventory inventory, EconomyConfig economyConfig, IGameServer gameServer)
    {
        (this.inventory, this.economyConfig) = (inventory, economyConfig);
        if (!initialInventoryAlreadySet) builtInInitialCoins.Value = economyConfig.CoinsConfig.InitialInventory;
        gameServer.RegisterInitCallHandler(_ => UpdateCoinsIfNeeded());
        economyConfig.ConfigsUpdated += UpdateCoinsIfNeeded;
    }

    public bool CanBuyForCoins(string itemType) =>
        economyConfig.CoinsConfig.Enable && inventory.GetItemCount(InventoryItemIds.Coins) >= GetPrice(itemType);

    public int GetPrice(string itemType) => economyConfig.PricesConfig.GetPricesForItemType(itemType)[InventoryItemIds.Coins];

    void UpdateCoinsIfNeeded()
    {
        var missing = economyConfig.CoinsConfig.InitialInventory - builtInInitialCoins;
        if (initialInventoryAlreadySet || !economyConfig.CoinsConfig.Enable || missing <= 0) return;
        inventory.Add(InventoryItemIds.Coins, missing);
        initialInventoryAlreadySet.Value = true;
    }
}
