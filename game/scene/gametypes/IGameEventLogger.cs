/*
 * Separates taking a snapshot of a game from logging it: GetStateDataForGame makes the record, and
 * the Log methods take it as an argument. Each game type supplies its own logger through
 * GameTypeHelper.
 */
using Halvark;

namespace Tiles;

/// <summary>Logs the events of a game type's games.</summary>
public interface IGameEventLogger
{
    void LogGameStart(string screenSource, GameStateData gameStateData);
    void LogGameMiddle(GameStateData gameStateData);
    void LogGameEnd(GameEndReason reason, GameStateData gameStateData);

    /// <summary>The player starts the level anew. Without a game nothing is logged.</summary>
    void LogGameEndWithReplay(IGame? game, int levelNumber, GameStateData gameStateData);

    /// <summary>
    /// GameModel.GetGameStateData calls this with its own level, duration and flow. Unlike
    /// LogGameEndWithReplay it needs a game.
    /// </summary>
    GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow);
    void LogFirstTime(string eventName, GameStateData gameStateData);
    void LogPowerUpUsage(string itemId, int count, GameStateData gameStateData);
    void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter, GameStateData gameStateData);
    void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter, GameStateData gameStateData);
    void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins, GameStateData gameStateData);
}
