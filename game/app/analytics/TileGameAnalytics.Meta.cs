/*
 * Reports what the player does around the games: starting the app, changing settings, moving on
 * the map, answering popups, opening the shop or following a deeplink. Each method fixes the names
 * its event needs and passes the rest to SDK.Analytics, directly or through the shared screen
 * methods. They differ in the game type: some send null or the caller's value, while those that
 * use LogScreenInteraction, and the deeplink, send what SDK.Analytics.GameType holds at that
 * moment.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>What happens outside games: start, settings, map, popups, shop.</summary>
static partial class TileGameAnalytics
{
    /// <param name="apiLeft">The steps that had not ended when the splash screen did, or null.</param>
    public static void LogAppStart(string? apiLeft)
    {
        var clock = App.Current.Clock;
        // Sends both clocks, Time as the argument and GameTime in the payload. The timeout flag
        // follows from apiLeft: null gives false, any text gives true.
        SDK.Analytics.LogEvent(TileGameAnalyticsEvents.AppStart, "time", AnalyticsText.OfMilliseconds(clock.Time), null, MapName, new()
        {
            ["game_time"] = AnalyticsText.OfMilliseconds(clock.GameTime),
            ["timeout"] = AnalyticsText.Of(apiLeft != null),
            ["api_left"] = apiLeft,
            ["first_startup"] = AnalyticsText.Of(SDK.Stats.FirstStartup),
        });
    }

    public static void LogSettingsChanged(string settingType, string settingValue, string originalValue, string screenName) =>
        SDK.Analytics.LogEvent(
            TileGameAnalyticsEvents.SettingsChange, settingType, settingValue, null, screenName, new() { ["original_value"] = originalValue });

    /// <summary>
    /// Turns both values into "on" or "off" so that switches share the event of text settings,
    /// always with Settings as the screen.
    /// </summary>
    public static void LogSettingsChangedBool(string settingType, bool settingValue, bool originalValue)
    {
        LogSettingsChanged(settingType, OnOff(settingValue), OnOff(originalValue), SettingsName);

        static string OnOff(bool value) => value ? "on" : "off";
    }

    public static void LogLanguageButtonPressed() => LogScreenInteractionOf(null, SettingsName, "language");

    /// <summary>
    /// The second argument is the source, so Settings is where the player came from and
    /// Language_Menu is what was shown.
    /// </summary>
    public static void LogLanguagePopupShown() => LogScreenShown("Language_Menu", SettingsName);

    public static void LogMapInteraction(bool scrollUp) => LogScreenInteraction(MapName, scrollUp ? "up" : "down");

    public static void LogAllLevelsCompletedScreenInteraction(bool randomLevelRequested) =>
        LogScreenInteraction(TileGameScreenNames.AllLevelsCompleted, randomLevelRequested ? "random_level" : "back");

    /// <summary>
    /// The argument type is "accept" for both answers; only the value, "accept" or "decline", tells
    /// them apart.
    /// </summary>
    public static void LogPopupInteraction(string screenName, string screenType, bool isAccepted) =>
        LogScreenInteraction(screenName, isAccepted ? "accept" : "decline", new() { ["type"] = screenType }, argumentType: "accept");

    /// <summary>The states of a purchase have names of their own.</summary>
    public static void LogPurchaseEvent(
        string eventName, string screenName, string argumentType, string argumentValue, string? gameType, Dictionary<string, object?>? payload) =>
        SDK.Analytics.LogEvent(eventName, argumentType, argumentValue, gameType, screenName, payload);

    public static void LogStoreOpen(string screenName, string argumentType, string argumentValue, string? gameType, Dictionary<string, object?>? payload) =>
        LogPurchaseEvent(TileGameAnalyticsEvents.StoreOpen, screenName, argumentType, argumentValue, gameType, payload);

    /// <summary>
    /// Takes the game type from the shared context, so the event carries the game that was set
    /// last, if any.
    /// </summary>
    public static void LogDeeplinkActivated(string screenName, string deeplinkUrl) =>
        SDK.Analytics.LogEvent(TileGameAnalyticsEvents.DeeplinkOpened, null, null, SDK.Analytics.GameType, screenName, new() { ["details"] = deeplinkUrl });
}
