/*
 * Turns moments of the game into analytics events and hands them to SDK.Analytics. The public
 * methods choose the event name, its argument and the screen; the private helpers at the end add
 * the game type and the payload, so that item and coin changes share one form with an amount, and
 * taps another. SetCurrentGame puts the game type and level type into SDK.Analytics. LogRevive and
 * LogApplyBoostersInteraction get no game state and read the type back from there, so they report
 * the game that was set last.
 */
using System.Globalization;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>The events of the game's analytics. Until there is a service that takes them, they go to the log.</summary>
public static class TileGameAnalytics
{
    /// <summary>
    /// Sent as it stands, so another text here would split the data of the game screen under two
    /// names.
    /// </summary>
    public const string GameScreenName = "Game_Screen";

    /// <summary>The level number as events tell it: daily challenges count from 1 as well.</summary>
    public static int GetAnalyticsLevelNumber(IGameModel gameModel) =>
        gameModel.LevelNumber + (gameModel.TypeHelper?.GameType == GameType.DailyChallenge ? 1 : 0);

    /// <summary>What all events of a game carry. The map's own game and the classic level type go without a name.</summary>
    public static void SetCurrentGame(GameStateData gameStateData)
    {
        // Has to come first: it clears names in the state itself, and the next line copies what is
        // left to the SDK. The other way round the SDK would keep the names that are meant to be
        // dropped.
        MakeGameStateAnalyticsCompliant(gameStateData);
        (SDK.Analytics.GameType, SDK.Analytics.Subgame) = (gameStateData.GameType, gameStateData.LevelTypesData?.LevelType);
    }

    /// <summary>
    /// Changes the object it is given, so whoever must still recognise a map game has to look
    /// before this call. A SagaMap game with a Classic level ends with neither name; a
    /// DailyChallenge game with a Classic level keeps its game type and loses only the level type.
    /// </summary>
    public static void MakeGameStateAnalyticsCompliant(GameStateData gameStateData)
    {
        if (gameStateData.GameType == GameType.SagaMap) gameStateData.GameType = null;
        if (gameStateData.GetLevelTypeBackwardCompatible() == LevelType.Classic) gameStateData.SetLevelTypeBackwardCompatible(null);
    }

    /// <param name="apiLeft">The steps that had not ended when the splash screen did, or null.</param>
    public static void LogAppStart(string? apiLeft)
    {
        var clock = App.Current.Clock;
        // Null in apiLeft means that all steps ended in time and gives a timeout of "False"; any
        // text, even an empty one, gives "True".
        SDK.Analytics.LogEvent("App_Start", "time", Milliseconds(clock.Time), null, "Map", new()
        {
            ["game_time"] = Milliseconds(clock.GameTime),
            ["timeout"] = apiLeft == null ? "False" : "True",
            ["api_left"] = apiLeft,
            ["first_startup"] = SDK.Stats.FirstStartup ? "True" : "False",
        });

        // Whole milliseconds without a decimal sign: 1.2346 seconds become "1235". The invariant
        // culture keeps the text the same in every device language.
        static string Milliseconds(double seconds) => Math.Round(seconds * 1000).ToString(CultureInfo.InvariantCulture);
    }

    public static void LogAllLevelsCompletedScreenInteraction(bool randomLevelRequested) =>
        LogScreenInteraction(TileGameScreenNames.AllLevelsCompleted, randomLevelRequested ? "random_level" : "back");

    public static void LogScreenShown(string screenName) => SDK.Analytics.LogScreenShown(screenName, null, null);

    /// <summary>
    /// The source tells from which screen the player came; the overload without it sends no
    /// payload.
    /// </summary>
    public static void LogScreenShown(string screenName, string sourceScreenName) =>
        SDK.Analytics.LogScreenShown(screenName, null, null, new() { ["source"] = sourceScreenName });

    /// <summary>
    /// The new value is the argument of the event and the old one goes into the payload. The two
    /// are not compared, so a caller that passes equal values still logs a change.
    /// </summary>
    public static void LogSettingsChanged(string settingType, string settingValue, string originalValue, string screenName) =>
        SDK.Analytics.LogEvent("Settings_Change", settingType, settingValue, null, screenName, new() { ["original_value"] = originalValue });

