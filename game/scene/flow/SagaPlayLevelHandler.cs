/*
 * Starts a game of the map from data built on the last one. Both public methods return at once and
 * run their work as an unawaited task: get the level, copy the game data with the new values, show
 * popups, then play. PlayNextLevel stays in the flow and game type of the last game, while
 * ReplayTutorial sets the sequential flow and can also start from the map scene.
 */
using Engine;

namespace Tiles;

/// <summary>Goes on from a finished game of the map, and plays the first tutorial again.</summary>
public sealed class SagaPlayLevelHandler(
    MapLevelProvider mapLevelProvider,
    GameModel gameModel,
    Lazy<GameProcess> gameProcess,
    GameTypeFlowHelperProvider gameTypeFlowHelperProvider,
    ISceneLoader sceneLoader,
    IPopupManagerHelper popupManagerHelper,
    LiveOpsCreativesQueue liveOpsCreativesQueue)
{
    const int TutorialLevel = 1;
    const string TutorialSource = "Settings";

    /// <summary>The one after the level that was played. In random play it is drawn anew each time.</summary>
    public int GetNextLevel() => gameModel.TypeFlowHelper?.LevelNumberProvider?.GetNextLevelNumber(gameModel.LevelNumber) ?? gameModel.LevelNumber;

    public void PlayNextLevel(int levelNumber, string source, string adPlacement) => Play(levelNumber, source, adPlacement).Forget();

    public void ReplayTutorial(string source) => PlayTutorial(source).Forget();

    async Task Play(int levelNumber, string source, string adPlacement)
    {
        // GetLevel has already shown the reason or begun to load the map scene, so there is
        // nothing left to do here.
        if (mapLevelProvider.GetLevel(levelNumber) is not { } level) return;
        // Fields not named here carry over from the last game. TutorialSource is therefore
        // cleared, or a level played after a replayed tutorial would still bear its mark.
        var data = gameModel.Data with
        {
            Level = level,
            LevelNumber = levelNumber,
            GameSourceScreenName = source,
            ToGameAdPlacement = adPlacement,
            TutorialSource = null,
        };
        await popupManagerHelper.ShowPopups(TileGameAnalytics.GameScreenName, incrementGameStartCount: true).OrGoOn();
        await liveOpsCreativesQueue.TryShowCreative().OrGoOn();
        gameProcess.Value.PlayGame(data, gameModel.TypeHelper!.GameType);
    }

    async Task PlayTutorial(string source)
    {
        if (mapLevelProvider.GetLevel(TutorialLevel) is not { } level) return;
        var data = gameModel.Data with
        {
            GameTypeFlowHelper = gameTypeFlowHelperProvider.Get(GameTypeFlow.SagaSequential),
            Level = level,
            LevelNumber = TutorialLevel,
            GameSourceScreenName = source,
            ToGameAdPlacement = "",
            TutorialSource = TutorialSource,
        };
        await popupManagerHelper.ShowPopups(TileGameAnalytics.GameScreenName, incrementGameStartCount: true).OrGoOn();
        // Read after the popups, so the scene that is active now decides. In the game scene the
        // game starts directly; from the map the data travels with the scene load. In another
        // scene nothing starts.
        switch (sceneLoader.ActiveScene)
        {
            case TileGameScenes.GameScene:
                gameProcess.Value.PlayGame(data, GameType.SagaMap);
                break;
            case TileGameScenes.MetaScene:
                await sceneLoader.LoadScene(TileGameScenes.GameScene, showTransition: true, new()
                {
                    TransitionDirection = SceneTransitionDirection.MetaToGame,
                    GameSceneActivationContextData = new(GameType.SagaMap, data),
                });
                break;
        }
    }
}
