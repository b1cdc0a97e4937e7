namespace Tiles;

/// <summary>Logs daily challenges. They have no part in the statistics of the map.</summary>
public sealed class GameEventLoggerDailyChallenge(IDailyChallengeModel dailyChallengeModel, IInventory inventory) : BaseGameEventLogger(inventory)
{
    public override GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow) =>
        GameStateRecorder.Record(game, levelHash, gameDurationSecs, gameTypeFlow, Inventory) with
        {
            GameType = GameType.DailyChallenge,
            LevelNumber = levelNumber + 1,
            TileIconsCount = game.Board.InitialTileIconsCount,
            GameConfigId = dailyChallengeModel.PlayedScrapbook?.Id ?? 0,
        };

    /// <summary>A piece that is won cannot be played again.</summary>
    protected override bool IsNew(int levelNumber) => true;
}
