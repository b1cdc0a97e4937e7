/*
 * Finishes a daily challenge game in two stages. FinishGame at once completes the piece, queues
 * its rewards and logs the end, so none of this depends on the animation. ShowResult then runs
 * unawaited: it waits for the celebration, pauses after a loss, and pushes the result screen if
 * the same game is still in the model. Rewards are only queued here, not shown.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Turns a won level into a piece of its scrapbook, and puts aside what the piece has earned.</summary>
public sealed class GameFinishFlowDailyChallenge(
    INavigation navigation, IDailyChallengeModel dailyChallengeModel, DailyChallengeRewards rewards, IGameEventLogger gameEventLogger, IGameModel gameModel)
    : IGameFinishFlow
{
    public void FinishGame(GameFinishData data, Task celebration)
    {
        var isVictory = data.Result == GameCompletionResult.Victory;
        // The log of the game's end changes it.
        var levelType = data.GameStateData.GetLevelTypeBackwardCompatible();
        if (isVictory)
        {
            // Must come before EnqueueRewards, which takes the highest won segment as the piece
            // just won.
            dailyChallengeModel.CompleteCurrentLevel();
            EnqueueRewards(data.GameTypeFlow);
        }

        // After a revivable loss the game may still go on, so its end is left to
        // LogGameEndWithReplay.
        if (data.Result != GameCompletionResult.LossRevivable) gameEventLogger.LogGameEnd(isVictory ? GameEndReason.Win : GameEndReason.Lose, data.GameStateData);
        ShowResult(data.Result, levelType, celebration).Forget();
    }

    async Task ShowResult(GameCompletionResult result, string? levelType, Task celebration)
    {
        // Kept to notice, after the waits, that another game has started or this one is gone; its
        // result must then not appear.
        var (game, isVictory) = (gameModel.Game, result == GameCompletionResult.Victory);
        await celebration.OrGoOn();
        if (!isVictory) await Wait.GameSeconds(GameFinishFlowMap.LossPause);
        if (gameModel.Game != game) return;
        navigation.Push<DailyChallengeResultScreen, DailyChallengeResultIntent>(
            new() { CompletionResult = result, LevelType = levelType, ShouldReturnToMap = isVictory });
        if (!isVictory) LogLossShown(result);
    }

    /// <summary>The last piece of a picture earns what the whole picture pays; where the pieces pay, each earns its own.</summary>
    void EnqueueRewards(string gameTypeFlow)
    {
        if (dailyChallengeModel.PlayedScrapbook is not { } scrapbook) return;
        // This index runs through the whole scrapbook; GetSegmentInfo splits it into the picture
        // and the place within it.
        var segment = scrapbook.MaxWonSegmentIndex;
        var (pictureIndex, indexInPicture) = scrapbook.GetSegmentInfo(segment);
        // A picture that is not there, or has no segments in its config, earns nothing.
        if (scrapbook.Pictures.ElementAtOrDefault(pictureIndex) is not { Config.Segments: { } segments } picture) return;
        // In a picture of 9 segments that pays as a whole, only index 8 queues the picture's
        // rewards; 0 to 7 queue nothing.
        if (picture.UsesSegmentRewards()) rewards.EnqueueRewards(scrapbook.Id, segment, segments[indexInPicture].Rewards, gameTypeFlow, isForSingleSegment: true);
        else if (indexInPicture == segments.Count - 1) rewards.EnqueueRewards(scrapbook.Id, segment, picture.Rewards, gameTypeFlow, isForSingleSegment: false);
    }

    /// <summary>
    /// Daily games are never random, so that value is fixed. Without a played scrapbook the level
    /// is given as 0.
    /// </summary>
    void LogLossShown(GameCompletionResult result) => TileGameAnalytics.LogScreenShown(
        TileGameScreenNames.GameEndLoseOptions,
        "level_id",
        AnalyticsText.Of(dailyChallengeModel.PlayedScrapbook?.CurrentSegmentIndex ?? 0),
        TileGameAnalytics.GameScreenName,
        new() { ["random_level"] = $"{false}", ["revive_available"] = $"{result == GameCompletionResult.LossRevivable}" });
}
