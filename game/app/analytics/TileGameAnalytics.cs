using Halvark;

namespace Tiles;

/// <summary>
/// Builds every event that the game itself sends; one method for each. This file has what they share: the analytics'
/// own form of game and level types, and the events of screens.
/// </summary>
public static partial class TileGameAnalytics
{
    public const string GameScreenName = "Game_Screen";
    public const string MapName = "Map";
    public const string SettingsName = "Settings";
    public const string AppStartName = "App_Start";

    const string ScreenElement = "screen_element";

    /// <summary>The level number as events tell it: daily challenges count from 1 as well.</summary>
    public static int GetAnalyticsLevelNumber(IGameModel gameModel) =>
        gameModel.LevelNumber + (gameModel.TypeHelper?.GameType == GameType.DailyChallenge ? 1 : 0);

    /// <summary>The map's own game goes without a name.</summary>
    public static string? GetAnalyticsCompatibleGameType(string? gameType) => gameType == GameType.SagaMap ? null : gameType;

    /// <summary>Changes the record that is about to be sent.</summary>
    public static void MakeGameStateAnalyticsCompliant(GameStateData gameStateData)
    {
        gameStateData.GameType = GetAnalyticsCompatibleGameType(gameStateData.GameType);
        if (gameStateData.GetLevelTypeBackwardCompatible() == LevelType.Classic) gameStateData.SetLevelTypeBackwardCompatible(null);
    }

    /// <summary>What all events of a game carry.</summary>
    public static void SetCurrentGame(GameStateData gameStateData)
    {
        MakeGameStateAnalyticsCompliant(gameStateData);
        SetContext(gameStateData);
    }

    public static bool IsRandomLevel(string? gameTypeFlow) => gameTypeFlow == GameTypeFlow.SagaRandom;

    public static void LogScreenShown(string screenName) => SDK.Analytics.LogScreenShown(screenName, null, null);

    public static void LogScreenShown(string screenName, string sourceScreenName) => LogScreenShown(screenName, null, null, sourceScreenName);

    public static void LogScreenShown(
        string screenName, string? argumentType, string? argumentValue, string sourceScreenName, Dictionary<string, object?>? payload = null)
    {
        payload ??= [];
        payload["source"] = sourceScreenName;
        SDK.Analytics.LogScreenShown(screenName, argumentType, argumentValue, payload);
    }

    public static void LogPopupShown(string screenName, string screenType, string source) => LogScreenShown(screenName, "type", screenType, source);

    /// <summary>What the player touched on a screen.</summary>
    public static void LogScreenInteraction(
        string screenName, string argumentValue, Dictionary<string, object?>? payload = null, string argumentType = ScreenElement) =>
        SDK.Analytics.LogEvent(TileGameAnalyticsEvents.ScreenInteraction, argumentType, argumentValue, SDK.Analytics.GameType, screenName, payload);

    public static void LogScreenInteraction(string screenName, string argumentValue, string sourceScreenName) =>
        LogScreenInteraction(screenName, argumentValue, new Dictionary<string, object?> { ["source"] = sourceScreenName });

    static void SetContext(GameStateData gameStateData) =>
        (SDK.Analytics.GameType, SDK.Analytics.Subgame) = (gameStateData.GameType, gameStateData.GetLevelTypeBackwardCompatible());

    /// <summary>Outside the levels: the running one is not mentioned.</summary>
    static void LogScreenInteractionOf(string? gameType, string screenName, string argumentValue, Dictionary<string, object?>? payload = null) =>
        SDK.Analytics.LogEvent(new Event
        {
            Name = TileGameAnalyticsEvents.ScreenInteraction,
            GameType = gameType,
            ScreenName = screenName,
            ArgumentType = ScreenElement,
            ArgumentValue = argumentValue,
            Payload = payload,
        });
}
