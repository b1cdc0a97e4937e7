using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Keeps the films of the settings on the device, and no others.</summary>
sealed class VideoDownloader(IProxy proxy)
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", "Halvark");
    readonly Dictionary<string, string> paths = [];
    HashSet<string> wanted = [];

    /// <summary>Null until the film is there.</summary>
    public string? PathOf(HalvarkCreative creative) => paths.GetValueOrDefault(creative.VideoUrl ?? "");

    public void Fetch(IReadOnlyList<HalvarkCreative> creatives)
    {
        wanted = [.. creatives.Select(creative => creative.VideoUrl).OfType<string>().Where(url => url != "")];
        foreach (var url in paths.Keys.Except(wanted).ToArray()) Remove(url);
        foreach (var url in wanted.Except(paths.Keys)) Download(url).Forget();
    }

    /// <summary>Also for a film that cannot be played: it is not offered again, and fetched anew at the next start.</summary>
    public void Remove(string url)
    {
        if (!paths.Remove(url, out var path)) return;
        try
        {
            // Built-in films belong to the program.
            if (App.Current.Files.Inside(App.Current.Files.DataFolder, path) != null) File.Delete(path);
            logger.Info?.Log($"Removed URL from cache: {url}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e);
        }
    }

    async Task Download(string url)
    {
        if (await proxy.DownloadFile(url) is not { Length: > 0 } path || !File.Exists(path))
        {
            logger.Error?.Log($"Failed to download video: {url}");
            return;
        }

        paths[url] = path;
        logger.Info?.Log($"Successfully downloaded video: {url}");

        // The settings may have changed meanwhile.
        if (!wanted.Contains(url)) Remove(url);
    }
}
