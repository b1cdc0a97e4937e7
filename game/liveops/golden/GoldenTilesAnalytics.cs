/*
 * Builds the event's payloads for two screens from different sources: the confirmation screen
 * tells the count of the current level, held by the mechanics, and the progression screen what the
 * active goal has gathered so far. Either payload is null when its event or goal is missing.
 */
namespace Tiles;

public sealed class GoldenTilesAnalytics(LiveOpsEventsManager eventsManager, IRecords records, GoldenTilesMechanics mechanics, LiveOpsEventKind kind)
    : LiveOpsEventAnalytics(eventsManager, records, kind)
{
    const string GoldenTiles = "golden_tiles";

    protected override Dictionary<string, object?>? GetConfirmationScreenAnalyticsPayload() => EventsManager.ActiveUnlockedEvent is not { } active ? null : new()
    {
        [GoldenTiles] = AnalyticsText.Of(mechanics.CollectedGoldenTilesOnLevel),
        [PayloadObjectiveGoal] = AnalyticsText.Of(active.ActiveGoalIndex + 1),
    };

    protected override Dictionary<string, object?>? GetProgressionScreenAnalyticsPayload() => EventsManager.ActiveUnlockedEvent?.ActiveGoal is not { } goal ? null : new()
    {
        [GoldenTiles] = AnalyticsText.Of(goal.Collected),
        [PayloadObjectiveGoal] = AnalyticsText.Of(goal.Target),
    };
}
