/*
 * Reports the life of a timed event from start through progress to completion or end. Start,
 * completion and end each send two events: one about the event itself, named by the model's id,
 * and then one about its objective, named by the objective's id. Progress sends only the second
 * kind. The model is only read, and its active objective and goal may be missing, in which case
 * the values taken from them are null.
 */
using Halvark;

namespace Tiles;

/// <summary>What becomes of timed events.</summary>
public static partial class TileGameAnalytics
{
    public static void LogLiveOpsEventStart(string screenName, LiveOpsEventModel model)
    {
        LogLiveOpsEventStateChange(TileGameAnalyticsEvents.EventStart, screenName, model);
        LogLiveOpsEventObjectiveStateChange(TileGameAnalyticsEvents.ObjectiveStart, model);
    }

    public static void LogLiveOpsEventComplete(string screenName, LiveOpsEventModel model)
    {
        LogLiveOpsEventStateChange(TileGameAnalyticsEvents.EventComplete, screenName, model);
        LogLiveOpsEventObjectiveStateChange(TileGameAnalyticsEvents.ObjectiveComplete, model);
    }

    /// <summary>
    /// Adds the outcome to the objective's event only. The kind supplies the key for the collected
    /// amount, so that key differs between kinds of event.
    /// </summary>
    public static void LogLiveOpsEventEnd(LiveOpsEventKind kind, string? screenName, LiveOpsEventModel model)
    {
        LogLiveOpsEventStateChange(TileGameAnalyticsEvents.EventEnd, screenName, model);
        LogLiveOpsEventObjectiveStateChange(TileGameAnalyticsEvents.ObjectiveEnd, model, new()
        {
            ["goal_reached"] = model.ActiveGoalIndex,
            [kind.CollectedKey] = model.ActiveGoal?.Collected,
        });
    }

    /// <summary>
    /// Builds its whole payload here. The goal index goes under "progress", while
    /// LogLiveOpsEventEnd sends the same index as "goal_reached".
    /// </summary>
    public static void LogLiveOpsEventObjectiveProgress(LiveOpsEventKind kind, LiveOpsEventModel model) => LogObjective(TileGameAnalyticsEvents.ObjectiveProgress, model, new()
    {
        ["objective"] = 0,
        ["config_ref"] = model.ActiveEventObjectiveModel?.ConfigRef,
        ["progress"] = model.ActiveGoalIndex,
        [kind.CollectedKey] = model.ActiveGoal?.Collected,
        ["theming"] = Theming(model),
    });

    static void LogLiveOpsEventStateChange(string eventName, string? screenName, LiveOpsEventModel model) => SDK.Analytics.LogEvent(new Event
    {
        Name = eventName,
        ScreenName = screenName,
        ArgumentType = "event_id",
        ArgumentValue = AnalyticsText.Of(model.Id),
        Payload = new() { ["config_ref"] = model.ActiveEventObjectiveModel?.ConfigRef, ["theming"] = Theming(model) },
    });

    static void LogLiveOpsEventObjectiveStateChange(string eventName, LiveOpsEventModel model, Dictionary<string, object?>? result = null)
    {
        var payload = new Dictionary<string, object?>
        {
            ["objective"] = 0,
            ["config_ref"] = model.ActiveEventObjectiveModel?.ConfigRef,
            ["theming"] = Theming(model),
        };
        // Extra entries are added last, so they win over a common key of the same name; null adds
        // nothing.
        foreach (var (key, value) in result ?? []) payload[key] = value;
        LogObjective(eventName, model, payload);
    }

    /// <summary>
    /// Without an active objective the event is still sent, with a null argument value.
    /// </summary>
    static void LogObjective(string eventName, LiveOpsEventModel model, Dictionary<string, object?> payload) => SDK.Analytics.LogEvent(new Event
    {
        Name = eventName,
        ArgumentType = "objective_id",
        ArgumentValue = model.ActiveEventObjectiveModel is { } objective ? AnalyticsText.Of(objective.ObjectiveModel.Id) : null,
        Payload = payload,
    });

    static string Theming(LiveOpsEventModel model) => model.IsThemed ? "themed" : "unthemed";
}