    /// <summary>
    /// For switches on the settings screen: turning one on goes out as "on" with an original value
    /// of "off".
    /// </summary>
    public static void LogSettingsChangedBool(string settingType, bool settingValue, bool originalValue)
    {
        LogSettingsChanged(settingType, OnOff(settingValue), OnOff(originalValue), "Settings");

        static string OnOff(bool value) => value ? "on" : "off";
    }

    public static void LogLanguageButtonPressed() => LogScreenInteraction("Settings", "language");

    public static void LogLanguagePopupShown() => LogScreenShown("Language_Menu", "Settings");

    public static void LogGameStart(bool isNewGame, string screenName, GameStateData gameStateData) =>
        LogGame("Game_Start", "game_start_type", isNewGame ? "new" : "replay", screenName, gameStateData);

    public static void LogGameMiddle(GameStateData gameStateData) => LogGame("Game_Mid", "reason", "mid", GameScreenName, gameStateData);

    /// <summary>
    /// The reason's own name in lower case is what goes out, so renaming a reason also renames it
    /// in the data.
    /// </summary>
    public static void LogGameEnd(GameEndReason reason, GameStateData gameStateData) =>
        LogGame("Game_End", "reason", reason.ToString().ToLowerInvariant(), GameScreenName, gameStateData);

    /// <summary>What the player has done for the first time ever.</summary>
    public static void LogFirstTime(string eventName, GameStateData gameStateData) =>
        LogGame(eventName, null, null, GameScreenName, gameStateData);

    /// <summary>
    /// The count is the change and countAfter the stock that results. Both pass through unchecked,
    /// so the caller gives the sign: one item used with four left is -1 and 4.
    /// </summary>
    public static void LogItemTransaction(string itemId, string type, int count, int countAfter, GameStateData gameStateData) =>
        LogItemTransaction(GameScreenName, itemId, type, count, countAfter, gameStateData);

    /// <summary>What a player gets with a power-up when it is unlocked.</summary>
    public static void LogPowerUpInitialInventory(
        string itemId, int count, int countAfter, GameStateData gameStateData, bool isPlayingTutorial) =>
        LogItemTransaction(GameScreenName, itemId, "initial_balance", count, countAfter, gameStateData, isPlayingTutorial);

    /// <summary>
    /// Tells of exactly one item and not of its price; the coins are the business of
    /// LogCurrencyTransaction.
    /// </summary>
    public static void LogRewardItemReceivedByCoins(string itemId, int countAfter, string screenName, GameStateData gameStateData) =>
        LogItemTransaction(screenName, itemId, "in_game", 1, countAfter, gameStateData);

    /// <summary>
    /// There is no game state to pass here, so one is made up with just the four fields that
    /// LogItemTransaction and LogTransaction read. If either starts to read another field, it must
    /// be filled here too.
    /// </summary>
    public static void LogApplyBoostersInteraction(
        int levelNumber, string boosterType, int boostersRemainAfterUse, string? gameTypeFlow, bool isHardLevelVisuals, string screenName) =>
        LogItemTransaction(screenName, boosterType, "pre_game", -1, boostersRemainAfterUse, new()
        {
            GameType = SDK.Analytics.GameType,
            LevelNumber = levelNumber,
            GameTypeFlow = gameTypeFlow,
            IsHardLevelVisuals = isHardLevelVisuals,
        });

    /// <summary>
    /// The balance is read from the state at this moment, so it depends on the caller whether it
    /// already includes coinsAmount.
    /// </summary>
    public static void LogCurrencyTransaction(
        string screenName, int coinsAmount, string transactionType, GameStateData gameStateData, string itemType) =>
        LogTransaction("Currency_Transaction", screenName, coinsAmount, gameStateData, new()
        {
            ["currency"] = "HC",
            ["type"] = transactionType,
            ["subtype"] = gameStateData.LevelNumber,
            ["balance"] = gameStateData.CurrencyBalance,
            ["itemtype"] = itemType,
        });

