namespace Tiles;

/// <summary>Every new level counts as one.</summary>
public sealed class LevelExpressRewards(LiveOpsEventServices services, LiveOpsEventsManager eventsManager, LiveOpsEventAnalytics analytics, string eventTypeKey)
    : LiveOpsEventRewards(services, eventsManager, analytics, eventTypeKey)
{
    public override int CollectedAmount => 1;
}
