/*
 * Reads the list of games from a resource, asks a plugin about each bundle id and returns the ids
 * it confirms. Where the system has no such plugin the answer is false, so the result is empty.
 */
using Halvark.Logging;
using Newtonsoft.Json;

namespace Halvark;

/// <summary>Looks which of the maker's other games are installed.</summary>
public static class CrossPromoHelper
{
    /// <summary>
    /// Read from the resource at each access; a missing resource gives an empty list.
    /// </summary>
    public static IReadOnlyList<App> Apps => JSON.DeserializeFromResources<List<App>>("CrossPromoApps", optional: true) ?? [];

    /// <summary>Their bundle ids.</summary>
    public static IReadOnlyList<string> InstalledApps() => [.. Apps.Where(IsInstalled).Select(app => app.BundleId)];

    static bool IsInstalled(App app)
    {
        var isInstalled = Plugins.Call<bool>("com.halvark.CrossPromoAppCheck", "check", app.BundleId);
        LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "CrossPromo").Info?.Log($"Checking if app installed (\"{app.BundleId}\", \"{app.UrlScheme}\") -> {isInstalled}");
        return isInstalled;
    }

    public sealed class App
    {
        [JsonProperty("bundle_id")]
        public string BundleId { get; set; } = "";

        [JsonProperty("url_scheme")]
        public string UrlScheme { get; set; } = "";
    }
}
