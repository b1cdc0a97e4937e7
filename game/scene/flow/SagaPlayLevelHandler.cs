using Engine;

namespace Tiles;

/// <summary>Goes on from a finished game of the map.</summary>
public sealed class SagaPlayLevelHandler(
    MapLevelProvider mapLevelProvider, GameModel gameModel, GameProcess gameProcess, IPopupManagerHelper popupManagerHelper)
{
    public void PlayNextLevel(string source, string adPlacement) => Play(source, adPlacement).Forget();

    async Task Play(string source, string adPlacement)
    {
        var levelNumber = gameModel.TypeFlowHelper!.LevelNumberProvider!.GetNextLevelNumber(gameModel.LevelNumber);
        if (mapLevelProvider.GetLevel(levelNumber) is not { } level)
        {
            await gameProcess.ExitGame(source);
            return;
        }
        var data = gameModel.Data with
        {
            Level = level,
            LevelNumber = levelNumber,
            GameSourceScreenName = source,
            ToGameAdPlacement = adPlacement,
            TutorialSource = null,
        };
        await popupManagerHelper.ShowPopups(TileGameAnalytics.GameScreenName, incrementGameStartCount: true).OrGoOn();
        gameProcess.PlayGame(data, gameModel.TypeHelper!.GameType);
    }
}
