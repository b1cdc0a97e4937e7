using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Records how a game of the map has ended, and asks the player what comes next.</summary>
public sealed class GameFinishFlowMap(
    INavigation navigation,
    ITileGameChapterLevelManager chapterLevelManager,
    TileGameChapterLevelManagerHelper chapterLevelManagerHelper,
    IRecords records,
    Rewards rewards,
    CoinsForWinsHandler coinsForWinsHandler,
    IGameEventLogger gameEventLogger,
    IGameModel gameModel,
    SoundsContainer sounds,
    Lazy<GameProcess> gameProcess,
    Lazy<SagaPlayLevelHandler> sagaPlayLevelHandler) : IGameFinishFlow
{
    const string GameEnd = "Game_End";

    /// <summary>The player sees the full hand before the popup comes.</summary>
    const double LossPause = 0.4;

    public void FinishGame(GameFinishData data)
    {
        var levelNumber = data.GameStateData.LevelNumber;
        var isVictory = data.Result == GameCompletionResult.Victory;
        var hasWinRecord = records.HasWinRecord(levelNumber);
        var endsChapter = isVictory && !hasWinRecord && chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber)?.LevelNumberFinish == levelNumber;
        if (data.Result != GameCompletionResult.LossRevivable) Record(data);

        // Before anything is awaited: the end of the program must not part a win from its pay.
        var chapterNumber = (chapterLevelManager.ChaptersConfig?.GetChapterIndexForLevel(levelNumber) ?? 0) + 1;
        var payment = coinsForWinsHandler.DisplayFlow(data.Result, data.GameTypeFlow == GameTypeFlow.SagaRandom, hasWinRecord, chapterNumber);
        ShowResult(payment, isVictory, endsChapter, levelNumber, gameModel.TypeFlowHelper!.AdPlacements).Forget();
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

    /// <summary>The next chapter begins on the map, and chests are opened there.</summary>
    async Task ShowResult(Task payment, bool isVictory, bool endsChapter, int levelNumber, IFlowAdPlacements adPlacements)
    {
        (isVictory ? sounds.SoundVictory : sounds.SoundLoss).Play();
        var game = gameModel.Game;
        await payment.OrGoOn();
        if (!isVictory) await Wait.GameSeconds(LossPause);
        if (gameModel.Game != game) return;
        if (isVictory && !endsChapter && rewards.Model.ShouldGiveRewards(levelNumber))
        {
            await gameProcess.Value.ExitGame(GameEnd);
            return;
        }

        var (message, answer) = endsChapter ? ("game_end/chapter_won_text", "game_end/home")
            : isVictory ? ("game_end/won_text", "game_end/next_level")
            : ("game_end/lost_text", "game_end/replay");
        var goesOn = await navigation.ShowPopup<SimplePopup>(new()
        {
            TitleKey = isVictory ? "game_end/won" : "game_end/lost",
            MessageKey = message,
            YesButtonTextKey = answer,
            HasNoButton = !endsChapter,
            NoButtonTextKey = "game_end/home",
        });
        // A new game closes the popup, too.
        if (gameModel.Game != game) return;
        if (!goesOn || endsChapter) await gameProcess.Value.ExitGame(GameEnd);
        else if (isVictory) sagaPlayLevelHandler.Value.PlayNextLevel(GameEnd, adPlacements.GameWonToNextLevel);
        else gameProcess.Value.ReplayGame(GameEnd, adPlacements.GameLostToReplay);
    }
}
