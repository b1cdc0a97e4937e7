/*
 * Gives a scrapbook's look from a bundle already on the device, and null while that bundle is
 * absent.
 */
using Halvark;

namespace Tiles;

/// <summary>The looks of scrapbooks out of their bundles, each read once.</summary>
public sealed class DailyChallengeAssetProviderAssetBundles(AssetBundleManager assetBundleManager) : IDailyChallengeAssetProvider
{
    readonly Dictionary<string, DailyChallengeAsset?> assets = [];

    public DailyChallengeAsset? GetDailyChallengeAsset(string? bundleId)
    {
        if (string.IsNullOrWhiteSpace(bundleId)) return null;
        if (assets.TryGetValue(bundleId, out var known)) return known;
        if (!assetBundleManager.HasBundle(bundleId) || !assetBundleManager.IsBundleCached(bundleId)) return null;
        // Null is remembered too, when the bundle lacks the asset; a bundle not yet cached has
        // returned above and is tried again.
        return assets[bundleId] = assetBundleManager.LoadCachedAssetBundle(bundleId)?.Find<DailyChallengeAsset>(DailyChallengeAsset.NameForAssetInBundle);
    }
}
