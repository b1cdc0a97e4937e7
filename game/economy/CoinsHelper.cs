/*
 * Answers price questions from the economy config and adds a new player's missing initial coins.
 * The constructor notes the configured initial amount, then server init calls and config updates
 * both lead to UpdateCoinsIfNeeded. Two preferences, the noted amount and the flag for the grant,
 * carry the state over restarts.
 */
namespace Tiles;

/// <summary>Knows what the player can pay for, and gives each new player the first coins once.</summary>
public sealed class CoinsHelper
{
    readonly IInventory inventory;
    readonly IRecords records;
    readonly EconomyConfig economyConfig;
    readonly PreferenceValueBool initialInventoryAlreadySet = new("initial_inventory_already_set");
    readonly PreferenceValueInt builtInInitialCoins = new("built_in_initial_coins");

    public CoinsHelper(IInventory inventory, IRecords records, EconomyConfig economyConfig, IGameServer gameServer)
    {
        (this.inventory, this.records, this.economyConfig) = (inventory, records, economyConfig);
        // Until the grant is made, each construction notes the amount anew, so only a later rise
        // in the config counts.
        if (!initialInventoryAlreadySet) builtInInitialCoins.Value = economyConfig.CoinsConfig.InitialInventory;
        gameServer.RegisterInitCallHandler(_ => UpdateCoinsIfNeeded());
        economyConfig.ConfigsUpdated += UpdateCoinsIfNeeded;
    }

    public bool CanBuyForCoins(string itemType) =>
        economyConfig.CoinsConfig.Enable && inventory.GetItemCount(InventoryItemIds.Coins) >= GetPrice(itemType);

    public int GetPrice(string itemType) => economyConfig.PricesConfig.GetPricesForItemType(itemType)[InventoryItemIds.Coins];

    void UpdateCoinsIfNeeded()
    {
        // With 100 noted and 150 configured, 50 coins are added. An equal or lower amount leaves
        // the flag unset, so a later rise can still pay.
        var missing = economyConfig.CoinsConfig.InitialInventory - builtInInitialCoins;
        if (initialInventoryAlreadySet || !economyConfig.CoinsConfig.Enable || missing <= 0) return;
        // Set before the coins are added, because Add calls count handlers, and one that led back
        // here must not grant twice.
        initialInventoryAlreadySet.Value = true;
        inventory.Add(InventoryItemIds.Coins, missing);
        TileGameAnalytics.LogCurrencyTransaction(
            null, missing, "initial_balance", records.LastLevelPlayedNumber, records.LastPlayedGameType, inventory.GetItemCount(InventoryItemIds.Coins), null);
    }
}
