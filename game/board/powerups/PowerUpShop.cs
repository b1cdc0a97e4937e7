using Engine;

namespace Tiles;

/// <summary>Gives power-ups for watched ads.</summary>
public sealed class PowerUpShop(IInventory inventory, IPowerUpsAnalytics powerUpsAnalytics, ITileGameAdManager adManager)
{
    /// <summary>Returns at once; the callback hears whether the ad was watched to its reward.</summary>
    public void TryBuyPowerUpForAd(string powerUp, string adPlacement, Action<bool> callback) =>
        BuyPowerUpForAd(powerUp, adPlacement, callback).Forget();

    async Task BuyPowerUpForAd(string powerUp, string adPlacement, Action<bool> callback)
    {
        var isRewarded = await adManager.ShowRewardedVideoAsync(adPlacement);
        if (isRewarded)
        {
            inventory.Add(powerUp, TileGameConfig.PowerUpForAdCount);
            powerUpsAnalytics.IncrementRewardedPowerUpReceived();
            powerUpsAnalytics.LogRewardedAdWatchedForPowerUp(powerUp, inventory.GetItemCount(powerUp));
        }
        callback(isRewarded);
    }
}
