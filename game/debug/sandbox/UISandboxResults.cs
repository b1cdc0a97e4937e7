namespace Tiles;

/// <summary>Lets the result screen show the event of the sandbox as if the level had earned something, though nothing is paid.</summary>
sealed class UISandboxResults(LiveOpsEventFacade[] facades, LiveOpsEventProgressBarFactory progressBarFactory, LiveOpsEventPrefabProvider prefabProvider) : IResultScreenEvents
{
    public IResultScreenEvent? GetEvent(GameCompletionResult result, bool isRepeatedLevel) =>
        Array.Find(facades, facade => facade.EventsManager.ActiveUnlockedEvent != null) is not { } running ? null
            : new ResultScreenEvent(running, result == GameCompletionResult.Victory ? [running] : [], result, progressBarFactory, prefabProvider);

    public bool ShowConfirmationScreen(GameCompletionResult result, string adPlacementForRevive, Action onPopupClose, Action onReviveFinish) => false;
}
