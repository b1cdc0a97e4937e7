/*
 * Chooses which event, if any, the result screen shows after a game, and asks the events for a
 * confirmation screen when a game is about to be lost. GetEvent looks through the unlocked, active
 * events and wraps the first that suits the result in a ResultScreenEvent. Only a new win passes a
 * list of earning events along; after a loss that list is empty, which makes the wrapper show what
 * is at stake.
 */
namespace Tiles;

/// <summary>Brings the running event to the result screen.</summary>
public sealed class ResultScreenEvents(LiveOpsEventFacade[] facades, LiveOpsEventProgressBarFactory progressBarFactory, LiveOpsEventPrefabProvider prefabProvider) : IResultScreenEvents
{
    public IResultScreenEvent? GetEvent(GameCompletionResult result, bool isRepeatedLevel)
    {
        var isNewWin = result == GameCompletionResult.Victory && !isRepeatedLevel;
        var running = facades.Where(facade => facade.EventsManager.ActiveUnlockedEvent is { IsActive: true }).ToList();
        // The first match in the order of the facades is shown. A win needs pending rewards and a
        // level not won before, a revivable loss an event played in this game, a final loss
        // something at stake. A repeated win fits none of these and gives null. After a new win
        // all running events are handed on, not just the shown one, so that each gets paid.
        return running.Find(facade => facade.Rewards.HasPending) is { } earning && isNewWin ? Show(earning, running)
            : result == GameCompletionResult.LossRevivable && running.Find(facade => facade.IsPlayedInGame) is { } played ? Show(played, [])
            : result == GameCompletionResult.Loss && running.Find(facade => facade.AtStake > 0) is { } losing ? Show(losing, [])
            : null;

        ResultScreenEvent Show(LiveOpsEventFacade shown, IReadOnlyList<LiveOpsEventFacade> earning) => new(shown, earning, result, progressBarFactory, prefabProvider);
    }

    /// <summary>
    /// Stops at the first event that answers true, so later ones are not asked and at most one
    /// claims the moment. False means that none did.
    /// </summary>
    public bool ShowConfirmationScreen(GameCompletionResult result, string adPlacementForRevive, Action onPopupClose, Action onReviveFinish) =>
        Array.Exists(facades, facade => facade.ShowConfirmationScreen(result, new(facade.EventType)
        {
            AdPlacementForRevive = adPlacementForRevive,
            OnPopupClose = onPopupClose,
            OnReviveFinish = onReviveFinish,
        }));
}
