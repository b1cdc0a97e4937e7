using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>
/// Downloaded parts of the game, by their ids. The game server tells which there are and where they lie; what it no
/// longer names is deleted, unless it was marked to stay.
/// </summary>
public class AssetBundleManager
{
    const string ConfigStorageKey = "asset_bundle_config";
    const string PersistentBundleIdsStorageKey = "persistent_asset_bundles";

    readonly AssetBundleLoader bundleLoader = new();
    readonly AssetBundleConfig config = [];
    readonly HashSet<string> persistentBundleIds = [];

    /// <summary>They are in use until the program ends, also when the server tells a new address meanwhile.</summary>
    readonly Dictionary<string, Bundle> openBundles = [];
    readonly HashSet<string> priorityBundleIds = [];
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, AssetBundleLoader.Tag);
    CancellationTokenSource? downloadAllAssetBundlesDelayCts;

    /// <summary>Fetches every known bundle after the initialisation call.</summary>
    public bool AutoDownload { get; set; } = true;

    public virtual void Init()
    {
        persistentBundleIds.UnionWith(Storage.Fetched.Load<List<string?>>(PersistentBundleIdsStorageKey)?.OfType<string>() ?? []);
        config.Merge(Storage.Fetched.Load<AssetBundleConfig>(ConfigStorageKey) ?? []);
        SDK.GameServer.InitCallCompleted += HandleInitCall;
    }

    public virtual void HandleInitCall(InitCallResponse response)
    {
        if (response.GetCustomSection<AssetBundleConfig>(ConfigStorageKey) is { } section)
        {
            foreach (var id in config.Keys.Where(id => !section.ContainsKey(id) && !persistentBundleIds.Contains(id)).ToList()) DeleteBundle(id);
            var renewed = openBundles.Keys.Where(id => section.GetItem(id) is { } item && item.Url != config.GetItem(id)?.Url).ToList();
            config.Merge(section);
            Storage.Fetched.Save(ConfigStorageKey, config);

            // For the next start.
            foreach (var id in renewed) DownloadBundle(id).Forget();
        }

        DownloadAllAssetBundles(SDK.RemoteConfig.GetInt("autoloading_assets_delay")).Forget();
    }

    /// <summary>Whether the server offers it. Other questions about an unknown bundle are logged as errors.</summary>
    public bool HasBundle(string id) => config.GetItem(id) != null;

    /// <summary>Never downloads.</summary>
    public bool IsBundleCached(string id) => openBundles.ContainsKey(id) || (UrlOf(id) is { } url && bundleLoader.IsBundleCached(url));

    public bool IsBundleFailed(string id) => UrlOf(id) is not { } url || bundleLoader.IsBundleFailed(url);

    /// <summary>0 to 1. A bundle that was cached in an earlier run has 0 until it is loaded.</summary>
    public float BundleProgress(string id) => UrlOf(id) is { } url ? bundleLoader.BundleProgress(url) : 0;

    /// <summary>The mean of all.</summary>
    public float GetAssetsLoadingProgress(IReadOnlyCollection<string> ids) => ids.Count == 0 ? 0 : ids.Sum(BundleProgress) / ids.Count;

    /// <summary>Lets a bundle be the next one that is downloaded.</summary>
    public void SetBundleLoadHighPriority(string id)
    {
        if (UrlOf(id) is not { } url) return;
        priorityBundleIds.Add(id);
        bundleLoader.SetHighPriority(url);
    }

    /// <summary>Ends with the download, whether it succeeded or not.</summary>
    public Task DownloadBundle(string id)
    {
        logger.Info?.Log($"Downloading asset bundle with id \"{id}\"");
        return UrlOf(id) is { } url ? bundleLoader.LoadAssetBundleToCache(url) : Task.CompletedTask;
    }

    /// <summary>Downloads the bundle if need be. Null when that fails.</summary>
    public async Task<Bundle?> LoadAssetBundle(string id)
    {
        if (UrlOf(id) == null) return null;
        await DownloadBundle(id);
        return LoadCachedAssetBundle(id);
    }

    /// <summary>The same object at each call. Never downloads.</summary>
    public Bundle? LoadCachedAssetBundle(string id)
    {
        logger.Info?.Log($"Loading cached asset bundle with id \"{id}\"");
        if (openBundles.TryGetValue(id, out var open)) return open;
        if (UrlOf(id) is not { } url || bundleLoader.LoadCachedAssetBundle(url) is not { } bundle) return null;
        return openBundles[id] = bundle;
    }

    /// <summary>Keeps the bundle when the server no longer names it.</summary>
    public void AddPersistentBundle(string id)
    {
        logger.Info?.Log($"Marking asset bundle \"{id}\" to be persistent");
        if (persistentBundleIds.Add(id)) SavePersistentBundles();
    }

    public void RemovePersistentBundle(string id)
    {
        logger.Info?.Log($"Removing asset bundle \"{id}\" from persistent");
        if (persistentBundleIds.Remove(id)) SavePersistentBundles();
    }

    public void DeleteBundle(string id)
    {
        logger.Info?.Log($"Deleting asset bundle \"{id}\"");
        if (config.GetItem(id) is { } item) bundleLoader.DeleteBundle(item.Url!);
        config.Remove(id);
        openBundles.Remove(id);
    }

    /// <summary>Starts the downloads now that wait for their delay.</summary>
    public void CancelDownloadAllAssetBundlesDelay() => downloadAllAssetBundlesDelayCts?.Cancel();

    async Task DownloadAllAssetBundles(int delay)
    {
        if (!AutoDownload) return;
        if (delay != 0)
        {
            if (downloadAllAssetBundlesDelayCts != null) return;
            using var cts = downloadAllAssetBundlesDelayCts = new();
            try
            {
                await Wait.Seconds(delay, cts.Token);
            }
            catch (OperationCanceledException)
            {
                logger.Info?.Log("Skip delay. Start download all asset bundles now");
            }
            finally
            {
                downloadAllAssetBundlesDelayCts = null;
            }
        }

        bundleLoader.ClearQueue();
        foreach (var id in config.Keys.ToList()) DownloadBundle(id).Forget();
        foreach (var id in priorityBundleIds.ToList()) SetBundleLoadHighPriority(id);
    }

    void SavePersistentBundles() => Storage.Fetched.Save(PersistentBundleIdsStorageKey, persistentBundleIds);

    /// <summary>Null, and a line in the log, for an id that the server does not name.</summary>
    string? UrlOf(string id)
    {
        if (config.GetItem(id) is { } item) return item.Url;
        logger.Error?.Log($"Bundle id \"{id}\" is not present in config");
        return null;
    }
}
