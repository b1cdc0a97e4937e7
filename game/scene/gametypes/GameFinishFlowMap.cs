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
        var isVictory = data.Result == GameCompletionResult.Victory;
        var endsChapter = isVictory && IsNewEndOfChapter(data.GameStateData.LevelNumber);
        if (data.Result != GameCompletionResult.LossRevivable) Record(data);
        ShowResult(isVictory, endsChapter, gameModel.TypeFlowHelper!.AdPlacements).Forget();
    }

    void Record(GameFinishData data)
    {
        var isVictory = data.Result == GameCompletionResult.Victory;
        // Random levels may lie far ahead: winning one must not skip those before it.
        if (data.GameTypeFlow != GameTypeFlow.SagaRandom) records.AddRecord(data.GameStateData.LevelNumber, isVictory);
        chapterLevelManagerHelper.Update().Forget();
        gameEventLogger.LogGameEnd(isVictory ? GameEndReason.Win : GameEndReason.Lose, data.GameStateData);
    }

    bool IsNewEndOfChapter(int levelNumber) =>
        chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber)?.LevelNumberFinish == levelNumber && !records.HasWinRecord(levelNumber);

    /// <summary>The next chapter begins on the map.</summary>
    async Task ShowResult(bool isVictory, bool endsChapter, IFlowAdPlacements adPlacements)
    {
        (isVictory ? sounds.SoundVictory : sounds.SoundLoss).Play();
        var game = gameModel.Game;
        if (!isVictory) await Wait.GameSeconds(LossPause);
        if (gameModel.Game != game) return;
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
