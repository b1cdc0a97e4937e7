/*
 * Receives what is to be reported about power-ups; BasePowerUp sends it first uses, uses and coin
 * purchases.
 */
namespace Tiles;

public interface IPowerUpsAnalytics
{
    void IncrementRewardedPowerUpReceived();
    void LogFirstTime(string eventName);
    /// <summary>
    /// BasePowerUp passes the amount left after the use.
    /// </summary>
    void LogPowerUpUsage(string itemId, int count);
    void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter);
    void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter);
    void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins);
    void LogClickOnUnavailablePowerUp(IPowerUp powerUp, string buttonState);
    /// <summary>
    /// BasePowerUp passes the amount in stock plus the one being bought.
    /// </summary>
    void LogPowerUpPurchaseByCoins(string itemId, int count);
}
