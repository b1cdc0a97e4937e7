namespace Tiles;

/// <summary>Brings the running event to the result screen.</summary>
public sealed class ResultScreenEvents(LiveOpsEventFacade[] facades, LiveOpsEventProgressBarFactory progressBarFactory) : IResultScreenEvents
{
    public IResultScreenEvent? GetEvent(GameCompletionResult result, bool isRepeatedLevel)
    {
        var isNewWin = result == GameCompletionResult.Victory && !isRepeatedLevel;
        var running = facades.Where(facade => facade.EventsManager.ActiveUnlockedEvent is { IsActive: true }).ToList();
        return running.Find(facade => facade.Rewards.HasPending) is { } earning && isNewWin ? new ResultScreenEvent(earning, running, progressBarFactory)
            : running is [var first, ..] && result == GameCompletionResult.LossRevivable ? new ResultScreenEvent(first, [], progressBarFactory)
            : null;
    }

    public bool ShowConfirmationScreen(GameCompletionResult result, string adPlacementForRevive, Action onPopupClose, Action onReviveFinish) =>
        Array.Exists(facades, facade => facade.ShowConfirmationScreen(result, new(facade.EventType)
        {
            AdPlacementForRevive = adPlacementForRevive,
            OnPopupClose = onPopupClose,
            OnReviveFinish = onReviveFinish,
        }));
}
