/*
 * Hands the parts of the event to the base facade and adds only the general cheats, which work on
 * the same events manager.
 */
namespace Tiles;

public sealed class LevelExpressFacade(
    LiveOpsEventKind kind,
    LiveOpsEventsManager eventsManager,
    ILiveOpsEventUnlocker unlocker,
    LiveOpsEventRewards rewards,
    LiveOpsEventAnalytics analytics,
    LiveOpsEventServices services) : LiveOpsEventFacade(kind, eventsManager, unlocker, rewards, analytics, services)
{
    public override LiveOpsEventCheats Cheats { get; } = new(eventsManager);
}
