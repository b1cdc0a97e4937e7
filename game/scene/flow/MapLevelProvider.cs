using Engine;

namespace Tiles;

/// <summary>Gets the levels of the map by their numbers, and tells the player why one cannot be played.</summary>
public sealed class MapLevelProvider(
    LevelConverter levelConverter,
    ITileGameChapterLevelManager chapterLevelManager,
    ISceneLoader sceneLoader,
    MapLevelPopupsHandler mapLevelPopupsHandler,
    Lazy<GameProcess> gameProcess,
    GameModel gameModel)
{
    /// <summary>Null for a level that cannot be played. The reason is shown on the map.</summary>
    public Level? GetLevel(int levelNumber)
    {
        var level = levelConverter.ConvertFromLevelConfig(chapterLevelManager.GetLevelConfig(levelNumber));
        // It would shut the player in. Its pack stays, or each try would download it again.
        if (level is { IsValid: false }) level = levelConverter.ConvertFromLevelConfig(chapterLevelManager.GetBuiltInLevelConfig(levelNumber)) ?? level;
        var error = ValidateLevel(level, levelNumber);
        if (error == MapLevelProviderError.None) return level;

        if (sceneLoader.ActiveScene == TileGameScenes.MetaScene)
        {
            mapLevelPopupsHandler.HandleErrors(error);
            return null;
        }

        gameProcess.Value.ResetGame();
        gameModel.Reset();
        sceneLoader.LoadScene(TileGameScenes.MetaScene, showTransition: true, new() { TransitionDirection = SceneTransitionDirection.GameToMeta, Error = error })
            .Forget();
        return null;
    }

    public MapLevelProviderError ValidateLevel(Level? level, int levelNumber)
    {
        if (level is { IsValid: true }) return MapLevelProviderError.None;
        Log.Warning($"Tried to play level number {levelNumber}, but it's {(level == null ? "null" : "invalid")}.");
        return level == null ? MapLevelProviderError.LevelDoesntExist : MapLevelProviderError.InvalidLevel;
    }
}
