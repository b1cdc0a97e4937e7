/*
 * Looks up a category's bundle without making the caller wait. GetCategoryBundle answers from
 * currentBundles, then from the manager's cache, and otherwise returns the fallback and queues the
 * id in missingBundles. LoadMissingBundles works through that queue, and callers see the result
 * only when they ask again.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Gives each category its colours and its picture; general ones until its own have arrived.</summary>
public sealed class CategoryAssetProvider(AssetBundleManager assetBundleManager, TileGameCategoryBundle fallbackBundle)
{
    const int SecondsMoreForEachAttempt = 10;
    const int MaxRetryCooldown = 120;

    readonly Dictionary<string, TileGameCategoryBundle> currentBundles = [];
    readonly List<string> missingBundles = [];

    public TileGameCategoryBundle GetCategoryBundle(string bundleId)
    {
        if (currentBundles.TryGetValue(bundleId, out var known)) return known;
        if (!assetBundleManager.HasBundle(bundleId)) return fallbackBundle;
        if (assetBundleManager.IsBundleCached(bundleId) && Take(bundleId, assetBundleManager.LoadCachedAssetBundle(bundleId)) is { } cached) return cached;
        if (missingBundles.Contains(bundleId)) return fallbackBundle;
        missingBundles.Add(bundleId);
        // A count of 1 means that the queue was empty and no loop is running; a running loop picks
        // up later ids itself.
        if (missingBundles.Count == 1) LoadMissingBundles().Forget();
        return fallbackBundle;
    }

    async Task LoadMissingBundles()
    {
        for (var attempts = 1; missingBundles.Count > 0; attempts++)
        {
            var id = missingBundles[0];
            var bundle = await assetBundleManager.LoadAssetBundle(id).OrGoOn();
            missingBundles.Remove(id);
            if (Take(id, bundle) != null)
            {
                // The loop's attempts++ still runs after continue, so the next failure counts as
                // attempt 1.
                attempts = 0;
                continue;
            }

            // Behind the others, since they may be there.
            missingBundles.Add(id);
            // Failures in a row ask for 10, 20, then 30 seconds, with 120 passed as the maximum.
            await SDK.RetryCooldown(attempts * SecondsMoreForEachAttempt, MaxRetryCooldown);
        }
    }

    TileGameCategoryBundle? Take(string id, Bundle? bundle)
    {
        if (bundle?.Find<TileGameCategoryBundle>(TileGameCategoryBundle.NameForAssetInBundle) is not { } found) return null;
        if (found.IsValid()) return currentBundles[id] = found;
        Log.Error($"The look of {id} cannot be used: {string.Join(' ', found.GetAssetInfo().Errors)}");
        return null;
    }
}
