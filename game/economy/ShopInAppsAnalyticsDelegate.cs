/*
 * Passes the course of shop purchases on to TileShopAnalyticsHelper. The constructor makes this
 * object the delegate of TileInApps and subscribes to two shop events. Rewards of a paid purchase
 * wait in userRewards until its success is logged or it fails; rewards for an ad are logged at
 * once.
 */
using System.Globalization;
using Halvark;

namespace Tiles;

/// <summary>Tells the analytics of purchases, with what the player got.</summary>
public sealed class ShopInAppsAnalyticsDelegate : IInAppsAnalyticsDelegate
{
    const string SuccessfulPurchaseCountKey = "successfulPurchaseCount";

    readonly TileShopAnalyticsHelper shopAnalyticsHelper;
    readonly IGameModel gameModel;

    /// <summary>Of the purchase that is being completed.</summary>
    List<UserReward> userRewards = [];

    public ShopInAppsAnalyticsDelegate(TileShopAnalyticsHelper shopAnalyticsHelper, IGameModel gameModel, TileShop shop, TileInApps inApps)
    {
        (this.shopAnalyticsHelper, this.gameModel) = (shopAnalyticsHelper, gameModel);
        // Has to come before PurchaseSuccess, which logs whatever the field holds then.
        shop.SendRewardsBeforeConsuming += rewards => userRewards = rewards;
        shop.SendAdRewardsBeforeConsuming += ProductClaimed;
        inApps.AnalyticsDelegate = this;
    }

    public void PurchaseStarted(Product product) => shopAnalyticsHelper.LogPurchaseState();

    public void PurchaseSuccess(Product product, string? transactionId)
    {
        // Counted in tenths, as installations have it: "1.0".
        var count = PreferencesEx.GetDecimal(SuccessfulPurchaseCountKey, "0.0") + 1;
        PreferencesEx.SetDecimal(SuccessfulPurchaseCountKey, count);
        shopAnalyticsHelper.LogPurchaseState(rewards: userRewards, transactionId: transactionId, ordinal: count.ToString(CultureInfo.InvariantCulture));
        // Replaced, not cleared, because the list came from the shop and was handed to the helper.
        userRewards = [];
    }

    public void PurchaseFailure(Product product, PurchaseFailureReason reason)
    {
        shopAnalyticsHelper.LogPurchaseState(failureReason: $"{reason}");
        // Dropped without being logged, so that they do not show up with the next purchase.
        userRewards = [];
    }

    void ProductClaimed(List<UserReward> rewards)
    {
        shopAnalyticsHelper.LogWatchAdRewards(rewards);
        // Goes up by one for each claim, however many rewards the list holds, and only while there
        // is a game.
        if (gameModel.Game is { } game) game.RewardedPowerUpsReceived++;
    }
}
