using System.Globalization;
using Engine;
using Halvark.Logging;
using Log = Engine.Log;

namespace Halvark;

/// <summary>Downloads bundles by their addresses, one at a time, and opens those that are in the cache.</summary>
sealed class AssetBundleLoader
{
    public const string Tag = "AssetBundles";

    readonly Dictionary<string, BundleInfo> loadedBundles = [];
    readonly List<BundleInfo> queue = [];       // the first one is on its way
    readonly AssetBundleManifestManager manifests = new();
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, Tag);

    /// <summary>Also while the queue is empty for a moment, and who waited for the last bundle asks for another.</summary>
    bool isDownloading;

    static BundleCache Cache => App.Current.Bundles;

    public static string GetBundleNameFromUrl(string url) => url.Split('/')[^1];

    public bool IsBundleCached(string url) => manifests.GetManifestCached(url) is { } manifest && Cache.Has(GetBundleNameFromUrl(url), manifest.Hash!);

    public bool IsBundleFailed(string url) => loadedBundles.GetValueOrDefault(url)?.IsFailed ?? false;

    public float BundleProgress(string url) => loadedBundles.GetValueOrDefault(url)?.Progress ?? 0;

    /// <summary>Ends when the bundle is in the cache or the attempt to download it has failed.</summary>
    public Task LoadAssetBundleToCache(string url)
    {
        if (IsBundleCached(url)) return Task.CompletedTask;
        var info = InfoOf(url);
        if (!queue.Contains(info))
        {
            if (info.LoadedToCache.Task.IsCompleted) info.BeginAnew();
            Enqueue(info);
        }

        return info.LoadedToCache.Task;
    }

    /// <summary>Null when the bundle is not in the cache or cannot be read.</summary>
    public Bundle? LoadCachedAssetBundle(string url)
    {
        if (loadedBundles.GetValueOrDefault(url)?.AssetBundle is { } loaded) return loaded;
        if (!IsBundleCached(url)) return null;
        var info = InfoOf(url);
        info.Progress = 1;
        info.AssetBundle = Open(info.Name, manifests.GetManifestCached(url)!);

        // Who waits for it takes it at once, and must not open it again.
        info.LoadedToCache.TrySetResult(true);
        return info.AssetBundle;
    }

    /// <summary>Puts a waiting download right behind the one on its way.</summary>
    public void SetHighPriority(string url)
    {
        var index = queue.FindIndex(info => info.Url == url);
        if (index < 2) return;
        var info = queue[index];
        queue.RemoveAt(index);
        queue.Insert(1, info);
    }

    /// <summary>Only the download on its way goes on. Who waits for another is told once that one is asked for again.</summary>
    public void ClearQueue()
    {
        logger.Info?.Log("Clear loading queue");
        if (queue.Count > 1) queue.RemoveRange(1, queue.Count - 1);
    }

    public void DeleteBundle(string url)
    {
        if (!IsBundleCached(url)) return;
        var isDeleted = Cache.Clear(GetBundleNameFromUrl(url));
        if (isDeleted) manifests.ClearManifestData(url);
        SDK.Analytics.LogEvent("Asset_Bundle_Delete", "stage", isDeleted ? "complete" : "fail", new() { ["asset_url"] = url, ["cache_size"] = Cache.Bytes });
    }

    BundleInfo InfoOf(string url) => loadedBundles.TryGetValue(url, out var info) ? info : loadedBundles[url] = new(GetBundleNameFromUrl(url), url);

    void Enqueue(BundleInfo info)
    {
        logger.Info?.Log($"Enqueuing asset bundle \"{info.Url}\" to download queue. Queue count: {queue.Count}");
        queue.Add(info);
        if (!isDownloading) DownloadQueue().Forget();
    }

    async Task DownloadQueue()
    {
        isDownloading = true;
        while (queue.Count > 0)
        {
            var info = queue[0];
            try
            {
                await Download(info);
            }
            catch (Exception e)
            {
                Log.Exception(e);
                info.IsFailed = true;
            }

            // Before its waiters go on, since they may ask for it again.
            queue.RemoveAt(0);
            info.LoadedToCache.TrySetResult(true);
        }

        isDownloading = false;
    }

    async Task Download(BundleInfo info)
    {
        logger.Info?.Log($"Starting to load asset bundle content \"{info.Url}\"");
        Report(info, "start", "", null);
        if (await manifests.GetManifest(info.Url) is not { } manifest)
        {
            logger.Error?.Log($"Failed to load manifest for asset bundle \"{info.Url}\"");
            info.IsFailed = true;
            Report(info, "fail", "0", "Failed to load manifest");
            return;
        }

        logger.Info?.Log($"Starting to load asset bundle data \"{info.Url}\" hash: {manifest.Hash} crc: {manifest.CRC}");
        var start = App.Current.Clock.Time;
        var load = Cache.Download(info.Url, info.Name, manifest.Hash!, manifest.CRC);
        while (!load.Answer.IsCompleted)
        {
            info.Progress = load.Progress;
            await Wait.NextFrame();
        }

        var answer = await load.Answer;
        var milliseconds = (long)((App.Current.Clock.Time - start) * 1000);
        var time = milliseconds.ToString(CultureInfo.InvariantCulture);
        if (answer.Result is not (WebResult.ConnectionError or WebResult.ProtocolError)) info.Progress = 1;
        if (answer.Error == null)
        {
            Cache.Clear(info.Name, exceptHash: manifest.Hash);
            logger.Info?.Log(string.Create(CultureInfo.InvariantCulture, $"Successfully loaded asset bundle data \"{info.Url}\" in {milliseconds / 1000.0} seconds"));
            Report(info, "complete", time, null);
            return;
        }

        // What came is not what the manifest told, which may be older than the bundle.
        if (answer.Result == WebResult.DataError) manifests.ClearManifestData(info.Url);
        info.IsFailed = true;
        logger.Error?.Log($"Failed to load asset bundle data \"{info.Url}\" error: {answer.Error} result: {answer.Result}");
        Report(info, "fail", time, answer.Error);
    }

    Bundle? Open(string name, ManifestData manifest)
    {
        var path = Cache.PathOf(name, manifest.Hash!)!;
        if (!File.Exists(path))
        {
            logger.Error?.Log($"Failed to find cached asset bundle \"{name}\" at path: \"{path}\"");
            ReportUnreadable(path, manifest, "File.Exists");
            return null;
        }

        if (Cache.Opened.FirstOrDefault(bundle => bundle.Name == name) is { } other)
        {
            logger.Error?.Log($"Asset bundle \"{name}\" was previously loaded, unloading silently");
            other.Close(keepObjects: true);
        }

        if (Cache.Open(path, manifest.CRC) is { } opened) return opened;
        logger.Error?.Log($"Failed to load asset bundle \"{name}\" from file at path: \"{path}\"");
        ReportUnreadable(path, manifest, "AssetBundle.LoadFromFile");
        return null;
    }

    static void Report(BundleInfo info, string stage, string time, string? error) => SDK.Analytics.LogEvent("Asset_Bundle_Load", "stage", stage, new()
    {
        ["asset_url"] = info.Url,
        ["cache_size"] = Cache.Bytes,
        ["error"] = error,
        ["time"] = time,
    });

    static void ReportUnreadable(string path, ManifestData manifest, string reason) =>
        SDK.Analytics.LogEvent("Asset_Bundle_Load_Cached_Failed", new() { ["path"] = path, ["crc"] = manifest.CRC, ["reason"] = reason });

    sealed class BundleInfo(string name, string url)
    {
        public string Name => name;

        public string Url => url;

        public Bundle? AssetBundle { get; set; }

        /// <summary>Completed when an attempt has ended, however it went.</summary>
        public TaskCompletionSource<bool> LoadedToCache { get; private set; } = new();

        public float Progress { get; set; }

        public bool IsFailed { get; set; }

        /// <summary>Who waited for an earlier attempt keeps its answer; who waits for this one is told at its own end.</summary>
        public void BeginAnew() => (LoadedToCache, Progress, IsFailed) = (new(), 0, false);
    }
}
