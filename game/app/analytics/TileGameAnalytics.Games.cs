/*
 * Turns the course of a game, the choices on its result screens and the steps of tutorials into
 * calls on SDK.Analytics. Callers pass plain values or a GameStateData, from which GamePayload
 * builds the payload of game events; LogGame, LogTutorialStep and AddLevel hold what several
 * methods share. GameType and Subgame on SDK.Analytics are shared state that outlives a call, so
 * the methods for the middle and the end of a game set them from the record before they send.
 * Methods that call MakeGameStateAnalyticsCompliant change the caller's record.
 */
using Halvark;

namespace Tiles;

/// <summary>Games from their start to the buttons of their result, and tutorials.</summary>
static partial class TileGameAnalytics
{
    /// <summary>
    /// The first level that can be marked: a win that is not legit goes out plain at level 5, but
    /// with "_Cheat" at level 10.
    /// </summary>
    const int MinLevelForCheatCheck = 10;

    /// <summary>The levels whose first win is told apart.</summary>
    static readonly HashSet<int> GameCompleteLevels =
        [1, 2, 3, 4, 5, 10, 20, 25, 30, 40, 50, 60, 70, 75, 80, 90, 100, 110, 120, 125, 130, 140, 150, 200, 250, 300, 500, 1000];

    /// <summary>
    /// Leaves GameType and Subgame of the SDK as they are, so what SetCurrentGame put there stays
    /// in force.
    /// </summary>
    public static void LogGameStart(bool isNewGame, string screenName, GameStateData gameStateData, IInventory inventory) =>
        SDK.Analytics.LogGameStart(isNewGame ? GameStartType.New : GameStartType.Replay, screenName, GamePayload.OfStart(gameStateData, inventory));

    public static void LogGameMiddle(GameStateData gameStateData)
    {
        // Has to come before the event: LogGame passes the game type itself but has no parameter
        // for the level type, which is set only here.
        SetContext(gameStateData);
        LogGame(TileGameAnalyticsEvents.GameMiddle, "reason", "mid", gameStateData, GamePayload.OfMiddle(gameStateData));
    }

    public static void LogGameEnd(GameEndReason reason, GameStateData gameStateData, IInventory inventory)
    {
        // LogGameEnd is given neither game type nor level type, so both must be in the SDK's
        // context before the call.
        SetContext(gameStateData);
        SDK.Analytics.LogGameEnd(reason, GameScreenName, GamePayload.OfEnd(gameStateData, reason, inventory));
    }

    /// <summary>A milestone of the map. One that comes after too few wins is marked.</summary>
    public static void LogGameWonCount(GameEndReason reason, GameStateData gameStateData, bool isLegit)
    {
        var level = gameStateData.LevelNumber;
        // Any other result, or a level not in the set, sends nothing: a win of level 7 is dropped,
        // one of level 10 goes on.
        if (reason != GameEndReason.Win || !GameCompleteLevels.Contains(level)) return;
        SDK.Analytics.GameType = gameStateData.GameType;
        SDK.Analytics.LogEvent($"GameComplete_{AnalyticsText.Of(level)}{(isLegit || level < MinLevelForCheatCheck ? "" : "_Cheat")}");
    }

    /// <summary>What the player has done for the first time ever.</summary>
    public static void LogFirstTime(string eventName, GameStateData gameStateData) =>
        LogGame(eventName, null, null, gameStateData, GamePayload.Of(gameStateData));

    /// <summary>
    /// Passes null as the game type, since a chapter is not tied to one running game.
    /// </summary>
    public static void LogChapterComplete(TileGameChapterConfig chapter) =>
        SDK.Analytics.LogEvent(TileGameAnalyticsEvents.ChapterComplete, "reason", "win", null, GameScreenName, new()
        {
            ["chapter"] = chapter.Name,
            ["id"] = AnalyticsText.Of(chapter.Id),
        });

    /// <summary>
    /// Writes the level's keys into the caller's payload when there is one, so that dictionary is
    /// changed; without one a new dictionary is used.
    /// </summary>
    public static void LogRevive(
        string screenName, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isBoughtWithCoins, Dictionary<string, object?>? payload = null) =>
        LogScreenInteraction(
            screenName,
            isBoughtWithCoins ? "revive_with_coins" : "revive_with_ads",
            AddLevel(payload ?? [], levelNumber, gameTypeFlow, isHardLevelVisuals, isReviveAvailable: true));

