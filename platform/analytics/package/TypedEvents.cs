/*
 * Turns typed arguments into events for any IAnalytics. Each method names its event, its
 * categories and its values, and Send builds a new AnalyticsEvent from them and passes it on. Most
 * values go into Payload; the few that ToEvent looks up in Data, such as game_type and
 * screen_name, go there. Null arguments are kept as entries with a null value. Nothing is checked
 * or computed here, so callers answer for the figures.
 */
namespace Halvark;

/// <summary>Sends the events that are known by name, with the values that each of them carries.</summary>
public static class TypedEvents
{
    /// <summary>
    /// Shared by many calls: Send copies it into a new list, so a handler that replaces an event's
    /// categories does not touch it.
    /// </summary>
    static readonly string[] Core = [EventCategories.CoreEvent];
    static readonly string[] Ads = [EventCategories.Ads];

    /// <summary>
    /// The keys are what receivers see and do not follow the parameter names throughout: itemId
    /// goes out as "itemid". Without a purchase, iap_transaction_id is still present, with null.
    /// </summary>
    public static void SendCurrencyTransactionEvent(
        this IAnalytics analytics, string? source, string? type, string? itemId, int value, int balance, int iapCost, string? iapTransactionId) =>
        Send(analytics, EventNames.CurrencyTransactionEvent, Core,
        [
            ("source", source), ("type", type), ("itemid", itemId), ("value", value), ("balance", balance), ("iap_cost", iapCost),
            ("iap_transaction_id", iapTransactionId),
        ]);

    /// <summary>
    /// The round's id is not a parameter: in the default pipeline GameRoundIdDecorator adds it when
    /// there is one.
    /// </summary>
    public static void SendGameEndEvent(
        this IAnalytics analytics, string? gameResult, string? gameEndReason, float gameLength, int moveCount, int score,
        string? goalType, int goalTargetValue, float goalProgress, float goalCompletion) =>
        Send(analytics, EventNames.GameEndEvent, Core,
        [
            ("game_result", gameResult), ("game_end_reason", gameEndReason), ("game_length", gameLength), ("move_count", moveCount),
            ("score", score), ("goal_type", goalType), ("goal_target_value", goalTargetValue), ("goal_progress", goalProgress),
            ("goal_completion", goalCompletion),
        ]);

    /// <summary>
    /// Has no values of its own, so unless a handler adds some, ToEvent makes the payload null.
    /// </summary>
    public static void SendGameResumeEvent(this IAnalytics analytics) => Send(analytics, EventNames.GameResumeEvent, Core);

    /// <summary>
    /// The game type goes into Data because ToEvent fills GameType from there; in the payload it
    /// would be an ordinary value and GameType would stay null.
    /// </summary>
    public static void SendGameStartEvent(
        this IAnalytics analytics, string? gameType, string? gameSubtype, string? levelId, string? levelBankId, string? seed,
        int difficulty, string? goalType, int goalTargetValue) =>
        Send(analytics, EventNames.GameStartEvent, Core,
        [
            ("game_subtype", gameSubtype), ("level_id", levelId), ("level_bank_id", levelBankId), ("seed", seed), ("difficulty", difficulty),
            ("goal_type", goalType), ("goal_target_value", goalTargetValue),
        ], [("game_type", gameType)]);

    public static void SendGameSuspendEvent(this IAnalytics analytics) => Send(analytics, EventNames.GameSuspendEvent, Core);

    /// <summary>
    /// The game mode is not among the keys that ToEvent takes from Data, so it belongs in the
    /// payload.
    /// </summary>
    public static void SendLevelProgressionEvent(
        this IAnalytics analytics, string? source, string? gameMode, int currentLevel, int attemptsAtLevel, string? featuresUnlockedName) =>
        Send(analytics, EventNames.LevelProgressionEvent, Core,
        [
            ("source", source), ("game_mode", gameMode), ("current_level", currentLevel), ("attempts_at_level", attemptsAtLevel),
            ("features_unlocked_name", featuresUnlockedName),
        ]);

    /// <summary>
    /// Totals and the figures of this game are sent as given; none is derived from another, so the
    /// caller must pass them from the same moment.
    /// </summary>
    public static void SendPlayerProgressionEvent(
        this IAnalytics analytics, string? source, string? gameMode, int maxScore, int cumulativeGamesPlayed, int cumulativeGamesWon,
        int xpEarnedThisGame, int xpTotal, int xpToLevelUp, int currentXpLevel) =>
        Send(analytics, EventNames.PlayerProgressionEvent, Core,
        [
            ("source", source), ("game_mode", gameMode), ("max_score", maxScore), ("cumulative_games_played", cumulativeGamesPlayed),
            ("cumulative_games_won", cumulativeGamesWon), ("xp_earned_this_game", xpEarnedThisGame), ("xp_total", xpTotal),
            ("xp_to_level_up", xpToLevelUp), ("current_xp_level", currentXpLevel),
        ]);

    /// <summary>
    /// Carries the same keys as the currency transaction, so only the event's name tells the two
    /// apart.
    /// </summary>
    public static void SendPowerupTransactionEvent(
        this IAnalytics analytics, string? source, string? type, string? itemId, int value, int balance, int iapCost, string? iapTransactionId) =>
        Send(analytics, EventNames.PowerupTransactionEvent, Core,
        [
            ("source", source), ("type", type), ("itemid", itemId), ("value", value), ("balance", balance), ("iap_cost", iapCost),
            ("iap_transaction_id", iapTransactionId),
        ]);

