using Halvark;

namespace Tiles;

/// <summary>Logs the games of the map.</summary>
public sealed class GameEventLoggerMap(
    IRecords records,
    ITileGameChapterLevelManager chapterLevelManager,
    ILevelUsageLogger levelUsageLogger,
    IDifficultyAdjustment difficultyAdjustment,
    IInventory inventory) : IGameEventLogger
{
    public void LogGameStart(string screenSource, GameStateData gameStateData) =>
        TileGameAnalytics.LogGameStart(!records.HasWinRecord(gameStateData.LevelNumber), screenSource, gameStateData);

    public void LogGameMiddle(GameStateData gameStateData) => TileGameAnalytics.LogGameMiddle(gameStateData);

    public void LogGameEnd(GameEndReason reason, GameStateData gameStateData)
    {
        TileGameAnalytics.LogGameEnd(reason, gameStateData);
        levelUsageLogger.HandleGameFinished(reason == GameEndReason.Win, gameStateData);
    }

    public void LogGameEndWithReplay(IGame? game, int levelNumber, GameStateData gameStateData)
    {
        if (game?.State is GameStates.Incomplete or GameStates.Revived) levelUsageLogger.HandleGameFinished(false, gameStateData);
        else if (game?.State == GameStates.LossRevivable) LogGameEnd(GameEndReason.Lose, gameStateData);
    }

    public GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow) => new()
    {
        State = game.State,
        LevelNumber = levelNumber,
        LevelHash = levelHash,
        GameSeed = game.Board.Seed,
        IsSeedRestricted = game.Board.IsSeedRestricted,
        TileIconsCount = difficultyAdjustment.TileIconsCountAdjusted,
        GameDurationSecs = gameDurationSecs,
        MovesCount = game.MovesCount,
        PowerUpsUsage = new(game.PowerUpsUsed),
        TimeToTap = game.TimeToTap,
        TimeToMatch = game.TimeToMatch,
        GameConfigId = chapterLevelManager.ChaptersConfigId,
        GameStartData = game.GameStartData,
        TileTypesAdjustment = difficultyAdjustment.TileIconsCountAdjusted - difficultyAdjustment.TileIconsCountDefault,
        RewardedRevivesReceived = game.RewardedRevivesReceived,
        RewardedPowerUpsReceived = game.RewardedPowerUpsReceived,
        GameTypeFlow = gameTypeFlow,
        LevelTypesData = new() { LevelType = game.LevelType },
        BoardDimensions = game.Board.Dimensions,
        BoardTileSize = game.Board.TileSize,
        IsHardLevelVisuals = chapterLevelManager.ChaptersConfig?.GetChapterLevelConfig(levelNumber)?.IsHardVisualsLevel ?? false,
        CurrencyBalance = inventory.GetItemCount(InventoryItemIds.Coins),
        CurrencySpent = game.CurrencySpent,
        TransactionAnalyticsData = new(game.TransactionAnalyticsData),
        LiveOpsAnalyticsData = new(game.LiveOpsAnalyticsData),
    };

    public void LogFirstTime(string eventName, GameStateData gameStateData) => TileGameAnalytics.LogFirstTime(eventName, gameStateData);

    public void LogPowerUpUsage(string itemId, int count, GameStateData gameStateData) =>
        TileGameAnalytics.LogItemTransaction(itemId, "in_game", -1, count, gameStateData);

    public void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter, GameStateData gameStateData) =>
        TileGameAnalytics.LogItemTransaction(powerUp, "ad", TileGameConfig.PowerUpForAdCount, amountAfter, gameStateData);

    public void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter, GameStateData gameStateData) =>
        TileGameAnalytics.LogItemTransaction(powerUp, "in_game", count, amountAfter, gameStateData);

    public void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins, GameStateData gameStateData) =>
        TileGameAnalytics.LogItemTransaction(powerUp, isBoughtWithCoins ? "purchase" : "ad", count, amountAfter, gameStateData);
}
