using System.Security.Cryptography;
using System.Text;
using Engine;
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>Downloads the bundles of popups, one at a time.</summary>
sealed class LiveOpsFileDownloader(LiveOpsLogs logs)
{
    const double Timeout = 10;
    const double RetryPause = 0.5;

    readonly ILogger logger = logs.For("Files");
    readonly Dictionary<string, LiveOpsFile> files = [];
    Task last = Task.CompletedTask;

    /// <summary>Null when it cannot be had now. Whoever gets a file releases it in the end.</summary>
    public Task<LiveOpsFile?> DownloadFileAsync(DownloadFileModel? model)
    {
        var download = DownloadAfter(last, model?.DownloadAssetBundleModel).OrGoOn();
        last = download;
        return download;
    }

    async Task<LiveOpsFile?> DownloadAfter(Task earlier, DownloadAssetBundleModel? model)
    {
        await earlier;
        if (!WebLink.IsWeb(model?.AssetBundleUrl) || !WebLink.IsWeb(model.AssetBundleManifestUrl)) return null;
        var url = model.AssetBundleUrl;
        if (!files.TryGetValue(url, out var file))
        {
            if (await Load(model.AssetBundleManifestUrl, url) is not { } bundle) return null;
            logger.Info?.Log($"Downloaded {url}");
            file = files[url] = new(bundle);
            file.Unloaded += () => files.Remove(url);
        }

        file.Use();
        return file;
    }

    async Task<Bundle?> Load(string manifestUrl, string url)
    {
        var cache = App.Current.Bundles;
        var manifest = await Send(() => cache.Fetch(manifestUrl, Timeout));
        if (manifest?.All<BundleList>() is not [{ Bundles: [var (name, hash), ..] }, ..]) return null;
        manifest.Close(keepObjects: false);

        // The name comes from the server and need not be one for a file.
        var fileName = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(name)));
        return await Send(() => cache.Download(url, fileName, hash, timeout: Timeout));
    }

    /// <summary>A server that refuses is asked until it does not; without an answer the bundle has to wait for another campaign.</summary>
    async Task<Bundle?> Send(Func<BundleLoad> send)
    {
        while (true)
        {
            var load = send();
            var answer = await load.Answer;
            if (answer.Result != WebResult.ProtocolError) return load.Bundle;
            logger.Info?.Log($"WebRequest failed with error code: {answer.Status}");
            await Wait.Seconds(RetryPause);
        }
    }
}
