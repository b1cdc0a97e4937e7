using Engine;

namespace Tiles;

/// <summary>Goes on from a finished game of the map.</summary>
public sealed class SagaPlayLevelHandler(
    MapLevelProvider mapLevelProvider, GameModel gameModel, GameProcess gameProcess, PopupManagerHelper popupManagerHelper)
{
    public void PlayNextLevel(string source, string adPlacement) => Play(source, adPlacement).Forget();

    async Task Play(string source, string adPlacement)
    {
        var flow = gameModel.TypeFlowHelper!;
        var levelNumber = flow.LevelNumberProvider!.GetNextLevelNumber(gameModel.LevelNumber);
        if (mapLevelProvider.GetLevel(levelNumber) is not { } level)
        {
            await gameProcess.ExitGame(source);
            return;
        }
        var data = new GameModelData
        {
            GameTypeFlowHelper = flow,
            Level = level,
            LevelNumber = levelNumber,
            IconsOffset = gameModel.IconsOffset,
            GameSourceScreenName = source,
            ToGameAdPlacement = adPlacement,
        };
        await popupManagerHelper.ShowPopups("Game_Screen", incrementGameStartCount: true);
        gameProcess.PlayGame(data, gameModel.TypeHelper!.GameType);
    }
}
