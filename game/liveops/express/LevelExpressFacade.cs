namespace Tiles;

public sealed class LevelExpressFacade(
    LiveOpsEventsManager eventsManager,
    ILiveOpsEventUnlocker unlocker,
    LiveOpsEventRewards rewards,
    LiveOpsEventAnalytics analytics,
    LiveOpsEventServices services) : LiveOpsEventFacade(eventsManager, unlocker, rewards, analytics, services)
{
    public override string EventType => LiveOpsEventTypes.LevelExpressEventTypeKey;

    public override LiveOpsEventCheats Cheats { get; } = new(eventsManager);
}
