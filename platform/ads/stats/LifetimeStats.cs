/*
 * Keeps each total under its own key in the engine's preferences and holds no copy: the properties
 * read the store, and Count reads, adds one and writes back.
 */
using Engine;

namespace Halvark.Ads;

/// <summary>Counts that live as long as the installation.</summary>
public sealed class LifetimeStats
{
    /// <summary>
    /// Totals are found by these names: changing one would start its count again from 0.
    /// </summary>
    const string InterstitialKey = "KVQ_AdManager_InterstitialImpressionLifetimeCount";
    const string RewardedKey = "KVQ_AdManager_RewardedImpressionLifetimeCount";
    const string BannerKey = "KVQ_AdManager_BannerImpressionLifetimeCount";
    const string FunnelIdKey = "KVQ_AdManager_FunnelIdCounter";

    readonly Preferences preferences = App.Current.Preferences;

    public int InterstitialImpressionCount => preferences.Get(InterstitialKey, 0);

    public int RewardedVideoImpressionCount => preferences.Get(RewardedKey, 0);

    public int BannerImpressionCount => preferences.Get(BannerKey, 0);

    public int NextFunnelId() => Count(FunnelIdKey);

    internal void CountImpression(AdFormat format) => Count(format == AdFormat.Interstitial ? InterstitialKey : RewardedKey);

    internal void CountBanner() => Count(BannerKey);

    /// <summary>
    /// Returns the new value, so an absent key gives 1 on the first call.
    /// </summary>
    int Count(string key)
    {
        var count = preferences.Get(key, 0) + 1;
        preferences.Set(key, count);
        return count;
    }
}
