using Engine;
using Halvark;

namespace Tiles;

/// <summary>
/// The journal that collects the photos of finished places. It opens with its first set of categories, and notes which of
/// them the player opens and fills.
/// </summary>
public sealed class TileGameCategorySetManager : IInitializable
{
    readonly PolaroidRecordsProvider recordsProvider;
    readonly ITileGameChapterLevelManager chapterLevelManager;
    readonly Records records;
    readonly IFileDownloader fileDownloader;
    readonly AssetBundleManager assetBundleManager;
    int refresh;

    public TileGameCategorySetManager(
        PolaroidRecordsProvider recordsProvider,
        ITileGameChapterLevelManager chapterLevelManager,
        Records records,
        IFileDownloader fileDownloader,
        AssetBundleManager assetBundleManager)
    {
        (this.recordsProvider, this.chapterLevelManager, this.records) = (recordsProvider, chapterLevelManager, records);
        (this.fileDownloader, this.assetBundleManager) = (fileDownloader, assetBundleManager);
        chapterLevelManager.ChaptersConfigLoaded += () => RefreshCurrentCategories().Forget();
        records.MaxLevelNumberWonChanged += OnLevelWonNumberChanged;
    }

    /// <summary>A place is done. Its theme comes with it.</summary>
    public event Action<string>? ChapterPassed;

    /// <summary>Also when the set could not be had: the journal is closed then.</summary>
    public event Action? CategoriesRefreshed;

    /// <summary>Until then the photos stay on the map.</summary>
    public static bool PolaroidsJournalEnabled =>
        TileGameConfig.PolaroidsJournalConfig is { Enabled: true } && IsCategorySetLoaded && !string.IsNullOrEmpty(TileGameConfig.CategorySetConfig?.Url);

    public static bool IsCategorySetLoaded { get => Shared.IsCategorySetLoaded; set => Shared.IsCategorySetLoaded = value; }

    /// <summary>The player has seen a photo go into the journal.</summary>
    public static bool PolaroidFtueShown { get => Shared.FtueShown; set => Shared.FtueShown.Value = value; }

    /// <summary>Null until the first refresh.</summary>
    public IReadOnlyList<TileGameChapterCategory>? Categories { get; private set; }

    static State Shared => App.Share<State>();

    /// <summary>The themes of the places that are done, in the order of the map.</summary>
    IEnumerable<string> CompletedChapters =>
        (chapterLevelManager.ChaptersConfig?.Chapters ?? []).Where(chapter => chapter.LevelNumberFinish <= records.MaxLevelNumberWon)
            .Select(chapter => chapter.Config?.Theme).OfType<string>().Distinct();

    public void Initialize() => RefreshCurrentCategories().Forget();

    public async Task RefreshCurrentCategories()
    {
        if (TileGameConfig.CategorySetConfig?.Url is not { Length: > 0 } url) return;
        var mine = ++refresh;

        // The levels of the last run come without an event.
        await Wait.Until(() => chapterLevelManager.ChaptersConfig != null || mine != refresh);
        var set = await fileDownloader.DownloadDocument<CategorySet>(url, set => set.Categories != null);
        if (mine != refresh) return;
        IsCategorySetLoaded = set != null;
        var completed = CompletedChapters.ToList();
        Categories = [.. (set?.Categories ?? []).OfType<CategoryConfig>().DistinctBy(config => config.Id).Select(config => new TileGameChapterCategory(config, completed))];
        foreach (var id in Categories.Select(category => category.AssetBundleId).Where(id => assetBundleManager.HasBundle(id) && !assetBundleManager.IsBundleCached(id)))
            assetBundleManager.DownloadBundle(id).Forget();

        // Whoever has photos already needs no introduction.
        if (set != null && completed.Count > 0) PolaroidFtueShown = true;
        CategoriesRefreshed?.Invoke();
    }

    /// <summary>For testers who jump to a level.</summary>
    public void SetDebugPassedLevels(int fromLevel, int toLevel)
    {
        var chapters = chapterLevelManager.ChaptersConfig?.Chapters ?? [];
        foreach (var (index, chapter) in chapters.Index().Where(it => it.Item.LevelNumberFinish >= fromLevel))
        {
            if (toLevel >= chapter.LevelNumberFinish) Pass(chapter);
            else if (toLevel >= chapter.LevelNumberStart - 1) PolaroidFtueShown = index > 0 && PolaroidsJournalEnabled;
        }
    }

    void OnLevelWonNumberChanged(int oldLevel, int levelNumber)
    {
        if (PolaroidsJournalEnabled && chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber) is { } chapter && chapter.LevelNumberFinish == levelNumber) Pass(chapter);
    }

    void Pass(TileGameChapterConfig chapter)
    {
        if (chapter.Config?.Theme is not { Length: > 0 } theme) return;
        ChapterPassed?.Invoke(theme);
        foreach (var category in (Categories ?? []).Where(category => category.Complete(theme)))
        {
            if (category.CompletedChaptersCount == 1) recordsProvider.AddUnlockedCategory(category.Id);
            if (category.AllChaptersCompleted) recordsProvider.AddCompletedCategory(category.Id);
        }
    }

    sealed class State
    {
        public PreferenceValueBool FtueShown { get; } = new("chapter_completed_ftue_showed");

        public bool IsCategorySetLoaded { get; set; }
    }
}
