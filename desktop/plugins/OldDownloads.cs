using Engine;
using Halvark;
using Tiles;

namespace Desktop;

/// <summary>
/// Downloads are kept by their address. When the game's own server has another port than in the last run, nobody asks for the
/// old ones any more, but for the levels: those are read from where they came until newer ones are there.
/// </summary>
static class OldDownloads
{
    const string AddressKey = "Desktop_ServerAddress";

    public static void Drop(string address)
    {
        var preferences = App.Current.Preferences;
        if (preferences.Get(AddressKey, null) == address) return;
        preferences.Set(AddressKey, address);
        var downloads = FileDownloader.Instance;
        if (!Directory.Exists(downloads.DownloadPath)) return;
        var packs = PreferencesEx.GetObject<Dictionary<string, string?>>(TileGameChapterLevelManager.PacksHashesKey) ?? [];
        var kept = packs.Values.Append(preferences.Get(TileGameChapterLevelManager.KeyChaptersConfigFileUrl, null)).OfType<string>().Select(downloads.LocalFilenameForUrl).ToHashSet();
        try
        {
            foreach (var file in Directory.EnumerateFiles(downloads.DownloadPath).Where(file => !kept.Contains(file))) File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old downloads stay: {e.Message}");
        }
    }
}