    /// <summary>
    /// Unlike the transactions, it carries no balance.
    /// </summary>
    public static void SendRewardReceivedEvent(
        this IAnalytics analytics, string? source, string? type, string? itemId, int value, int iapCost, string? iapTransactionId) =>
        Send(analytics, EventNames.RewardReceivedEvent, Core,
        [
            ("source", source), ("type", type), ("itemid", itemId), ("value", value), ("iap_cost", iapCost),
            ("iap_transaction_id", iapTransactionId),
        ]);

    /// <summary>
    /// The screen's name goes into Data to become ScreenName, while the element stays in the
    /// payload.
    /// </summary>
    public static void SendScreenInteractionEvent(this IAnalytics analytics, string? source, string? screenName, string? screenElement) =>
        Send(analytics, EventNames.ScreenInteractionEvent, Core, [("source", source), ("screen_element", screenElement)], [("screen_name", screenName)]);

    /// <summary>
    /// The screen's name travels in Data here too, so both screen events fill the same field.
    /// </summary>
    public static void SendScreenShownEvent(this IAnalytics analytics, string? source, string? screenName) =>
        Send(analytics, EventNames.ScreenShownEvent, Core, [("source", source)], [("screen_name", screenName)]);

    /// <summary>
    /// The validity texts are not parsed and the duration is not worked out from them, so the
    /// caller must keep the three in agreement.
    /// </summary>
    public static void SendTemporaryItemTransactionEvent(
        this IAnalytics analytics, string? source, string? type, string? itemId, int value, int balance, int iapCost,
        string? iapTransactionId, string? validFrom, string? validUntil, int durationSeconds) =>
        Send(analytics, EventNames.TemporaryItemTransactionEvent, Core,
        [
            ("source", source), ("type", type), ("itemid", itemId), ("value", value), ("balance", balance), ("iap_cost", iapCost),
            ("iap_transaction_id", iapTransactionId), ("valid_from", validFrom), ("valid_until", validUntil),
            ("duration_seconds", durationSeconds),
        ]);

    public static void SendUserFunnelEvent(this IAnalytics analytics, string? source, string? funnelType, string? funnelDetail) =>
        Send(analytics, EventNames.UserFunnelEvent, Core, [("source", source), ("funnel_type", funnelType), ("funnel_detail", funnelDetail)]);

    /// <summary>
    /// The empty list still becomes Global in Send, so the event reaches the handlers that all
    /// events have.
    /// </summary>
    public static void SendNoticeHandledEvent(this IAnalytics analytics, int noticeId, string? noticeType) =>
        Send(analytics, EventNames.NoticeHandledEvent, [], [("notice_id", noticeId), ("notice_type", noticeType)]);

    /// <summary>
    /// With Global added, the handlers come in the order CumulativeRevenue, TimeFramed, Global. One
    /// registered for two of these would run twice.
    /// </summary>
    public static void SendCumulativeRevenueThresholdEvent(
        this IAnalytics analytics, string? adPlatform, string? adSource, string? adUnitName, string? adFormat,
        double value, string? currency, double revenue) =>
        Send(analytics, EventNames.CumulativeRevenueThresholdEvent, [EventCategories.CumulativeRevenue, EventCategories.TimeFramed],
        [
            ("ad_platform", adPlatform), ("ad_source", adSource), ("ad_unit_name", adUnitName), ("ad_format", adFormat), ("value", value),
            ("currency", currency), ("revenue", revenue),
        ]);

    /// <summary>
    /// The amount stays a decimal in the payload, while the event above carries doubles; a handler
    /// that tests the type must allow for both.
    /// </summary>
    public static void SendRevenueThresholdEvent(this IAnalytics analytics, decimal cumulativeRevenue) =>
        Send(analytics, EventNames.RevenueThresholdEvent, [EventCategories.RevenueGoal, EventCategories.TimeFramed], [("cumulative_revenue", cumulativeRevenue)]);

    /// <summary>
    /// Call it for every impression: it must be counted each time, though only milestones go out.
    /// It does not raise the counts of the two kinds below, which are kept under their own names.
    /// </summary>
    public static void SendAdImpression(this IAnalytics analytics) => Send(analytics, EventNames.AdImpression, Ads);

    /// <summary>
    /// Needs no values, as the count lies in the EventCounter and appears in the milestone's name.
    /// </summary>
    public static void SendAdImpressionInterstitial(this IAnalytics analytics) => Send(analytics, EventNames.AdImpressionInterstitial, Ads);

    public static void SendAdImpressionRewarded(this IAnalytics analytics) => Send(analytics, EventNames.AdImpressionRewarded, Ads);

    /// <summary>For all events that begin with "Telemetry_".</summary>
    public static void SendTelemetryEvent(this IAnalytics analytics, string eventName, string? valueString, float valueFloat) =>
        Send(analytics, eventName, [], [("value_string", valueString), ("value_float", valueFloat)]);

    /// <summary>
    /// Global comes last, so handlers of the special categories run before the general ones within
    /// each stage. The list and both dictionaries are new for each event, so handlers may change
    /// them freely.
    /// </summary>
    static void Send(
        IAnalytics analytics, string name, string[] categories, (string Key, object? Value)[]? payload = null, (string Key, object? Value)[]? data = null) =>
        analytics.SendEvent(new()
        {
            Name = name,
            Categories = [.. categories, EventCategories.Global],
            Data = Map(data),
            Payload = Map(payload),
        });

    /// <summary>
    /// No entries give an empty dictionary, not null, so decorators can add to it at once. The keys
    /// of one call must differ, since ToDictionary throws on a duplicate, and that happens before
    /// SendEvent can guard it.
    /// </summary>
    static Dictionary<string, object?> Map((string Key, object? Value)[]? entries) => (entries ?? []).ToDictionary(entry => entry.Key, entry => entry.Value);
}
