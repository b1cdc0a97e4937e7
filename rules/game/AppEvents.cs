/*
 * Passes application-wide events from those who raise them to their subscribers, mostly through
 * plain Invoke methods. Two parts hold more: a flag lets FirstScreenRendered through once until a
 * new scene resets it, and NextTileMovedToHand turns an event into a task that can be awaited.
 */
namespace Tiles;

/// <summary>What happens across the scenes of the application.</summary>
public sealed class AppEvents
{
    bool hasFirstScreenBeenRendered;

    /// <summary>
    /// Reset subscribes first and so runs first: when the other handlers hear of the new scene, the
    /// flag is already cleared.
    /// </summary>
    public AppEvents() => NewSceneLoaded += Reset;

    public event Action? FirstScreenRendered;
    public event Action<string>? NewSceneLoaded;
    public event Action<Tile, bool>? TileMovedToHand;
    public event Action<LiveOpsData>? LiveOpsDataChanged;
    public event Action? GameStartLiveOpsAnalyticsUpdate;
    public event Action<bool>? GameEndLiveOpsAnalyticsUpdate;
    public event Action? GameGenerated;
    public event Action? GameStopped;
    public event Action? HomeScreenShown;

    public void InvokeNewSceneLoaded(string sceneName) => NewSceneLoaded?.Invoke(sceneName);

    /// <summary>Every screen reports itself here; only the first one after a scene has loaded counts.</summary>
    public void TryInvokeFirstScreenRendered()
    {
        if (hasFirstScreenBeenRendered) return;
        FirstScreenRendered?.Invoke();
        hasFirstScreenBeenRendered = true;
    }

    /// <summary>Ends with the next tile that goes to the hand.</summary>
    public async Task NextTileMovedToHand(CancellationToken stop)
    {
        var moved = new TaskCompletionSource();
        // Subscribes before the first await, so a move made right after the call is not missed.
        TileMovedToHand += OnMoved;
        try
        {
            // Cancelling throws out of this await; the finally block drops the subscription in
            // that case too.
            await moved.Task.WaitAsync(stop);
        }
        finally
        {
            TileMovedToHand -= OnMoved;
        }

        // Further moves can arrive before the handler is removed. TrySetResult ignores them, where
        // SetResult would throw.
        void OnMoved(Tile tile, bool tappedByPlayer) => moved.TrySetResult();
    }

    public void InvokeTileMovedToHand(Tile tile, bool tappedByPlayer) => TileMovedToHand?.Invoke(tile, tappedByPlayer);
    public void InvokeLiveOpDataChange(LiveOpsData liveOpsData) => LiveOpsDataChanged?.Invoke(liveOpsData);
    public void InvokeGameStartLiveOpsDataUpdate() => GameStartLiveOpsAnalyticsUpdate?.Invoke();
    public void InvokeGameEndLiveOpsDataUpdate(bool isGameWon) => GameEndLiveOpsAnalyticsUpdate?.Invoke(isGameWon);
    public void InvokeGameGenerated() => GameGenerated?.Invoke();
    public void InvokeGameStopped() => GameStopped?.Invoke();
    public void InvokeHomeScreenShown() => HomeScreenShown?.Invoke();

    void Reset(string sceneName) => hasFirstScreenBeenRendered = false;
}
