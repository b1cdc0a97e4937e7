/*
 * Finishes a map game in two stages. FinishGame works synchronously: it reads the old win record,
 * writes the new one, earns coins and builds the intent for the result screen. ShowResult then
 * runs unawaited through celebration, coins, result screen and, where due, rewards. It compares
 * the model's game with the one it began with after its waits, since the player may have started
 * another. The order in the first stage matters, because progress and rewards are worked out from
 * records that must already hold this win.
 */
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
    internal const double LossPause = 0.4;

    public void FinishGame(GameFinishData data, Task celebration)
    {
        var levelNumber = data.GameStateData.LevelNumber;
        // Read before Record adds this win, or a first win would look like a repeated one in the
        // coins and in the progress.
        var hasWinRecord = records.HasWinRecord(levelNumber);
        // The log of the game's end changes it.
        var levelType = data.GameStateData.GetLevelTypeBackwardCompatible();
        // A revivable loss is not final, so it leaves no record and no end in the log.
        if (data.Result != GameCompletionResult.LossRevivable) Record(data);

        // The index counts from 0 and the number from 1; without a chapters config this gives
        // chapter 1.
        var chapterNumber = (chapterLevelManager.ChaptersConfig?.GetChapterIndexForLevel(levelNumber) ?? 0) + 1;
        // Called for each result, and the coins are earned now; ShowResult only displays them.
        var coins = coinsForWinsHandler.Earn(data.Result, IsRandom(data), hasWinRecord, chapterNumber);
        var intent = new ResultIntent
        {
            CompletionResult = data.Result,
            LevelType = levelType,
            ThumbnailSprite = backgroundSpriteProvider.GetGameThumbnailSprite(levelNumber),
        };
        if (data.Result == GameCompletionResult.Victory) intent = AddProgress(intent, data, isNewWin: !hasWinRecord && !IsRandom(data));
        ShowResult(celebration, coins, intent, data).Forget();
    }

    static bool IsRandom(GameFinishData data) => data.GameTypeFlow == GameTypeFlow.SagaRandom;

    /// <summary>
    /// The values are texts, "True" or "False". Whether a revive is available is sent only for a
    /// loss.
    /// </summary>
    static void LogScreenShown(GameFinishData data)
    {
        var isVictory = data.Result == GameCompletionResult.Victory;
        var payload = new Dictionary<string, object?> { ["random_level"] = $"{IsRandom(data)}" };
        if (!isVictory) payload["revive_available"] = $"{data.Result == GameCompletionResult.LossRevivable}";
        TileGameAnalytics.LogScreenShown(
            isVictory ? TileGameScreenNames.GameEndWinOptions : TileGameScreenNames.GameEndLoseOptions,
            "level_id", AnalyticsText.Of(data.GameStateData.LevelNumber), TileGameAnalytics.GameScreenName, payload);
    }

    void Record(GameFinishData data)
    {
        var (levelNumber, isVictory) = (data.GameStateData.LevelNumber, data.Result == GameCompletionResult.Victory);
        // Asked before AddRecord below, after which the level would have a win record and the
        // chapter would never be logged as complete. EndsChapter being true also proves that
        // config and chapter are not null.
        if (isVictory && !IsRandom(data) && !records.HasWinRecord(levelNumber) && EndsChapter(levelNumber))
            TileGameAnalytics.LogChapterComplete(chapterLevelManager.ChaptersConfig!.GetChapter(levelNumber)!);

        // Random levels may lie far ahead: winning one must not skip those before it.
        if (!IsRandom(data)) records.AddRecord(levelNumber, isVictory);
        // Only a win in the sequential flow queues rewards, and it does so after the record is
        // written.
        if (isVictory && data.GameTypeFlow == GameTypeFlow.SagaSequential) rewards.EnqueueRewards(levelNumber, data.GameTypeFlow);
        chapterLevelManagerHelper.Update().Forget();
        gameEventLogger.LogGameEnd(isVictory ? GameEndReason.Win : GameEndReason.Lose, data.GameStateData);
    }

    /// <summary>
    /// A missing config or chapter gives null, which equals no level number, so the answer is
    /// false.
    /// </summary>
    bool EndsChapter(int levelNumber) => chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber)?.LevelNumberFinish == levelNumber;

    /// <summary>What waits on the map, or is given before the next level, makes the screen leave by itself.</summary>
    ResultIntent AddProgress(ResultIntent intent, GameFinishData data, bool isNewWin)
    {
        var levelNumber = data.GameStateData.LevelNumber;
        // Record has run by now, so this and the highest level won below already include the
        // current win.
        var givesRewards = rewards.Model.ShouldGiveRewards(levelNumber);
        var isFirstWin = isNewWin && levelNumber == 1;
        // A replayed tutorial goes back to the map. A first win of level 1 does so when rewards
        // wait or the configuration asks for it.
        var goesToMap = gameModel is { IsTutorial: true, IsFirstTimeTutorial: false }
            || isFirstWin && (givesRewards || TileGameConfig.MapConfig.ShouldGoToMapAfterFirstLevel);
        // Replaying level 50 of 200 with level 200 won counts as finished and is shown as random
        // mode. The first win of level 200 does not, so it still shows its own progress. Without a
        // config the comparison is false.
        var isMapFinished = !isNewWin && records.MaxLevelNumberWon >= chapterLevelManager.ChaptersConfig?.LevelsCount;
        return intent with
        {
            RewardProgressData = GetRewardProgressData(records.MaxLevelNumberWon),
            SagaProgressData = new(levelNumber, IsRandomMode: isMapFinished || IsRandom(data), IsRepeatedLevel: !isNewWin),
            ShouldGoToMapAfterFirstLevel = goesToMap,
            ShouldAutoClose = goesToMap || givesRewards || isNewWin && EndsChapter(levelNumber),
        };
    }

    async Task ShowResult(Task celebration, CoinsForWinsScreenIntent? coins, ResultIntent intent, GameFinishData data)
    {
        // The game is remembered before the first wait; the checks below compare against it.
        var (game, levelNumber) = (gameModel.Game, data.GameStateData.LevelNumber);
        await celebration.OrGoOn();
        // Held until the method ends, by whichever return, so it spans the coins, the result
        // screen and the rewards.
        using var dimming = BackdropKeeper.Hold(navigation);
        if (gameModel.Game != game) return;
        await coinsForWinsHandler.DisplayFlow(coins).OrGoOn();
        if (data.Result != GameCompletionResult.Victory) await Wait.GameSeconds(LossPause);
        if (gameModel.Game != game) return;
        var screen = navigation.Push<ResultScreen, ResultIntent>(intent);
        if (intent.ShouldAutoClose)
        {
            // Rewards and the way home must wait until the result screen has closed.
            await screen.CloseTask;
            // A new game closes the screen, too.
            if (gameModel.Game != game) return;
            // Asked again, because the screen may have closed itself for another reason, such as
            // the end of a chapter, with no rewards to give.
            if (TileGameConfig.MapConfig.ShouldGiveRewardOnGameScreen && rewards.Model.ShouldGiveRewards(levelNumber))
            {
                await rewards.GiveRewards(levelNumber, showRewardsScreen: true, TileGameAnalytics.GameScreenName).OrGoOn();
                if (gameModel.Game != game) return;
                // The player stays in the game scene, so the result returns with its bar aimed at
                // the next chest. When the map comes next, this is left out.
                if (!intent.ShouldGoToMapAfterFirstLevel && !EndsChapter(levelNumber))
                {
                    // Counting from the unlocked level passes over the chest just given. With
                    // chests at 10 and 20, level 10 won and 11 unlocked, the bar shows 0 done and
                    // 10 to go.
                    navigation.Push<ResultScreen, ResultIntent>(intent with { IsReshow = true, RewardProgressData = GetRewardProgressData(records.MaxMapLevelUnlocked) });
                    return;
                }
            }

            screen.OnClickHome();
        }

        LogScreenShown(data);
    }

    /// <summary>The way to the first chest at this level or behind it.</summary>
    ResultScreenRewardProgressData? GetRewardProgressData(int fromLevel)
    {
        // The search relies on chests in ascending order of level; otherwise Find and FindLast
        // would not give the nearest ones.
        var (won, chests) = (records.MaxLevelNumberWon, rewards.Model.LevelsWithRewards);
        // No chest at or after fromLevel means there is no progress to show.
        if (!TileGameConfig.MapConfig.ShouldShowProgressToNextReward || chests.Find(chest => chest.LevelNumber >= fromLevel) is not { } next) return null;
        // Before the first chest the way starts at level 0.
        var previous = chests.FindLast(chest => chest.LevelNumber < fromLevel)?.LevelNumber ?? 0;
        // Chests at 5 and 15 with level 8 won give 3 levels done and 7 to go. With level 15 won
        // and fromLevel 15, the result is 10 and 0, a full bar.
        return new(won - previous, next.LevelNumber - won);
    }
}
