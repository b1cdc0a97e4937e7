/*
 * Moves the app from one scene to another and keeps navigation buttons blocked meanwhile.
 * LoadScene stores the context for the new scene, then loads it either directly or through
 * LoadCovered, which hides the change behind a transition, passes through the empty scene and
 * waits for the first screen. Only the covered way raises SceneChanging and falls back to the map
 * on failure.
 */
using Engine;

namespace Tiles;

public sealed class TileGameSceneLoader(
    ITransitionsView transitionsView,
    Scenes scenes,
    SceneActivationContextContainer sceneActivationContextContainer,
    AppEvents appEvents,
    Blocks blocks,
    AddressablePreloaderHelper addressablePreloaderHelper,
    SceneLoaderState sceneLoaderState,
    ITileGameAdManager adManager) : ISceneLoader
{
    const string SceneChangeInProgress = "scene_change_in_progress";
    const int SecondsForFirstScreen = 15;

    public event Action? SceneChanging;

    public bool IsDuringTransition => sceneLoaderState.IsDuringTransition;

    public string? ActiveScene => sceneLoaderState.ActiveScene;

    public async Task LoadScene(string sceneName, bool showTransition, SceneActivationContext activationContext)
    {
        // The scene already stands, so the given context is dropped and nothing is blocked.
        if (scenes.Current?.Name == sceneName) return;
        var block = blocks.NavigationButtonBlocks.AllNavigationButtonsBlock;
        block.Block(SceneChangeInProgress);
        // Must be stored before loading, since the initializer of the new scene reads it.
        sceneActivationContextContainer.SceneActivationContext = activationContext;
        addressablePreloaderHelper.Refresh(sceneName);
        sceneLoaderState.IsDuringTransition = true;
        try
        {
            if (showTransition) await LoadCovered(sceneName);
            else await Load(sceneName);
            // Taken from the scene that really stands: after a fallback it is the map, not
            // sceneName.
            sceneLoaderState.ActiveScene = scenes.Current!.Name;
        }
        finally
        {
            sceneLoaderState.IsDuringTransition = false;
            block.Unblock(SceneChangeInProgress);
        }
    }

    async Task LoadCovered(string sceneName)
    {
        var firstScreen = new TaskCompletionSource();
        // Listens before anything loads, so that an early first screen is not missed.
        appEvents.FirstScreenRendered += OnFirstScreenRendered;
        transitionsView.Show();
        transitionsView.StopOnIdle(true);
        try
        {
            await transitionsView.WaitForMidPoint();
            // Raised only once the view is covered, because listeners then remove the old scene's
            // screens without animation.
            SceneChanging?.Invoke();
            await Load(TileGameScenes.EmptyScene);
            await Load(sceneName);
            await WaitFor(firstScreen.Task);
        }
        catch (Exception e) when (sceneName != TileGameScenes.MetaScene)
        {
            // The player must not be left with a covered screen: the map can always be shown.
            Log.Error($"The scene {sceneName} did not open.");
            Log.Exception(e);
            // Replaces the context of the failed scene, which the map would otherwise start from.
            sceneActivationContextContainer.SceneActivationContext = new() { TransitionDirection = SceneTransitionDirection.GameToMeta };
            await Load(TileGameScenes.MetaScene);
        }
        finally
        {
            appEvents.FirstScreenRendered -= OnFirstScreenRendered;
            transitionsView.StopOnIdle(false);
        }

        void OnFirstScreenRendered() => firstScreen.TrySetResult();
    }

    /// <summary>An advert may come before the first screen, and stay open for as long as the player likes.</summary>
    async Task WaitFor(Task firstScreen)
    {
        // Without an advert the loop waits 15 times for up to a second and throws when seconds
        // reaches 15. An advert sets it to 0 and the loop raises it to 1, so 14 waits remain after
        // the last one seen.
        for (var seconds = 0; !firstScreen.IsCompleted; seconds++)
        {
            if (seconds == SecondsForFirstScreen) throw new TimeoutException("The first screen did not come.");
            await Task.WhenAny(firstScreen, Wait.GameSeconds(1).AsTask());
            if (adManager.IsShowingAd) seconds = 0;
        }
    }

    /// <summary>
    /// Announces the empty scene as well, so a covered change is heard as two loads.
    /// </summary>
    async Task Load(string sceneName)
    {
        await scenes.Load(sceneName);
        appEvents.InvokeNewSceneLoaded(sceneName);
    }
}
