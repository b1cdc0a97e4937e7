/*
 * Joins the parts of the golden tile event and answers the base facade's questions from
 * GoldenTilesMechanics, whose count for the current level is both the stake and a condition for
 * the confirmation screen.
 */
namespace Tiles;

public sealed class GoldenTileFacade(
    LiveOpsEventKind kind,
    LiveOpsEventsManager eventsManager,
    ILiveOpsEventUnlocker unlocker,
    LiveOpsEventRewards rewards,
    LiveOpsEventAnalytics analytics,
    LiveOpsEventServices services,
    GoldenTilesMechanics mechanics) : LiveOpsEventFacade(kind, eventsManager, unlocker, rewards, analytics, services)
{
    public GoldenTilesMechanics Mechanics => mechanics;

    public override GoldenTileEventCheats Cheats { get; } = new(eventsManager, mechanics, services.Navigation);

    public override int AtStake => mechanics.CollectedGoldenTilesOnLevel;

    /// <summary>
    /// Without a collected golden tile the answer is no, and the base conditions are not asked.
    /// </summary>
    public override bool ShouldShowConfirmationScreen(GameCompletionResult completionResult) =>
        mechanics.CollectedGoldenTilesOnLevel > 0 && base.ShouldShowConfirmationScreen(completionResult);
}