    /// <summary>
    /// Every result but Victory counts as lost. LossRevivable gives the lose screen with
    /// revive_available true, while Victory gives the win screen with false.
    /// </summary>
    public static void LogResultScreenInteraction(
        string argumentValue, int levelNumber, GameCompletionResult result, string? gameTypeFlow, bool isHardLevelVisuals) =>
        LogScreenInteraction(
            result == GameCompletionResult.Victory ? TileGameScreenNames.GameEndWinOptions : TileGameScreenNames.GameEndLoseOptions,
            argumentValue,
            AddLevel([], levelNumber, gameTypeFlow, isHardLevelVisuals, isReviveAvailable: result == GameCompletionResult.LossRevivable));

    public static void LogPowerUpReminderShown(string powerUp) =>
        SDK.Analytics.LogEvent(TileGameAnalyticsEvents.GameEvent, "animation", $"animation_shown_{powerUp}", null, GameScreenName);

    /// <summary>
    /// Goes through LogScreenInteractionOf with null, so the game type held by the SDK is not put
    /// on the event.
    /// </summary>
    public static void LogPowerUpUsedAfterReminder(string powerUp) => LogScreenInteractionOf(null, GameScreenName, powerUp);

    public static void LogClickOnUnavailablePowerUp(string powerUpType, string buttonState, string screenName, GameStateData gameStateData, bool adShown)
    {
        // Must run before the game type and level type are read below, so that SagaMap and Classic
        // are sent as null.
        MakeGameStateAnalyticsCompliant(gameStateData);
        var isPurchasedByCoins = buttonState == "available_coins";
        // Sets Subgame on the event itself, which leaves the SDK's shared Subgame untouched.
        SDK.Analytics.LogEvent(new Event
        {
            Name = TileGameAnalyticsEvents.ScreenInteraction,
            GameType = gameStateData.GameType,
            ScreenName = screenName,
            ArgumentType = ScreenElement,
            ArgumentValue = PowerUpConstants.GetPowerUpButtonStateArgumentValue(powerUpType, isPurchasedByCoins),
            Subgame = gameStateData.GetLevelTypeBackwardCompatible(),
            Payload = new()
            {
                ["ad_shown"] = AnalyticsText.Of(adShown && !isPurchasedByCoins),
                ["random_level"] = AnalyticsText.Of(IsRandomLevel(gameStateData.GameTypeFlow)),
                ["button_state"] = buttonState,
            },
        });
    }

    public static void LogPowerUpTutorialStep(string screenName, int stepNumber, GameStateData gameStateData)
    {
        // Comes first so that a Classic level reaches LogTutorialStep as null.
        MakeGameStateAnalyticsCompliant(gameStateData);
        LogTutorialStep(screenName, stepNumber, GameScreenName, gameStateData.GetLevelTypeBackwardCompatible(), "ftue");
    }

    public static void LogFirstTimeTutorialStep(string screenName, int stepNumber, bool launchFromSettings) =>
        LogTutorialStep(screenName, stepNumber, launchFromSettings ? SettingsName : GameScreenName, null, launchFromSettings ? "in-game" : "ftue");

    static void LogTutorialStep(string screenName, int stepNumber, string source, string? subGame, string argumentType)
    {
        // Stays set after this event until SetContext or another step replaces it; first-time
        // steps pass null and so clear it.
        SDK.Analytics.Subgame = subGame;
        // Step 0 is the start, and later numbers say which step was completed: 0 gives "start", 3
        // gives "complete_3".
        SDK.Analytics.LogEvent(
            TileGameAnalyticsEvents.UserFunnel, argumentType, stepNumber == 0 ? "start" : $"complete_{AnalyticsText.Of(stepNumber)}", null, screenName,
            new() { ["source"] = source });
    }

    static void LogGame(string name, string? argumentType, string? argumentValue, GameStateData gameStateData, Dictionary<string, object?> payload) =>
        SDK.Analytics.LogEvent(name, argumentType, argumentValue, gameStateData.GameType, GameScreenName, payload);

    /// <summary>
    /// Changes and returns the dictionary it was given, replacing values already stored under these
    /// four keys.
    /// </summary>
    static Dictionary<string, object?> AddLevel(
        Dictionary<string, object?> payload, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isReviveAvailable)
    {
        payload["details"] = AnalyticsText.Of(levelNumber);
        payload["random_level"] = AnalyticsText.Of(IsRandomLevel(gameTypeFlow));
        payload["hard_level"] = AnalyticsText.Of(isHardLevelVisuals);
        payload["revive_available"] = AnalyticsText.Of(isReviveAvailable);
        return payload;
    }
}
