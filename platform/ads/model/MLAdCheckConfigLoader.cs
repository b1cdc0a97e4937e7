/*
 * Loads in three steps, configuration, manifest and model file, and publishes the result as
 * Bundle. Init first tries the address that worked last time, then follows the settings and their
 * updates. At most one download is current: DownloadConfig cancels the one before it when another
 * address is wanted, and puts the new bundle in place only after Load has succeeded. Except for a
 * saved model that loads well, each finished attempt is reported to analytics.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>
/// Brings the model for the check of interstitials onto the device: a configuration names a manifest, and that one the model.
/// The old model stays in use until the new one is complete.
/// </summary>
sealed class MLAdCheckConfigLoader(AdManager adManager)
{
    const string UrlKey = "KVQ_AdManager_ML_AdCheck_Config_Url";
    const string ModelType = "ad_timing";
    /// <summary>
    /// Only the model file gets this many attempts; with nine waits of ten seconds between them,
    /// that is 90 seconds of waiting at most.
    /// </summary>
    const int ModelAttempts = 10;
    const double SecondsBetweenAttempts = 10;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", "ML");
    /// <summary>
    /// Set and cleared together with downloadingUrl; both are null while nothing is being
    /// downloaded.
    /// </summary>
    CancellationTokenSource? downloading;
    string? downloadingUrl;

    /// <summary>The settings ask for the check.</summary>
    public bool Enabled { get; private set; }

    /// <summary>Null until a model was loaded.</summary>
    public MLAdCheckBundle? Bundle { get; private set; }

    public void Init()
    {
        // Goes before ApplyConfig, so that settings with the same address find it under way or
        // done, while another address cancels it.
        if (App.Current.Preferences.Get(UrlKey, "") is { Length: > 0 } saved)
        {
            logger.Info?.Log($"Saved ml config url is \"{saved}\"");
            DownloadConfig(saved, cached: true).Forget();
        }

        adManager.Proxy.RemoteConfig.Updated += ApplyConfig;
        ApplyConfig();
    }

    void ApplyConfig()
    {
        var config = adManager.Config?.MLAdCheckRemoteConfig;
        // Follows the presence of the section, not of its address: with an empty address the check
        // is on, and whatever bundle there is stays.
        Enabled = config != null;
        if (config == null) return;
        if (string.IsNullOrEmpty(config.Url)) logger.Warning?.Log("ML CONFIG ENDPOINT URL IS EMPTY");
        else DownloadConfig(config.Url, cached: false).Forget();
    }

    async Task DownloadConfig(string url, bool cached)
    {
        logger.Info?.Log($"Downloading ml config from \"{url}\"");
        if (url == downloadingUrl)
        {
            logger.Info?.Log($"Already downloading ml config from \"{url}\"");
            return;
        }

        // Also right when the wanted model is already in use: if A is loaded and B on its way, a
        // return to A stops B and keeps A.
        downloading?.Cancel();
        (downloading, downloadingUrl) = (null, null);
        if (url == Bundle?.Url)
        {
            logger.Info?.Log($"Ml config is already downloaded \"{url}\"");
            return;
        }

        var stop = new CancellationTokenSource();
        (downloading, downloadingUrl) = (stop, url);
        var start = App.Current.Clock.GetUtcNow();
        // Load adds the addresses as it reaches them, so the event of a failed attempt shows which
        // step it got to.
        var result = new Dictionary<string, object?> { ["outcome"] = false, ["model_type"] = ModelType };
        try
        {
            var bundle = await Load(url, result, stop.Token);
            Bundle?.Model.Dispose();
            Bundle = bundle;
            // Saved only after success, so the next start begins with an address that has worked.
            App.Current.Preferences.Set(UrlKey, url);
            logger.Info?.Log($"Downloaded ml config from \"{url}\"");
            result["outcome"] = true;
            result["historical_features"] = bundle.Config.UserData;
        }
        catch (Exception e) when (e is InvalidDataException or OperationCanceledException)
        {
            var fault = e is OperationCanceledException ? "Download cancelled" : e.Message;
            logger.Warning?.Log($"No model from \"{url}\": {fault}");
            result["validation_errors"] = new[] { fault };
        }
        finally
        {
            // A cancelled download may end after its successor has begun, and must not clear the
            // successor's state.
            if (downloading == stop) (downloading, downloadingUrl) = (null, null);
        }

        // A model that was there at the last start is no news.
        if (cached && result["outcome"] is true) return;
        // A failed attempt has no bundle, so it gets an id of its own and not that of the old
        // model still in use.
        result["ml_bundle_id"] = result["outcome"] is true ? Bundle!.Id : Guid.NewGuid().ToString();
        result["total_load_time"] = (App.Current.Clock.GetUtcNow() - start).TotalSeconds;
        adManager.Proxy.Analytics.SendAdEvent("ML_Bundle_Processed", result);
    }

    /// <summary>Writes down how far it came.</summary>
    async Task<MLAdCheckBundle> Load(string url, Dictionary<string, object?> result, CancellationToken stop)
    {
        var config = Read<MLAdCheckConfig>(await Download(url, "Failed to download config", stop), config => config.ManifestUrl, "Incorrect config");

        result["manifest_url"] = config.ManifestUrl;
        var manifest = Read<ModelManifest>(await Download(config.ManifestUrl, "Failed to download manifest", stop), manifest => manifest.ModelUrl, "Incorrect manifest");

        result["model_url"] = manifest.ModelUrl;
        var path = await Download(manifest.ModelUrl, "Failed to download quarn file", stop, ModelAttempts);
        var files = App.Current.Files;
        try
        {
            // Reading the file and building the session are done in the background, away from the
            // caller.
            var model = await App.Current.Background.Do(() => new ModelInference(files.Read(path, File.ReadAllBytes)!, manifest, logger));
            // A cancellation may arrive during the build. The finished model then has no owner and
            // must be disposed of here.
            if (!stop.IsCancellationRequested) return new(url, config, model);
            model.Dispose();
        }
        catch (Exception e)
        {
            Log.Exception(e);
            FileDownloader.Instance.Discard(path, "model");
            // DownloadConfig handles only this type and cancellation, so any failure of the build
            // is turned into it.
            throw new InvalidDataException("Incorrect quarn file");
        }

        // Thrown outside of the try, or the catch above would report a cancellation as a bad file.
        throw new OperationCanceledException(stop);
    }

    /// <summary>
    /// An empty address skips the loop and fails at once with the given fault.
    /// </summary>
    async Task<string> Download(string? url, string fault, CancellationToken stop, int attempts = 1)
    {
        for (var i = 0; i < attempts && !string.IsNullOrEmpty(url); i++)
        {
            if (i > 0)
            {
                await Wait.Seconds(SecondsBetweenAttempts, stop);
                logger.Info?.Log($"Retry {i}/{attempts} for \"{url}\"");
            }

            var path = await adManager.Proxy.DownloadFile(url);
            // DownloadFile does not get the token, so a cancellation during it is noticed only
            // here.
            stop.ThrowIfCancellationRequested();
            if (!string.IsNullOrEmpty(path)) return path;
        }

        throw new InvalidDataException(fault);
    }

    /// <summary>A document that does not name the next one is none.</summary>
    static T Read<T>(string path, Func<T, string?> next, string fault) =>
        FileDownloader.Instance.ReadDocument<T>(path, document => !string.IsNullOrEmpty(next(document))) ?? throw new InvalidDataException(fault);
}
