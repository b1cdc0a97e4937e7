/*
 * Reports changes in the player's items and coins, each with a signed amount and the balance after
 * it. Most item methods build an ItemTransaction whose type says where the item came from or went,
 * tie it to the game with In, and pass it to LogItemTransaction, which turns it into a payload.
 * Pre-game boosters and daily challenge rewards build their payload themselves, and coins go
 * through LogCurrencyTransaction. All of these end in LogAmount; only the chest animation, which
 * moves no amount, calls the SDK directly.
 */
using Halvark;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tiles;

/// <summary>Items and coins that come and go.</summary>
static partial class TileGameAnalytics
{
    /// <summary>
    /// The screen name for items gained or used through a revive, which sets them apart from the
    /// same types logged on other screens.
    /// </summary>
    const string GameEndOptions = "Game_End_Options";

    public static void LogItemTransaction(ItemTransaction transaction)
    {
        var payload = new Dictionary<string, object?>
        {
            ["type"] = transaction.Type,
            ["subtype"] = AnalyticsText.Of(transaction.LevelNumber),
            ["itemtype"] = transaction.ItemId,
            ["balance"] = AnalyticsText.Of(transaction.CountAfter),
            ["random_level"] = AnalyticsText.Of(transaction.IsRandomLevel),
            ["hard_level"] = AnalyticsText.Of(transaction.IsHardLevel),
            ["tutorial"] = AnalyticsText.Of(transaction.IsTutorial),
        };
        // The two optional ids are left out when null, so their keys appear only on transactions
        // that have them.
        if (transaction.UserRewardId != null) payload["user_reward_id"] = transaction.UserRewardId;
        if (transaction.ProductId != null) payload["product_id"] = transaction.ProductId;
        // Converts the game type on its way out and leaves the transaction as it is; SagaMap
        // becomes null, and a type already converted passes unchanged.
        LogAmount(TileGameAnalyticsEvents.ItemTransaction, transaction.Count, GetAnalyticsCompatibleGameType(transaction.GameType), transaction.ScreenName, payload);
    }

    /// <summary>What a player gets with a power-up when it is unlocked.</summary>
    public static void LogPowerUpInitialInventory(string itemId, int count, int countAfter, GameStateData game, bool isPlayingTutorial) =>
        LogItemTransaction(new ItemTransaction(itemId, count, countAfter, "initial_balance", GameScreenName) { IsTutorial = isPlayingTutorial }.In(game));

    /// <summary>
    /// A use is always one item, so the amount is fixed at -1; countAfter must already have that
    /// item taken off.
    /// </summary>
    public static void LogPowerUpUsage(string itemId, int countAfter, string screenName, GameStateData game) =>
        LogItemTransaction(new ItemTransaction(itemId, -1, countAfter, "in_game", screenName).In(game));

    /// <summary>
    /// Sends count with the sign it was given, unlike LogPowerUpUsage, so the caller decides
    /// whether it reads as a loss or a gain.
    /// </summary>
    public static void LogPowerUpUsageFromRevive(string itemId, int count, int countAfter, GameStateData game) =>
        LogItemTransaction(new ItemTransaction(itemId, count, countAfter, "in_game", GameEndOptions).In(game));

    /// <summary>
    /// The type tells how the revive was paid for: "purchase" for coins, "ad" otherwise.
    /// </summary>
    public static void LogReceivePowerUpFromRevive(string itemId, int count, int countAfter, bool isBoughtWithCoins, GameStateData game) =>
        LogItemTransaction(new ItemTransaction(itemId, count, countAfter, isBoughtWithCoins ? "purchase" : "ad", GameEndOptions).In(game));

    public static void LogPowerUpCountChangedTutorial(string itemId, int count, int countAfter, GameStateData game)
    {
        // Changes the caller's record before In reads it. LogItemTransaction converts the game
        // type again, which does no harm because null stays null.
        MakeGameStateAnalyticsCompliant(game);
        LogItemTransaction(new ItemTransaction(itemId, count, countAfter, "ftue", GameScreenName) { IsTutorial = true }.In(game));
    }

    public static void LogRewardedAdWatchedForPowerUp(string powerUp, int amountReceived, int amountAfter, GameStateData game) =>
        LogItemTransaction(new ItemTransaction(powerUp, amountReceived, amountAfter, "ad", GameScreenName).In(game));

    /// <summary>
    /// Shares the type "in_game" with LogPowerUpUsage, so the sign of the amount tells them apart:
    /// 1 here, -1 there.
    /// </summary>
    public static void LogRewardItemReceivedByCoins(string itemId, int countAfter, string screenName, GameStateData game) =>
        LogItemTransaction(new ItemTransaction(itemId, 1, countAfter, "in_game", screenName).In(game));

    /// <summary>
    /// Uses the same type as a revive bought with coins; there the screen is always
    /// Game_End_Options, here the caller names it.
    /// </summary>
    public static void LogPurchaseItemWithCoins(string itemId, int count, int balance, string screenName, GameStateData game) =>
        LogItemTransaction(new ItemTransaction(itemId, count, balance, "purchase", screenName).In(game));

