/*
 * Passes what happens with power-ups on to the analytics, together with the current game state.
 * Some records go through the logger of the current game type and are dropped while there is none;
 * the others go straight to TileGameAnalytics.
 */
namespace Tiles;

public sealed class PowerUpsAnalytics(
    GameModel gameModel,
    CurrencyAnalytics currencyAnalytics,
    ITileGameAdManager adManager) : IPowerUpsAnalytics
{
    /// <summary>
    /// Read anew on each call, so it follows a change of game type. When it is null, the calls made
    /// through it with "?." do not evaluate their arguments either.
    /// </summary>
    IGameEventLogger? Logger => gameModel.TypeHelper?.GameEventLogger;

    public void IncrementRewardedPowerUpReceived()
    {
        // Counts calls, not items: PowerUpShop calls once for a watched ad, however many power-ups
        // it gives.
        if (gameModel.Game is { } game) game.RewardedPowerUpsReceived++;
    }

    public void LogFirstTime(string eventName)
    {
        var game = gameModel.GetGameStateData();
        // Has to run before the line below, which logs the same game state.
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(game);
        Logger?.LogFirstTime(eventName, game);
    }

    public void LogPowerUpUsage(string itemId, int count) => Logger?.LogPowerUpUsage(itemId, count, gameModel.GetGameStateData());

    public void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter) =>
        Logger?.LogRewardedAdWatchedForPowerUp(powerUp, amountAfter, gameModel.GetGameStateData());

    /// <summary>
    /// Reviver passes the count as a negative number and the amount unchanged: with 5 undos owned,
    /// a revive logs 3 received with 8 after, then -3 used with 5 after.
    /// </summary>
    public void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter) =>
        Logger?.LogPowerUpUsageFromRevive(powerUp, count, amountAfter, gameModel.GetGameStateData());

    public void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins) =>
        Logger?.LogReceivePowerUpFromRevive(powerUp, count, amountAfter, isBoughtWithCoins, gameModel.GetGameStateData());

    public void LogClickOnUnavailablePowerUp(IPowerUp powerUp, string buttonState) => TileGameAnalytics.LogClickOnUnavailablePowerUp(
        powerUp.Type, buttonState, TileGameAnalytics.GameScreenName, gameModel.GetGameStateData(), adManager.HasCachedRewardedVideo);

    public void LogPowerUpPurchaseByCoins(string itemId, int count)
    {
        // A purchase makes two records: one in the currency analytics, without the count, and one
        // for the received item, with it.
        currencyAnalytics.LogPowerUpPurchaseByCoins(itemId);
        TileGameAnalytics.LogRewardItemReceivedByCoins(itemId, count, TileGameAnalytics.GameScreenName, gameModel.GetGameStateData());
    }
}
