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

    public void PlayNextLevel(string source, string adPlacement) => Play(source, adPlacement).Forget();

    public void ReplayTutorial(string source) => PlayTutorial(source).Forget();

    async Task Play(string source, string adPlacement)
    {
        var flow = gameModel.TypeFlowHelper!;
        var levelNumber = flow.LevelNumberProvider!.GetNextLevelNumber(gameModel.LevelNumber);
        if (mapLevelProvider.GetLevel(levelNumber) is not { } level) return;
        var data = gameModel.Data with
        {
            GameTypeFlowHelper = flow,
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