    /// <summary>
    /// Skips LogItemTransaction because it has loose values and no record, so its keys must be kept
    /// in step with that method by hand. The game type is sent as given, without conversion.
    /// </summary>
    public static void LogApplyBoostersInteraction(
        int levelNumber, string boosterType, int boostersRemainAfterUse, string? gameTypeFlow, bool isHardLevelVisuals, string? gameType, string screenName) =>
        LogAmount(TileGameAnalyticsEvents.ItemTransaction, -1, gameType, screenName, new()
        {
            ["type"] = "pre_game",
            ["subtype"] = AnalyticsText.Of(levelNumber),
            ["itemtype"] = boosterType,
            ["balance"] = AnalyticsText.Of(boostersRemainAfterUse),
            ["random_level"] = AnalyticsText.Of(IsRandomLevel(gameTypeFlow)),
            ["hard_level"] = AnalyticsText.Of(isHardLevelVisuals),
            ["tutorial"] = "false",
        });

    /// <summary>Granted by the server.</summary>
    public static void LogPowerUpManuallyReceived(ItemTransaction transaction, string userRewardId) =>
        LogItemTransaction(transaction with { Type = "manual_reward", UserRewardId = userRewardId });

    /// <summary>
    /// The copy made by "with" replaces whatever type the caller set and leaves the caller's
    /// transaction alone.
    /// </summary>
    public static void LogReceivePowerUpFromChest(ItemTransaction transaction) => LogItemTransaction(transaction with { Type = "chest" });

    public static void LogRewardItemReceivedByAppUpdate(ItemTransaction transaction) => LogItemTransaction(transaction with { Type = "update_reward" });

    /// <summary>
    /// Here subtype holds the index of the segment, where other item events hold the level number.
    /// The game type and the screen are fixed.
    /// </summary>
    public static void LogRewardItemReceivedDailyChallenge(ItemData item, int segmentIndex, int amountAfter) =>
        LogAmount(TileGameAnalyticsEvents.ItemTransaction, item.Count, GameType.DailyChallenge, TileGameScreenNames.Scrapbook, new()
        {
            ["type"] = "dc_chest",
            ["subtype"] = AnalyticsText.Of(segmentIndex),
            ["itemtype"] = item.Id,
            ["balance"] = AnalyticsText.Of(amountAfter),
            ["random_level"] = "False",
        });

    public static void LogChestAnimationShown(int levelNumber, int chapterId, IEnumerable<ItemData> items, string screenName, bool isDailyChallenge)
    {
        var list = new JObject();
        // Assigning by key lets a later item with the same id replace the earlier count instead of
        // adding to it. Null ids share one key, as a JSON property needs a name.
        foreach (var item in items) list[item.Id ?? ""] = AnalyticsText.Of(item.Count);
        // The event's own screen is always the chest screen; the screen the player came from goes
        // into source. The items travel as one compact JSON string, such as {"a":"2","b":"1"}.
        SDK.Analytics.LogEvent(
            TileGameAnalyticsEvents.ChestAnimationShown, null, null, isDailyChallenge ? GameType.DailyChallenge : null, TileGameScreenNames.ChestScreen, new()
            {
                ["source"] = screenName,
                ["level"] = AnalyticsText.Of(levelNumber),
                ["chapter"] = AnalyticsText.Of(chapterId),
                ["items"] = list.ToString(Formatting.None),
            });
    }

    /// <summary>
    /// Takes the balance from the record, so CurrencyBalance must already include coinsAmount if it
    /// is to be the balance afterwards.
    /// </summary>
    public static void LogCurrencyTransaction(string screenName, int coinsAmount, string transactionType, GameStateData game, string itemType) =>
        LogCurrencyTransaction(screenName, coinsAmount, transactionType, game.LevelNumber, game.GameType, game.CurrencyBalance, itemType);

    public static void LogCurrencyTransaction(
        string? screenName,
        int coinsAmount,
        string transactionType,
        int levelNumber,
        string? gameType,
        int currencyBalance,
        string? itemType,
        string? userRewardId = null,
        Dictionary<string, object?>? payload = null)
    {
        // A payload from the caller is filled in place, and the six keys below replace its values.
        // Unlike in LogItemTransaction, itemtype and user_reward_id are written even when null.
        payload ??= [];
        payload["currency"] = "HC";
        payload["type"] = transactionType;
        payload["subtype"] = AnalyticsText.Of(levelNumber);
        payload["balance"] = AnalyticsText.Of(currencyBalance);
        payload["itemtype"] = itemType;
        payload["user_reward_id"] = userRewardId;
        LogAmount(TileGameAnalyticsEvents.CurrencyTransaction, coinsAmount, GetAnalyticsCompatibleGameType(gameType), screenName, payload);
    }

    /// <summary>
    /// The amount becomes the argument's value and keeps its sign, so gains and losses share one
    /// event name.
    /// </summary>
    static void LogAmount(string name, int amount, string? gameType, string? screenName, Dictionary<string, object?> payload) =>
        SDK.Analytics.LogEvent(name, "amount", AnalyticsText.Of(amount), gameType, screenName, payload);
}
