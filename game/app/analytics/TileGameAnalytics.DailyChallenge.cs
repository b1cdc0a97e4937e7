/*
 * Logs what happens around daily challenges. Taps on the scrapbook go through
 * LogScreenInteractionOf, and progress and reminders through LogDailyChallenge, both with the
 * daily challenge as game type whatever game was set last. LogNotification stands before
 * LogDailyChallenge and gives scheduled and opened reminders the same payload, so that the two can
 * be compared.
 */
using Halvark;

namespace Tiles;

/// <summary>Daily challenges, their scrapbooks and their reminders.</summary>
static partial class TileGameAnalytics
{
    /// <summary>
    /// LogNotification compares the notification type with these two texts, so they must match what
    /// the callers pass.
    /// </summary>
    const string NewChallengeReminder = "dc_new_challenge_reminder";
    const string CurrentChallengeReminder = "dc_current_challenge_reminder";

    public static void LogScrapbookTapInteraction(string argumentValue, string state) =>
        LogScreenInteractionOf(GameType.DailyChallenge, TileGameScreenNames.Scrapbook, argumentValue, new() { ["element_state"] = state });

    public static void LogScrapbookScrollInteraction(int scrapbookId, bool isScrollUp) =>
        LogScreenInteractionOf(GameType.DailyChallenge, TileGameScreenNames.Scrapbook, isScrollUp ? "up" : "down", ConfigId(scrapbookId));

    /// <param name="scrapbookId">-1 for none.</param>
    public static void LogNavigatedBetweenScrapbooks(int scrapbookId, bool isNext) =>
        LogScreenInteractionOf(
            GameType.DailyChallenge, TileGameScreenNames.Scrapbook, isNext ? "next_scrapbook" : "previous_scrapbook", ConfigId(scrapbookId));

    /// <summary>
    /// Goes out without a game type, unlike the scrapbook taps; the popup's screen name is what
    /// tells it apart.
    /// </summary>
    public static void LogUserInteractedWithDailyChallengePopup(string screenName, bool userTappedPlayButton) =>
        LogScreenInteraction(screenName, userTappedPlayButton ? "play" : "close");

    public static void LogDailyChallengePictureCompleted() =>
        LogDailyChallenge(TileGameAnalyticsEvents.ChapterComplete, "reason", "win", TileGameScreenNames.Scrapbook);

    /// <summary>
    /// Start, completion and end share the argument event_id but name different screens: the map,
    /// the scrapbook and the game.
    /// </summary>
    public static void LogDailyChallengeCompleted(int scrapbookId) =>
        LogDailyChallenge(TileGameAnalyticsEvents.EventComplete, "event_id", AnalyticsText.Of(scrapbookId), TileGameScreenNames.Scrapbook);

    public static void LogDailyChallengeStarted(int scrapbookId) =>
        LogDailyChallenge(TileGameAnalyticsEvents.EventStart, "event_id", AnalyticsText.Of(scrapbookId), MapName);

    public static void LogDailyChallengeEnded(int scrapbookId) =>
        LogDailyChallenge(TileGameAnalyticsEvents.EventEnd, "event_id", AnalyticsText.Of(scrapbookId), GameScreenName);

    public static void LogDailyChallengeNotificationScheduled(string notificationType, string screenName, int scrapbookId) =>
        LogNotification(TileGameAnalyticsEvents.NotificationScheduled, notificationType, screenName, AnalyticsText.Of(scrapbookId));

    /// <summary>
    /// The id comes from the notification's own payload; if it is missing or not a string, null is
    /// sent and nothing throws.
    /// </summary>
    public static void LogDailyChallengeNotificationOpened(string notificationType, string screenName, IReadOnlyDictionary<string, object> notificationPayload) =>
        LogNotification(TileGameAnalyticsEvents.NotificationOpened, notificationType, screenName, notificationPayload.GetValueOrDefault("game_config_id") as string);

    /// <summary>
    /// A type that is neither of the two reminders is still logged, with an empty
    /// notification_type.
    /// </summary>
    static void LogNotification(string name, string notificationType, string screenName, string? scrapbookId) =>
        LogDailyChallenge(name, "type", "client", screenName, new()
        {
            ["notification_type"] = notificationType switch
            {
                NewChallengeReminder => "after_reset",
                CurrentChallengeReminder => "before_end",
                _ => "",
            },
            ["game_config_id"] = scrapbookId,
        });

    /// <summary>
    /// Fixes the game type, so no caller has to pass it; without a payload null goes on to the SDK.
    /// </summary>
    static void LogDailyChallenge(string name, string argumentType, string argumentValue, string screenName, Dictionary<string, object?>? payload = null) =>
        SDK.Analytics.LogEvent(name, argumentType, argumentValue, GameType.DailyChallenge, screenName, payload);

    /// <summary>
    /// The key is there in either case: 7 gives "7" and -1 gives null, so that -1 never shows up as
    /// an id.
    /// </summary>
    static Dictionary<string, object?> ConfigId(int scrapbookId) =>
        new() { ["game_config_id"] = scrapbookId == -1 ? null : AnalyticsText.Of(scrapbookId) };
}
