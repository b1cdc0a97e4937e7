using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Starts the levels of the map.</summary>
public sealed class MapGame(
    Records records,
    ITileGameChapterLevelManager chapterLevelManager,
    TileGameChapterLevelManagerHelper chapterLevelManagerHelper,
    MapLevelProvider mapLevelProvider,
    GameTypeFlowHelperProvider gameTypeFlowHelperProvider,
    ISceneLoader sceneLoader,
    IPopupManagerHelper popupManagerHelper,
    INavigation navigation)
{
    bool isLoadingGame;

    /// <summary>Random levels once all others are done.</summary>
    public string Flow => chapterLevelManager.DoesLevelExist(records.MaxMapLevelUnlocked) ? GameTypeFlow.SagaSequential : GameTypeFlow.SagaRandom;

    public IFlowAdPlacements FlowAdPlacements => gameTypeFlowHelperProvider.Get(Flow).AdPlacements;

    /// <summary>The level behind the play button.</summary>
    public int NextLevelNumber => records.MaxMapLevelUnlocked;

    public void PlayNextNewLevel(string screenName, string adPlacement)
    {
        var flow = gameTypeFlowHelperProvider.Get(Flow);
        var levelNumber = Flow == GameTypeFlow.SagaSequential ? NextLevelNumber : flow.LevelNumberProvider!.GetNextLevelNumber(records.LastLevelPlayedNumber);
        PlayLevel(flow, levelNumber, screenName, adPlacement).Forget();
    }

    async Task PlayLevel(GameTypeFlowHelper flow, int levelNumber, string screenName, string adPlacement)
    {
        if (isLoadingGame) return;
        if (mapLevelProvider.GetLevel(levelNumber) is not { } level)
        {
            TellWhyNot(levelNumber);
            return;
        }

        isLoadingGame = true;
        try
        {
            var data = new GameModelData
            {
                GameTypeFlowHelper = flow,
                Level = level,
                LevelNumber = levelNumber,
                IconsOffset = chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber)?.Config?.IconsOffset ?? 0,
                GameSourceScreenName = screenName,
                ToGameAdPlacement = adPlacement,
            };
            await popupManagerHelper.ShowPopups(TileGameAnalytics.GameScreenName, incrementGameStartCount: true).OrGoOn();
            await sceneLoader.LoadScene(TileGameScenes.GameScene, showTransition: true, new()
            {
                TransitionDirection = SceneTransitionDirection.MetaToGame,
                GameSceneActivationContextData = new(GameType.SagaMap, data),
            });
        }
        finally
        {
            isLoadingGame = false;
        }
    }

    void TellWhyNot(int levelNumber)
    {
        if (chapterLevelManager.GetLevelConfig(levelNumber) != null)
        {
            navigation.Push<IncompatibleLevelScreen>();
            return;
        }

        navigation.Push<LevelDownloadingScreen>();
        chapterLevelManagerHelper.Update().Forget();
    }
}
