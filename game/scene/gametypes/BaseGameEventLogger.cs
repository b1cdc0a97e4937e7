/*
 * Passes the events of a game on to the analytics, with the inventory where an event needs it.
 * Start, middle and end first make the game state compliant and then log that same object.
 * Subclasses build the state for their game type in GetStateDataForGame and decide in IsNew what
 * counts as a new level; they may also extend what happens at the end of a game.
 */
using Halvark;

namespace Tiles;

/// <summary>What is logged in the same way for games of every type.</summary>
public abstract class BaseGameEventLogger(IInventory inventory) : IGameEventLogger
{
    protected IInventory Inventory => inventory;

    public void LogGameStart(string screenSource, GameStateData gameStateData)
    {
        // Has to come before the log call, which is given the same object.
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(gameStateData);
        TileGameAnalytics.LogGameStart(IsNew(gameStateData.LevelNumber), screenSource, gameStateData, inventory);
    }

    public void LogGameMiddle(GameStateData gameStateData)
    {
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(gameStateData);
        TileGameAnalytics.LogGameMiddle(gameStateData);
    }

    /// <summary>
    /// The state may be changed by this call, so a caller that needs its earlier values must read
    /// them first.
    /// </summary>
    public virtual void LogGameEnd(GameEndReason reason, GameStateData gameStateData)
    {
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(gameStateData);
        TileGameAnalytics.LogGameEnd(reason, gameStateData, inventory);
    }

    /// <summary>
    /// A revivable loss is not logged when the game finishes, since the player may still go on.
    /// Choosing a replay makes it final, so it is logged as lost here; other states are passed
    /// over, or a finished game would be logged twice.
    /// </summary>
    public virtual void LogGameEndWithReplay(IGame? game, int levelNumber, GameStateData gameStateData)
    {
        if (game is { State: GameStates.LossRevivable }) LogGameEnd(GameEndReason.Lose, gameStateData);
    }

    public abstract GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow);

    public void LogFirstTime(string eventName, GameStateData gameStateData) => TileGameAnalytics.LogFirstTime(eventName, gameStateData);

    public void LogPowerUpUsage(string itemId, int count, GameStateData gameStateData) =>
        TileGameAnalytics.LogPowerUpUsage(itemId, count, TileGameAnalytics.GameScreenName, gameStateData);

    /// <summary>
    /// The count comes from the configuration, not from the caller; amountAfter is what the caller
    /// reports as owned afterwards.
    /// </summary>
    public void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter, GameStateData gameStateData) =>
        TileGameAnalytics.LogRewardedAdWatchedForPowerUp(powerUp, TileGameConfig.PowerUpForAdCount, amountAfter, gameStateData);

    public void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter, GameStateData gameStateData) =>
        TileGameAnalytics.LogPowerUpUsageFromRevive(powerUp, count, amountAfter, gameStateData);

    public void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins, GameStateData gameStateData) =>
        TileGameAnalytics.LogReceivePowerUpFromRevive(powerUp, count, amountAfter, isBoughtWithCoins, gameStateData);

    /// <summary>The level has never been won.</summary>
    protected abstract bool IsNew(int levelNumber);
}
