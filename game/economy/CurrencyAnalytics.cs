/*
 * Logs power-ups, boosters and revives bought with coins. The public methods choose the screen,
 * transaction type and logged name, then LogItemPurchasedByCoins adds price and game state.
 */
namespace Tiles;

/// <summary>Logs what is bought with coins.</summary>
public sealed class CurrencyAnalytics(IGameModel gameModel, EconomyConfig economyConfig)
{
    const string TransactionTypePowerup = "powerup";
    const string TransactionTypeRevive = "revive";
    const string TransactionTypeBooster = "booster";
    const string ReviveItemType = "powerup_revive";

    public void LogPowerUpPurchaseByCoins(string itemId) =>
        LogItemPurchasedByCoins(itemId, TileGameAnalytics.GameScreenName, TransactionTypePowerup, itemId);

    public void LogBoosterPurchaseByCoins(string itemId, string screenName) =>
        LogItemPurchasedByCoins(itemId, screenName, TransactionTypeBooster, itemId);

    /// <summary>
    /// The price is found under the inventory id, while the log names the item by ReviveItemType.
    /// </summary>
    public void LogRevivePurchasedByCoins() =>
        LogItemPurchasedByCoins(InventoryItemIds.Revive, "Game_End", TransactionTypeRevive, ReviveItemType);

    void LogItemPurchasedByCoins(string itemId, string screenName, string transactionType, string itemName)
    {
        // Read when logging, not when paying. It is logged as a loss: a price of 50 becomes -50.
        var price = economyConfig.PricesConfig.GetPricesForItemType(itemId)[InventoryItemIds.Coins];
        TileGameAnalytics.LogCurrencyTransaction(screenName, -price, transactionType, gameModel.GetGameStateData(), itemName);
    }
}