    /// <summary>
    /// Whatever was not bought with coins counts as revived by an ad. A null gameTypeFlow gives a
    /// random_level of false.
    /// </summary>
    public static void LogRevive(
        string screenName, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isBoughtWithCoins) =>
        LogScreenInteraction(screenName, isBoughtWithCoins ? "revive_with_coins" : "revive_with_ads", SDK.Analytics.GameType, new()
        {
            ["details"] = levelNumber,
            ["random_level"] = gameTypeFlow == GameTypeFlow.SagaRandom,
            ["hard_level"] = isHardLevelVisuals,
        });

    public static void LogClickOnUnavailablePowerUp(
        string powerUpType, string buttonState, string screenName, GameStateData gameStateData, bool adShown)
    {
        // Only this one state means a purchase with coins; it decides both the element's name and
        // whether an ad can be reported.
        var isPurchasedByCoins = buttonState == "available_coins";
        var element = PowerUpConstants.GetPowerUpButtonStateArgumentValue(powerUpType, isPurchasedByCoins);
        // With coins ad_shown is false even if the caller passes true; in the other states it is
        // what the caller says.
        LogScreenInteraction(screenName, element, gameStateData.GameType, new()
        {
            ["ad_shown"] = adShown && !isPurchasedByCoins,
            ["random_level"] = gameStateData.GameTypeFlow == GameTypeFlow.SagaRandom,
            ["button_state"] = buttonState,
        });
    }

    public static void LogPowerUpReminderShown(string powerUp) =>
        SDK.Analytics.LogEvent("Game_Event", "animation", $"animation_shown_{powerUp}", null, GameScreenName);

    /// <summary>
    /// The element is the bare id, while the reminder carries it behind "animation_shown_"; the id
    /// is what links the two events.
    /// </summary>
    public static void LogPowerUpUsedAfterReminder(string powerUp) => LogScreenInteraction(GameScreenName, powerUp);

    /// <summary>
    /// The state object itself goes into the payload; no copy is made here. Its game type is sent
    /// as it is, so the map's name is missing only if MakeGameStateAnalyticsCompliant has cleared
    /// it before.
    /// </summary>
    static void LogGame(string name, string? argumentType, string? argumentValue, string screenName, GameStateData gameStateData) =>
        SDK.Analytics.LogEvent(name, argumentType, argumentValue, gameStateData.GameType, screenName, new() { ["game"] = gameStateData });

    /// <summary>
    /// All item changes meet here and so carry the same keys. The tutorial flag is false unless the
    /// caller passes it, as LogPowerUpInitialInventory does.
    /// </summary>
    static void LogItemTransaction(
        string screenName, string itemId, string type, int count, int countAfter, GameStateData gameStateData, bool isTutorial = false) =>
        LogTransaction("Item_Transaction", screenName, count, gameStateData, new()
        {
            ["type"] = type,
            ["subtype"] = gameStateData.LevelNumber,
            ["itemtype"] = itemId,
            ["balance"] = countAfter,
            ["random_level"] = gameStateData.GameTypeFlow == GameTypeFlow.SagaRandom,
            ["hard_level"] = gameStateData.IsHardLevelVisuals,
            ["tutorial"] = isTutorial,
        });

    /// <summary>
    /// The amount becomes text with a plain minus sign in every language, so -1 is "-1"; the
    /// payload values keep their own types.
    /// </summary>
    static void LogTransaction(string name, string screenName, int amount, GameStateData gameStateData, Dictionary<string, object?> payload) =>
        SDK.Analytics.LogEvent(name, "amount", amount.ToString(CultureInfo.InvariantCulture), gameStateData.GameType, screenName, payload);

    /// <summary>
    /// Without a gameType the event goes out with null; it does not fall back to the type held by
    /// SDK.Analytics.
    /// </summary>
    static void LogScreenInteraction(string screenName, string element, string? gameType = null, Dictionary<string, object?>? payload = null) =>
        SDK.Analytics.LogEvent("Screen_Interaction", "screen_element", element, gameType, screenName, payload);
}
