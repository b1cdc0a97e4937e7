using Engine;
using Halvark;

namespace Tiles;

/// <summary>Downloads what scrapbooks need to be seen and played, and keeps it after the server has dropped it.</summary>
public sealed class DailyChallengeAssetBundles
{
    readonly ScrapbookEventManager scrapbookEventManager;
    readonly AssetBundleManager assetBundleManager;

    public DailyChallengeAssetBundles(ScrapbookEventManager scrapbookEventManager, AssetBundleManager assetBundleManager)
    {
        (this.scrapbookEventManager, this.assetBundleManager) = (scrapbookEventManager, assetBundleManager);
        scrapbookEventManager.EventsUpdated += OnScrapbooksUpdated;
    }

    /// <summary>The downloads have begun.</summary>
    public event Action? AssetBundlesUpdated;

    void OnScrapbooksUpdated()
    {
        foreach (var data in scrapbookEventManager.Events.Values.Select(scrapbookEvent => scrapbookEvent.Data))
        {
            LoadBundle(data?.AssetBundleMain).Forget();
            LoadBundle(data?.Config?.TileIconsAssetBundleKey).Forget();
        }

        AssetBundlesUpdated?.Invoke();
    }

    async Task LoadBundle(string? bundleId)
    {
        if (string.IsNullOrWhiteSpace(bundleId)) return;

        // Before the download: one that fails or is cut short can be tried again when the server has dropped the bundle.
        // And each time: a power cut may leave the bundle without its mark.
        assetBundleManager.AddPersistentBundle(bundleId);
        if (!assetBundleManager.IsBundleCached(bundleId)) await assetBundleManager.LoadAssetBundle(bundleId);
    }
}
