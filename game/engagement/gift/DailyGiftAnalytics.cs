/*
 * Logs the daily gift from the screen's appearance through the choice of a box and the claim to
 * each item received. Receipts are split by item: coins go out as a currency transaction,
 * everything else as an item event built here, and both carry the same transaction type.
 */
using Halvark;

namespace Tiles;

/// <summary>Tells how gifts are opened.</summary>
public static class DailyGiftAnalytics
{
    const string TransactionType = "daily_reward";

    public static void LogDailyGiftScreenShown() => TileGameAnalytics.LogScreenShown(TileGameScreenNames.DailyGift);

    public static void LogBoxClicked(int selectedGiftIndex) =>
        TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.DailyGift, "select", new Dictionary<string, object?> { ["details"] = AnalyticsText.Of(selectedGiftIndex) });

    public static void LogClaimRewardsButtonClicked() => TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.DailyGift, "claim");

    /// <summary>
    /// DailyGiftFlow calls this once for each item, after adding it, so the balance is the one that
    /// follows the gift.
    /// </summary>
    public static void LogReceived(string itemId, int amount, int balance, int levelNumber, string? gameType)
    {
        if (itemId == InventoryItemIds.Coins)
        {
            TileGameAnalytics.LogCurrencyTransaction(TileGameScreenNames.DailyGift, amount, TransactionType, levelNumber, gameType, balance, null);
            return;
        }

        // The amount travels as the event's argument and the level number as subtype, both as
        // text.
        SDK.Analytics.LogEvent(new Event
        {
            Name = TileGameAnalyticsEvents.ItemTransaction,
            ArgumentType = "amount",
            ArgumentValue = AnalyticsText.Of(amount),
            GameType = TileGameAnalytics.GetAnalyticsCompatibleGameType(gameType),
            ScreenName = TileGameScreenNames.DailyGift,
            Payload = new()
            {
                ["type"] = TransactionType,
                ["itemtype"] = itemId,
                ["subtype"] = AnalyticsText.Of(levelNumber),
                ["balance"] = AnalyticsText.Of(balance),
            },
        });
    }
}
