/*
 * Leaves by loading the meta scene, where the transition direction is what tells the map from the
 * daily challenge. ShowMap raises one event before the load and the other once the load has ended;
 * the way to the daily challenge raises neither.
 */
namespace Tiles;

/// <summary>Leaves the game scene. The scene of the map decides what it shows then.</summary>
public sealed class GameNavigationHelper(ISceneLoader sceneLoader) : INavigationHelper
{
    public event Action? ShowingMapStarted;
    public event Action? MapShown;

    public async Task ShowMap(string screenSource, int levelNumber)
    {
        ShowingMapStarted?.Invoke();
        await LoadMetaScene(SceneTransitionDirection.GameToMeta);
        MapShown?.Invoke();
    }

    public Task ShowDailyChallengesScreen(int scrapbookId) => LoadMetaScene(SceneTransitionDirection.GameToDailyChallenge);

    Task LoadMetaScene(SceneTransitionDirection direction) =>
        sceneLoader.LoadScene(TileGameScenes.MetaScene, showTransition: true, new() { TransitionDirection = direction });
}
