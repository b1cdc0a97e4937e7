using Engine;
using Halvark;

namespace Tiles;

/// <summary>The events of the game's analytics. Until there is a service that takes them, they go to the log.</summary>
public static class TileGameAnalytics
{
    const string GameScreenName = "Game_Screen";

    /// <summary>The level number as events tell it: daily challenges count from 1 as well.</summary>
    public static int GetAnalyticsLevelNumber(IGameModel gameModel) =>
        gameModel.LevelNumber + (gameModel.TypeHelper?.GameType == GameType.DailyChallenge ? 1 : 0);

    /// <summary>What all events of a game carry. The map's own game and the classic level type go without a name.</summary>
    public static void SetCurrentGame(GameStateData gameStateData)
    {
        MakeGameStateAnalyticsCompliant(gameStateData);
        (SDK.Analytics.GameType, SDK.Analytics.Subgame) = (gameStateData.GameType, gameStateData.LevelTypesData?.LevelType);
    }

    public static void MakeGameStateAnalyticsCompliant(GameStateData gameStateData)
    {
        if (gameStateData.GameType == GameType.SagaMap) gameStateData.GameType = null;
        if (gameStateData.GetLevelTypeBackwardCompatible() == LevelType.Classic) gameStateData.SetLevelTypeBackwardCompatible(null);
    }

    public static void LogScreenShown(string screenName, string sourceScreenName) =>
        SDK.Analytics.LogScreenShown(screenName, null, null, new() { ["source"] = sourceScreenName });

    public static void LogSettingsChanged(string settingType, string settingValue, string originalValue, string screenName) =>
        SDK.Analytics.LogEvent("Settings_Change", settingType, settingValue, null, screenName, new() { ["original_value"] = originalValue });

    public static void LogSettingsChangedBool(string settingType, bool settingValue, bool originalValue)
    {
        LogSettingsChanged(settingType, OnOff(settingValue), OnOff(originalValue), "Settings");

        static string OnOff(bool value) => value ? "on" : "off";
    }

    public static void LogLanguageButtonPressed() => SDK.Analytics.LogEvent("Screen_Interaction", "screen_element", "language", null, "Settings");

    public static void LogLanguagePopupShown() => LogScreenShown("Language_Menu", "Settings");

    public static void LogGameStart(bool isNewGame, string screenName, GameStateData gameStateData) =>
        LogGame("Game_Start", "game_start_type", isNewGame ? "new" : "replay", screenName, gameStateData);

    public static void LogGameMiddle(GameStateData gameStateData) => LogGame("Game_Mid", "reason", "mid", GameScreenName, gameStateData);

    public static void LogGameEnd(GameEndReason reason, GameStateData gameStateData) =>
        LogGame("Game_End", "reason", reason.ToString().ToLowerInvariant(), GameScreenName, gameStateData);

    /// <summary>What the player has done for the first time ever.</summary>
    public static void LogFirstTime(string eventName, GameStateData gameStateData) =>
        LogGame(eventName, null, null, GameScreenName, gameStateData);

    public static void LogItemTransaction(string itemId, string type, int count, int countAfter, GameStateData gameStateData) =>
        LogEvent("Item_Transaction", $"{count} {itemId}, {type}, level {gameStateData.LevelNumber}, now {countAfter}");

    public static void LogRevive(
        string screenName, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isBoughtWithCoins) =>
        LogScreenInteraction(screenName, isBoughtWithCoins ? "revive_with_coins" : "revive_with_ads",
            $"level {levelNumber}, {gameTypeFlow}, hard {isHardLevelVisuals}");

    public static void LogClickOnUnavailablePowerUp(
        string powerUpType, string buttonState, string screenName, GameStateData gameStateData, bool adShown)
    {
        var isPurchasedByCoins = buttonState == "available_coins";
        LogScreenInteraction(screenName, PowerUpConstants.GetPowerUpButtonStateArgumentValue(powerUpType, isPurchasedByCoins),
            $"level {gameStateData.LevelNumber}, {buttonState}, ad shown {adShown && !isPurchasedByCoins}");
    }

    public static void LogPowerUpReminderShown(string powerUp) => LogEvent("Game_Event", $"animation_shown_{powerUp} on Game_Screen");

    public static void LogPowerUpUsedAfterReminder(string powerUp) => LogScreenInteraction("Game_Screen", powerUp, "after a reminder");

    /// <summary>What a player gets with a power-up when it is unlocked.</summary>
    public static void LogPowerUpInitialInventory(
        string itemId, int count, int countAfter, GameStateData gameStateData, bool isPlayingTutorial) =>
        LogEvent("Item_Transaction", $"{count} {itemId}, initial_balance, level {gameStateData.LevelNumber}, now {countAfter}, tutorial {isPlayingTutorial}");

    public static void LogApplyBoostersInteraction(
        int levelNumber, string boosterType, int boostersRemainAfterUse, string? gameTypeFlow, bool isHardLevelVisuals, string screenName) =>
        LogEvent("Item_Transaction",
            $"-1 {boosterType} on {screenName}, pre_game, level {levelNumber}, now {boostersRemainAfterUse}, {gameTypeFlow}, hard {isHardLevelVisuals}");

    public static void LogRewardItemReceivedByCoins(string itemId, int countAfter, string screenName, GameStateData gameStateData) =>
        LogEvent("Item_Transaction", $"{itemId} on {screenName}, level {gameStateData.LevelNumber}, now {countAfter}");

    public static void LogCurrencyTransaction(
        string screenName, int coinsAmount, string transactionType, GameStateData gameStateData, string itemType) =>
        LogEvent("Currency_Transaction", $"{coinsAmount} coins on {screenName}, {transactionType} {itemType}, level {gameStateData.LevelNumber}");

    static void LogGame(string name, string? argumentType, string? argumentValue, string screenName, GameStateData gameStateData) =>
        SDK.Analytics.LogEvent(name, argumentType, argumentValue, gameStateData.GameType, screenName, new() { ["game"] = gameStateData });

    static void LogScreenInteraction(string screenName, string screenElement, string payload) =>
        LogEvent("Screen_Interaction", $"{screenElement} on {screenName}, {payload}");

    static void LogEvent(string name, string payload) => Log.Info($"[Analytics] {name}: {payload}");
}
