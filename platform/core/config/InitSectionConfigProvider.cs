/*
 * Takes the section's address from each answer to the init call, downloads the document and
 * remembers the address in the preferences. At the next start Config reads the local file of that
 * address, so a configuration is there before the server answers. Dispose ends the subscription
 * made in the constructor.
 */
using Engine;

namespace Halvark.Configs;

/// <summary>A configuration from a file that the game server names. The last good one is kept for the next start.</summary>
public sealed class InitSectionConfigProvider<T> : IConfigProvider<T>, IDisposable
{
    readonly string sectionName, defaultUrl, prefsKey;
    T? config;
    string? loadedUrl;

    public InitSectionConfigProvider(string sectionName, string defaultUrl = "")
    {
        this.sectionName = sectionName;
        this.defaultUrl = defaultUrl;
        prefsKey = "KVQ_InitSectionConfigProvider_" + sectionName;
        SDK.GameServer.InitCallCompleted += HandleInitCall;
    }

    public event Action? ConfigUpdated;

    public string CurrentUrl => App.Current.Preferences.Get(prefsKey, defaultUrl)!;

    public T? Config
    {
        get
        {
            var url = CurrentUrl;
            // The address is noted even when the file gave nothing, so a missing file is not read
            // again at each access.
            if (url != loadedUrl)
            {
                config = FileDownloader.Instance.ReadDocument<T>(FileDownloader.Instance.LocalFilenameForUrl(url));
                loadedUrl = url;
            }

            return config;
        }
    }

    public void Dispose() => SDK.GameServer.InitCallCompleted -= HandleInitCall;

    void HandleInitCall(InitCallResponse response) => Load(response.ConfigUrl(sectionName)).Forget();

    async Task Load(string? url)
    {
        // The same address is downloaded again only while it has given no configuration.
        if (url == null || (url == CurrentUrl && Config != null)) return;
        // A failed download leaves the configuration and the remembered address as they were.
        if (await FileDownloader.Instance.DownloadDocument<T>(url) is not { } loaded) return;
        (config, loadedUrl) = (loaded, url);
        // Set after loadedUrl, so that listeners who read Config get the downloaded object and no
        // file is read.
        App.Current.Preferences.Set(prefsKey, url);
        ConfigUpdated?.Invoke();
    }
}
