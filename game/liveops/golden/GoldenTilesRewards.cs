/*
 * Gives the base rewards the mechanics' running count, read afresh at each access and set back to
 * 0 when BeginLevel starts another level.
 */
namespace Tiles;

/// <summary>Every golden tile that was collected counts.</summary>
public sealed class GoldenTilesRewards(
    LiveOpsEventServices services, LiveOpsEventsManager eventsManager, LiveOpsEventAnalytics analytics, GoldenTilesMechanics mechanics, string eventTypeKey)
    : LiveOpsEventRewards(services, eventsManager, analytics, eventTypeKey)
{
    public override int CollectedAmount => mechanics.CollectedGoldenTilesOnLevel;
}
