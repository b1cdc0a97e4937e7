namespace Tiles;

public sealed class GoldenTilesAnalytics(LiveOpsEventsManager eventsManager, IRecords records, GoldenTilesMechanics mechanics, string eventTypeKey)
    : LiveOpsEventAnalytics(eventsManager, records, eventTypeKey)
{
    public override string IntroScreenName => TileGameScreenNames.GoldenTilesIntroPopup;

    public override string ProgressionScreenName => TileGameScreenNames.GoldenTilesProgressionPopup;

    public override string ConfirmationScreenName => TileGameScreenNames.GoldenTilesConfirmation;

    protected override string ItemTransactionType => "golden_tiles_reward";

    protected override Dictionary<string, object?>? GetConfirmationScreenAnalyticsPayload() => EventsManager.ActiveUnlockedEvent is not { } active ? null : new()
    {
        [LiveOpsEventTypes.GoldenTileEventTypeKey] = AnalyticsText.Of(mechanics.CollectedGoldenTilesOnLevel),
        [PayloadObjectiveGoal] = AnalyticsText.Of(active.ActiveGoalIndex + 1),
    };

    protected override Dictionary<string, object?>? GetProgressionScreenAnalyticsPayload() => EventsManager.ActiveUnlockedEvent?.ActiveGoal is not { } goal ? null : new()
    {
        [LiveOpsEventTypes.GoldenTileEventTypeKey] = AnalyticsText.Of(goal.Collected),
        [PayloadObjectiveGoal] = AnalyticsText.Of(goal.Target),
    };
}
