using Engine;
using Halvark;

namespace Tiles.ChapterManagement;

/// <summary>
/// Brings the levels to the game: downloads the chapters configuration and the packs it lists, keeps them,
/// and reads single levels out of them. A new configuration takes effect only once its packs are there.
/// </summary>
public abstract class ChapterLevelManager<TLevelConfig, TChapterConfig, TGameSpecificChapterConfig, TChaptersConfig>
    where TLevelConfig : class
    where TChapterConfig : ChapterConfig<TGameSpecificChapterConfig>
    where TGameSpecificChapterConfig : class
    where TChaptersConfig : ChaptersConfig<TChapterConfig, TGameSpecificChapterConfig>
{
    public const string BuiltInLevelsFolder = "BuiltInLevels";
    public const string BuiltInConfigName = "config.json";
    public const string KeyChaptersConfigFileUrl = "KVQ_ChaptersConfig_Url";
    public const string PacksHashesKey = "KVQ_LevelPack_Hashes";

    const string Resources = "resources://";

    readonly Queue<LevelPackConfig> levelPacksToLoad = new();
    Task<bool>? loadingChaptersConfig;
    bool isChaptersConfigLoaded;
    bool isLoadingLevelPacks;
    TChaptersConfig? chapterConfigDownloaded;
    TChaptersConfig? builtInConfig;

    protected ChapterLevelManager(IFileDownloader fileDownloader)
    {
        FileDownloader = fileDownloader;
        PacksHashUrlMap = PreferencesEx.GetObject<Dictionary<string, string>>(PacksHashesKey, null) ?? [];
    }

    /// <summary>A configuration that was downloaded in this run took effect.</summary>
    public event Action? ChaptersConfigLoaded;

    public static string BuiltInConfigUrl { get; } = $"{Resources}{BuiltInLevelsFolder}/{Path.GetFileNameWithoutExtension(BuiltInConfigName)}";

    /// <summary>The configuration to download.</summary>
    public string? ChaptersConfigUrl { get; set; }

    /// <summary>Packs that begin after this level are left for later.</summary>
    public int DownloadTillLevelNumber { get; set; }

    public IFileDownloader FileDownloader { get; }

    public TChaptersConfig? ChaptersConfig
    {
        get;
        private set
        {
            field = value;
            if (value == null) Log.Exception(new InvalidDataException("ChaptersConfig is null"));
            else value.Initialize();
        }
    }

    /// <summary>From where the pack of each hash was downloaded and found good.</summary>
    protected Dictionary<string, string> PacksHashUrlMap { get; }

    /// <summary>Downloads a newer configuration, and the packs that are missing.</summary>
    public async Task Update()
    {
        var source = isChaptersConfigLoaded ? ChaptersConfig : null;
        var shouldRaise = source == null;
        if (source == null)
        {
            if (!await LoadChaptersConfig()) return;
            source = chapterConfigDownloaded;
        }

        foreach (var pack in source?.LevelPackConfigs ?? [])
        {
            if (pack.From <= DownloadTillLevelNumber && !IsStored(pack) && !levelPacksToLoad.Contains(pack)) levelPacksToLoad.Enqueue(pack);
        }

        if (!await LoadLevelPacks()) return;

        if (chapterConfigDownloaded != null)
        {
            ChaptersConfig = chapterConfigDownloaded;
            chapterConfigDownloaded = null;
            App.Current.Preferences.Set(KeyChaptersConfigFileUrl, ChaptersConfigUrl!);
            if (shouldRaise) ChaptersConfigLoaded?.Invoke();
        }

        App.Current.Preferences.Save();
    }

    public bool DoesLevelExist(int levelNumber) => ChaptersConfig?.GetChapter(levelNumber) != null;

    /// <summary>The record of a level. While its pack is missing or damaged, the built-in level with this number.</summary>
    public TLevelConfig? GetLevelConfig(int levelNumber)
    {
        if (ChaptersConfig?.GetLevelPack(levelNumber) is not { } pack) return null;
        // Built-in ones are stored nowhere else.
        if (!PacksHashUrlMap.ContainsKey(pack.Hash) && !pack.FileUrl.StartsWith(Resources, StringComparison.Ordinal))
            Log.Warning($"Tried loading level pack with hash {pack.Hash}, but no stored level pack with such hash found! Using original url from level pack.");
        var path = GetStoredPath(pack);
        if (ReadLevel(path, levelNumber - pack.From, out var isDamaged) is { } level) return level;
        if (isDamaged) Forget(pack, path);
        return GetBuiltInLevelConfig(levelNumber);
    }

    public TLevelConfig? GetBuiltInLevelConfig(int levelNumber)
    {
        builtInConfig ??= LoadChaptersConfigFromFile(BuiltInConfigUrl);
        return builtInConfig?.GetLevelPack(levelNumber) is { } builtIn
            ? ReadLevel(FileDownloader.LocalFilenameForUrl(builtIn.FileUrl), levelNumber - builtIn.From, out _)
            : null;
    }

    /// <summary>Whether a downloaded file really is the pack.</summary>
    protected virtual bool IsLevelPackValid(string filePath, LevelPackConfig config) => true;

    protected string GetStoredPath(LevelPackConfig pack) =>
        FileDownloader.LocalFilenameForUrl(PacksHashUrlMap.GetValueOrDefault(pack.Hash) ?? pack.FileUrl);

    /// <summary>Takes the configuration of the last run into use, or the built-in one when that is missing or damaged.</summary>
    protected void ResolveChapterConfig()
    {
        var url = App.Current.Preferences.Get(KeyChaptersConfigFileUrl, "");
        ChaptersConfig = (string.IsNullOrEmpty(url) ? null : LoadChaptersConfigFromFile(url)) ?? LoadChaptersConfigFromFile(BuiltInConfigUrl);
    }

    /// <summary>A file that cannot be read for now is not damaged.</summary>
    static TLevelConfig? ReadLevel(string path, int index, out bool isDamaged)
    {
        isDamaged = false;
        try
        {
            if (App.Current.Files.Read(path, File.ReadAllLines) is not { } lines) return null;
            var line = lines.ElementAtOrDefault(index);
            isDamaged = true;
            var level = line == null ? null : JSON.Deserialize<TLevelConfig>(line);
            isDamaged = level == null;
            return level;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return null;
        }
    }

    /// <summary>The next update fetches the pack anew.</summary>
    void Forget(LevelPackConfig pack, string path)
    {
        FileDownloader.Discard(path, "LevelPack");
        if (PacksHashUrlMap.Remove(pack.Hash)) PreferencesEx.SetObject(PacksHashesKey, PacksHashUrlMap);
    }

    Task<bool> LoadChaptersConfig() =>
        loadingChaptersConfig is { IsCompleted: false } ? loadingChaptersConfig : loadingChaptersConfig = DownloadChaptersConfig();

    async Task<bool> DownloadChaptersConfig()
    {
        if (ChaptersConfigUrl is not { } url || string.IsNullOrEmpty(await Download(url))) return false;
        chapterConfigDownloaded = LoadChaptersConfigFromFile(url);
        return isChaptersConfigLoaded = chapterConfigDownloaded != null;
    }

    async Task<bool> LoadLevelPacks()
    {
        if (levelPacksToLoad.Count == 0) return true;
        if (isLoadingLevelPacks)
        {
            Log.Warning("Tried to start downloading new level packs before finishing downloading previous ones!");
            return false;
        }

        isLoadingLevelPacks = true;
        try
        {
            while (levelPacksToLoad.TryPeek(out var pack))
            {
                if (!await LoadLevelPack(pack)) return false;
                levelPacksToLoad.Dequeue();
            }

            return true;
        }
        finally
        {
            levelPacksToLoad.Clear();
            isLoadingLevelPacks = false;
        }
    }

    async Task<bool> LoadLevelPack(LevelPackConfig pack)
    {
        var path = await Download(pack.FileUrl);
        if (string.IsNullOrEmpty(path))
        {
            Log.Error($"Failed to load LevelPack from {pack.FileUrl}. Aborting loading.");
            return false;
        }

        if (!IsLevelPackValid(path, pack))
        {
            Log.Error($"File for {pack} from {pack.FileUrl} is not valid. Aborting loading.");
            return false;
        }

        PacksHashUrlMap[pack.Hash] = pack.FileUrl;
        PreferencesEx.SetObject(PacksHashesKey, PacksHashUrlMap);
        return true;
    }

    /// <summary>The downloader also takes local paths. A configuration from outside must not name any.</summary>
    async Task<string?> Download(string url) =>
        url.StartsWith(Resources, StringComparison.Ordinal)
        || (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            ? await FileDownloader.DownloadFile(url, null)
            : null;

    bool IsStored(LevelPackConfig pack) =>
        PacksHashUrlMap.TryGetValue(pack.Hash, out var url) && FileDownloader.FileAlreadyDownloaded(url);

    TChaptersConfig? LoadChaptersConfigFromFile(string url)
    {
        var config = FileDownloader.ReadDocument<TChaptersConfig>(FileDownloader.LocalFilenameForUrl(url), config => config.IsValid());
        config?.LevelPackConfigs!.Sort((a, b) => a.From.CompareTo(b.From));
        return config;
    }
}
