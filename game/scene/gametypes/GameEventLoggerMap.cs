using Halvark;

namespace Tiles;

/// <summary>Logs the games of the map.</summary>
public sealed class GameEventLoggerMap(
    IRecords records,
    ITileGameChapterLevelManager chapterLevelManager,
    ILevelUsageLogger levelUsageLogger,
    IDifficultyAdjustment difficultyAdjustment,
    IInventory inventory) : IGameEventLogger, Engine.IInitializable
{
    /// <summary>Who reached a level with fewer wins than this share of it did not play all of them.</summary>
    const float GamesWonLegitimacyRate = 0.9f;

    readonly PreferenceValueBool shouldLogGameCompleteCheat = new("should_log_game_complete_cheat_classic");
    readonly PreferenceValueInt gameEndWinCount = new("game_end_win_events_count_classic");

    /// <summary>Older installations have won levels that were never counted.</summary>
    public void Initialize()
    {
        if (SDK.Stats.FirstStartup) shouldLogGameCompleteCheat.Value = true;
    }

    public void LogGameStart(string screenSource, GameStateData gameStateData)
    {
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(gameStateData);
        TileGameAnalytics.LogGameStart(!records.HasWinRecord(gameStateData.LevelNumber), screenSource, gameStateData, inventory);
    }

    public void LogGameMiddle(GameStateData gameStateData)
    {
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(gameStateData);
        TileGameAnalytics.LogGameMiddle(gameStateData);
    }

    public void LogGameEnd(GameEndReason reason, GameStateData gameStateData)
    {
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(gameStateData);
        TileGameAnalytics.LogGameEnd(reason, gameStateData, inventory);
        if (reason == GameEndReason.Win) gameEndWinCount.Value++;
        var isLegit = !shouldLogGameCompleteCheat || gameStateData.LevelNumber * GamesWonLegitimacyRate <= gameEndWinCount;
        TileGameAnalytics.LogGameWonCount(reason, gameStateData, isLegit);
        levelUsageLogger.HandleGameFinished(reason == GameEndReason.Win, gameStateData);
    }

    public void LogGameEndWithReplay(IGame? game, int levelNumber, GameStateData gameStateData)
    {
        if (game == null) return;
        if (game.State is GameStates.Incomplete or GameStates.Revived) levelUsageLogger.HandleGameFinished(false, gameStateData);
        if (game.State == GameStates.LossRevivable) LogGameEnd(GameEndReason.Lose, gameStateData);
    }

    public GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow) =>
        GameStateRecorder.Record(game, levelHash, gameDurationSecs, gameTypeFlow, inventory) with
        {
            GameType = GameType.SagaMap,
            LevelNumber = levelNumber,
            TileIconsCount = difficultyAdjustment.TileIconsCountAdjusted,
            TileTypesAdjustment = difficultyAdjustment.TileIconsCountAdjusted - difficultyAdjustment.TileIconsCountDefault,
            GameConfigId = chapterLevelManager.ChaptersConfigId,
            IsHardLevelVisuals = chapterLevelManager.ChaptersConfig?.GetChapterLevelConfig(levelNumber)?.IsHardVisualsLevel ?? false,
        };

    public void LogFirstTime(string eventName, GameStateData gameStateData) => TileGameAnalytics.LogFirstTime(eventName, gameStateData);

    public void LogPowerUpUsage(string itemId, int count, GameStateData gameStateData) =>
        TileGameAnalytics.LogPowerUpUsage(itemId, count, TileGameAnalytics.GameScreenName, gameStateData);

    public void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter, GameStateData gameStateData) =>
        TileGameAnalytics.LogRewardedAdWatchedForPowerUp(powerUp, TileGameConfig.PowerUpForAdCount, amountAfter, gameStateData);

    public void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter, GameStateData gameStateData) =>
        TileGameAnalytics.LogPowerUpUsageFromRevive(powerUp, count, amountAfter, gameStateData);

    public void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins, GameStateData gameStateData) =>
        TileGameAnalytics.LogReceivePowerUpFromRevive(powerUp, count, amountAfter, isBoughtWithCoins, gameStateData);
}
