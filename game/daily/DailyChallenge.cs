using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Leads into the scrapbooks and starts their levels.</summary>
public sealed class DailyChallenge(
    LevelConverter levelConverter,
    IDailyChallengeModel dailyChallengeModel,
    IDailyChallengeAssetProvider assetProvider,
    INavigationHelper navigationHelper,
    GameTypeFlowHelperProvider gameTypeFlowHelperProvider,
    INavigation navigation,
    ISceneLoader sceneLoader,
    LiveOpsCreativesQueue liveOpsCreativesQueue,
    IPopupManagerHelper popupManagerHelper)
{
    const string AppStartSource = "App_Start";

    /// <summary>That of the scrapbook the player looks at.</summary>
    public string Flow => dailyChallengeModel.IsCurrentScrapbookDisplayed ? GameTypeFlow.DcCurrentScrapbook : GameTypeFlow.DcPastScrapbook;

    /// <summary>The player has come in through a reminder.</summary>
    public async Task AppStart()
    {
        await navigationHelper.ShowDailyChallengesScreen(-1).OrGoOn();
        await popupManagerHelper.ShowPopups(AppStartSource, incrementGameStartCount: false).OrGoOn();
    }

    /// <summary>Plays the next segment of the scrapbook that the player looks at.</summary>
    /// <returns>Whether the game was opened. When it was not, whoever waits for the scene to change must stop waiting.</returns>
    public Task<bool> PlayGame() => TryPlayGame().OrGoOn();

    /// <summary>One segment more can be played today: the player has watched an advert for it.</summary>
    public void UnlockNextLevel() => dailyChallengeModel.PlayedScrapbook?.ProgressStateData.UnlockLevel();

    async Task<bool> TryPlayGame()
    {
        if (sceneLoader.IsDuringTransition || dailyChallengeModel.PlayedScrapbook is not { } scrapbook) return false;
        var segment = scrapbook.CurrentSegmentIndex;
        if (levelConverter.ConvertFromLevelConfig(scrapbook.GetLevelConfigForSegment(segment)) is not { IsValid: true } level)
        {
            navigation.Push<IncompatibleLevelScreen>();
            return false;
        }

        var flowHelper = gameTypeFlowHelperProvider.Get(Flow);
        scrapbook.ProgressStateData.ScoreAttempt();
        assetProvider.GetDailyChallengeAsset(scrapbook.AssetBundleId)?.GameBackgroundSprite?.PaintAhead();
        await popupManagerHelper.ShowPopups(TileGameAnalytics.GameScreenName, incrementGameStartCount: true).OrGoOn();
        await liveOpsCreativesQueue.TryShowCreative().OrGoOn();
        await sceneLoader.LoadScene(TileGameScenes.GameScene, showTransition: true, new()
        {
            TransitionDirection = SceneTransitionDirection.MetaToGame,
            GameSceneActivationContextData = new(GameType.DailyChallenge, new()
            {
                GameTypeFlowHelper = flowHelper,
                Level = level,
                LevelNumber = segment,
                IconsOffset = 0,
                GameSourceScreenName = GameType.DailyChallenge,
                ToGameAdPlacement = flowHelper.AdPlacements.HomeToGame,
            }),
        });
        return true;
    }
}
