using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Records how a game of the map has ended, pays for it, and shows what comes next.</summary>
public sealed class GameFinishFlowMap(
    INavigation navigation,
    ITileGameChapterLevelManager chapterLevelManager,
    TileGameChapterLevelManagerHelper chapterLevelManagerHelper,
    IRecords records,
    Rewards rewards,
    IGameEventLogger gameEventLogger,
    IGameBackgroundSpriteProvider backgroundSpriteProvider,
    IGameModel gameModel,
    CoinsForWinsHandler coinsForWinsHandler) : IGameFinishFlow
{
    /// <summary>The player sees the full hand before the result comes.</summary>
    const double LossPause = 0.4;

    public void FinishGame(GameFinishData data)
    {
        var levelNumber = data.GameStateData.LevelNumber;
        var isVictory = data.Result == GameCompletionResult.Victory;
        var hasWinRecord = records.HasWinRecord(levelNumber);
        var chapter = chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber);
        var isNewEndOfChapter = isVictory && !hasWinRecord && chapter?.LevelNumberFinish == levelNumber;
        // The log changes it.
        var levelType = data.GameStateData.GetLevelTypeBackwardCompatible();

        if (isNewEndOfChapter) TileGameAnalytics.LogChapterComplete(chapter!);
        if (data.Result != GameCompletionResult.LossRevivable) Record(data);

        // Before anything is awaited: the end of the program must not part a win from its pay.
        var chapterNumber = (chapterLevelManager.ChaptersConfig?.GetChapterIndexForLevel(levelNumber) ?? 0) + 1;
        var payment = coinsForWinsHandler.DisplayFlow(data.Result, data.GameTypeFlow == GameTypeFlow.SagaRandom, hasWinRecord, chapterNumber);

        var isFirstLevel = isVictory && !hasWinRecord && levelNumber == 1;
        var givesRewards = isVictory && rewards.Model.ShouldGiveRewards(levelNumber);
        var goesToMap = isVictory && gameModel is { IsTutorial: true, IsFirstTimeTutorial: false }
            || isFirstLevel && (TileGameConfig.MapConfig.ShouldGoToMapAfterFirstLevel || givesRewards);
        var intent = new ResultIntent
        {
            CompletionResult = data.Result,
            LevelType = levelType,
            ThumbnailSprite = backgroundSpriteProvider.GetGameThumbnailSprite(levelNumber),
            RewardProgressData = isVictory ? GetRewardProgressData(records.MaxLevelNumberWon) : null,
            SagaProgressData = isVictory ? GetSagaProgressData(data, hasWinRecord) : null,
            ShouldGoToMapAfterFirstLevel = goesToMap,
            ShouldAutoClose = isNewEndOfChapter || givesRewards || goesToMap,
        };
        ShowResult(payment, intent, levelNumber, givesRewards, staysOnMap: goesToMap || chapter?.LevelNumberFinish == levelNumber).Forget();
        LogScreenShown(data, levelNumber);
    }

    static void LogScreenShown(GameFinishData data, int levelNumber)
    {
        var isVictory = data.Result == GameCompletionResult.Victory;
        var payload = new Dictionary<string, object?> { ["random_level"] = $"{data.GameTypeFlow == GameTypeFlow.SagaRandom}" };
        if (!isVictory) payload["revive_available"] = $"{data.Result == GameCompletionResult.LossRevivable}";
        TileGameAnalytics.LogScreenShown(
            isVictory ? TileGameScreenNames.GameEndWinOptions : TileGameScreenNames.GameEndLoseOptions,
            "level_id", AnalyticsText.Of(levelNumber), TileGameAnalytics.GameScreenName, payload);
    }

    void Record(GameFinishData data)
    {
        var (levelNumber, isVictory) = (data.GameStateData.LevelNumber, data.Result == GameCompletionResult.Victory);
        // Random levels may lie far ahead: winning one must not skip those before it.
        if (data.GameTypeFlow != GameTypeFlow.SagaRandom) records.AddRecord(levelNumber, isVictory);
        if (isVictory && data.GameTypeFlow == GameTypeFlow.SagaSequential) rewards.EnqueueRewards(levelNumber, data.GameTypeFlow);
        chapterLevelManagerHelper.Update().Forget();
        gameEventLogger.LogGameEnd(isVictory ? GameEndReason.Win : GameEndReason.Lose, data.GameStateData);
    }

    /// <summary>What waits on the map, or is given here, makes the screen leave by itself.</summary>
    async Task ShowResult(Task payment, ResultIntent intent, int levelNumber, bool givesRewards, bool staysOnMap)
    {
        var game = gameModel.Game;
        await payment.OrGoOn();
        if (intent.CompletionResult != GameCompletionResult.Victory) await Wait.GameSeconds(LossPause);
        if (gameModel.Game != game) return;
        var screen = navigation.Push<ResultScreen, ResultIntent>(intent);
        if (!intent.ShouldAutoClose) return;

        await screen.CloseTask;
        // A new game closes the screen, too.
        if (gameModel.Game != game) return;
        if (givesRewards && TileGameConfig.MapConfig.ShouldGiveRewardOnGameScreen)
        {
            await rewards.GiveRewards(levelNumber, showRewardsScreen: true, TileGameAnalytics.GameScreenName).OrGoOn();
            if (gameModel.Game != game) return;
            if (!staysOnMap)
            {
                navigation.Push<ResultScreen, ResultIntent>(intent with { IsReshow = true, RewardProgressData = GetRewardProgressData(records.MaxLevelNumberWon + 1) });
                return;
            }
        }

        screen.OnClickHome();
    }

    /// <summary>The way to the first chest at this level or behind it.</summary>
    ResultScreenRewardProgressData? GetRewardProgressData(int fromLevel)
    {
        var (won, chests) = (records.MaxLevelNumberWon, rewards.Model.LevelsWithRewards);
        if (!TileGameConfig.MapConfig.ShouldShowProgressToNextReward || chests.Find(chest => chest.LevelNumber >= fromLevel) is not { } next) return null;
        var previous = chests.FindLast(chest => chest.LevelNumber < fromLevel)?.LevelNumber ?? 0;
        return new(won - previous, next.LevelNumber - won);
    }

    ResultScreenSagaProgressData GetSagaProgressData(GameFinishData data, bool isRepeatedLevel)
    {
        var isMapFinished = isRepeatedLevel && records.MaxLevelNumberWon >= chapterLevelManager.ChaptersConfig?.LevelsCount;
        return new(data.GameStateData.LevelNumber, IsRandomMode: isMapFinished || data.GameTypeFlow == GameTypeFlow.SagaRandom, isRepeatedLevel);
    }
}
