/*
 * Adds to the common game events what only the map needs: a stored count of wins, a check whether
 * that count fits the level reached, and reports to the level usage logger. LogGameEnd does all
 * three after the common log. LogGameEndWithReplay covers games left before such an end. The win
 * count and the flag that turns the check on are kept in preferences, so they outlast a session.
 */
using Halvark;

namespace Tiles;

/// <summary>Logs the games of the map.</summary>
public sealed class GameEventLoggerMap(
    IRecords records,
    ITileGameChapterLevelManager chapterLevelManager,
    ILevelUsageLogger levelUsageLogger,
    IDifficultyAdjustment difficultyAdjustment,
    IInventory inventory) : BaseGameEventLogger(inventory), Engine.IInitializable
{
    /// <summary>Who reached a level with fewer wins than this share of it did not play all of them.</summary>
    const float GamesWonLegitimacyRate = 0.9f;

    /// <summary>
    /// While this is false, every game end passes as legitimate.
    /// </summary>
    readonly PreferenceValueBool shouldLogGameCompleteCheat = new("should_log_game_complete_cheat_classic");
    /// <summary>
    /// Stored under a fixed key; with another key the count would restart and players far ahead
    /// would fail the check.
    /// </summary>
    readonly PreferenceValueInt gameEndWinCount = new("game_end_win_events_count_classic");

    /// <summary>Older installations have won levels that were never counted.</summary>
    public void Initialize()
    {
        if (SDK.Stats.FirstStartup) shouldLogGameCompleteCheat.Value = true;
    }

    public override void LogGameEnd(GameEndReason reason, GameStateData gameStateData)
    {
        base.LogGameEnd(reason, gameStateData);
        // Counted before the check, so the win being logged is included.
        if (reason == GameEndReason.Win) gameEndWinCount.Value++;
        // At level 20 the count must be at least 18; with 17 wins the game is reported as not
        // legitimate.
        var isLegit = !shouldLogGameCompleteCheat || gameStateData.LevelNumber * GamesWonLegitimacyRate <= gameEndWinCount;
        TileGameAnalytics.LogGameWonCount(reason, gameStateData, isLegit);
        levelUsageLogger.HandleGameFinished(reason == GameEndReason.Win, gameStateData);
    }

    public override void LogGameEndWithReplay(IGame? game, int levelNumber, GameStateData gameStateData)
    {
        // A game left unfinished counts as not won for level usage, but no game end is logged. A
        // revivable loss takes the other way: the base method calls LogGameEnd, which reports the
        // usage itself, so no game is reported twice.
        if (game is { State: GameStates.Incomplete or GameStates.Revived }) levelUsageLogger.HandleGameFinished(false, gameStateData);
        base.LogGameEndWithReplay(game, levelNumber, gameStateData);
    }

    /// <summary>
    /// The recorded state is completed with map values. TileTypesAdjustment is the adjusted count
    /// less the default one: 12 instead of 10 gives 2.
    /// </summary>
    public override GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow) =>
        GameStateRecorder.Record(game, levelHash, gameDurationSecs, gameTypeFlow, Inventory) with
        {
            GameType = GameType.SagaMap,
            LevelNumber = levelNumber,
            TileIconsCount = difficultyAdjustment.TileIconsCountAdjusted,
            TileTypesAdjustment = difficultyAdjustment.TileIconsCountAdjusted - difficultyAdjustment.TileIconsCountDefault,
            GameConfigId = chapterLevelManager.ChaptersConfigId,
            IsHardLevelVisuals = chapterLevelManager.ChaptersConfig?.GetChapterLevelConfig(levelNumber)?.IsHardVisualsLevel ?? false,
        };

    protected override bool IsNew(int levelNumber) => !records.HasWinRecord(levelNumber);
}
