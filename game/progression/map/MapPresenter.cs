/*
 * Connects the map with the game's records, rewards and chapter config. Show clears the map, fills
 * its model, lets it build or refresh itself, waits until its parts are in view and then plays the
 * opening. Events run the other way: a tapped level is passed on unless navigation is blocked, and
 * a change of chapter in view is reported to analytics. Two flags decide whether the next Show
 * builds everything anew.
 */
using Engine;

namespace Tiles;

/// <summary>Fills the map with the chapters and the player's progress, and passes on what is tapped there.</summary>
public sealed class MapPresenter : IDisposable
{
    readonly ProgressionMap map;
    readonly ITileGameChapterLevelManager chapterLevelManager;
    readonly Records records;
    readonly RewardsModel rewardsModel;
    readonly IThemeAssetsProvider themeAssetsProvider;
    readonly Blocks blocks;
    bool isMapShown;
    bool isChapterConfigUpdated;

    public MapPresenter(
        ProgressionMap map,
        ITileGameChapterLevelManager chapterLevelManager,
        Records records,
        RewardsModel rewardsModel,
        IThemeAssetsProvider themeAssetsProvider,
        Blocks blocks)
    {
        (this.map, this.chapterLevelManager, this.records) = (map, chapterLevelManager, records);
        (this.rewardsModel, this.themeAssetsProvider, this.blocks) = (rewardsModel, themeAssetsProvider, blocks);
        chapterLevelManager.ChaptersConfigLoaded += OnChaptersConfigLoaded;
        map.LevelClicked += OnLevelClicked;
        map.CurrentThemeChanged += OnCurrentThemeChanged;
    }

    /// <summary>A level was tapped while the player may go somewhere.</summary>
    public event Action<int>? LevelClicked;

    public ProgressionMap Map => map;

    public float LevelUnlockingAnimationDelay => map.LevelUnlockingAnimationDelay;

    /// <summary>Leaves levels closed whose opening is still to be played.</summary>
    public bool ShouldShowUnlockedLevels { get; set; } = true;

    public async Task Show()
    {
        // A new config leads to a rebuild only if the map was hidden before. The single | makes
        // the check for new themes run in either case, where || would skip it.
        map.Clear(destroyExisting: (!isMapShown && isChapterConfigUpdated) | themeAssetsProvider.CheckNewThemesLoaded());
        isChapterConfigUpdated = false;
        isMapShown = true;
        // Without a config the map is neither filled nor opened.
        if (chapterLevelManager.ChaptersConfig is not { } config) return;
        // Has to come after Clear, which may empty the model, and before Populate, which reads it.
        Fill(config);
        map.Populate();
        await map.OpenTask;
        await map.StartAnimationOpen();
    }

    public Task Hide()
    {
        isMapShown = false;
        // Only plays the closing. What was built stays for the next Show.
        return map.StartAnimationClose();
    }

    /// <summary>The first level that is not won, or the one behind the last: of what was won more may have been taken away.</summary>
    public int ReachedLevel => Math.Min(records.MaxMapLevelUnlocked, (chapterLevelManager.ChaptersConfig?.LevelsCount ?? 0) + 1);

    public LevelNodeModel? GetLevelNodeModel(int level) => map.GetLevelNodeModel(level);

    public LevelNode? GetLevelNodeView(int level) => map.GetLevelNodeView(level);

    public void SetLevelNodeInteractable(bool enable, int level) => GetLevelNodeView(level)?.SetButtonInteractable(enable);

    public void SetAllPreviousLevelNodesInteractable(bool enable, int levelToUnlock)
    {
        // Includes levelToUnlock itself. Levels that have no view at the moment are passed over.
        for (var level = 1; level <= levelToUnlock; level++) SetLevelNodeInteractable(enable, level);
    }

    public void Dispose() => chapterLevelManager.ChaptersConfigLoaded -= OnChaptersConfigLoaded;

    void Fill(TileGameChaptersConfig config)
    {
        var model = map.Model;
        // The model outlives a single Show, so rewards from the last time have to go first. A
        // level may have several, hence the grouping.
        model.LevelsWithRewards.Clear();
        foreach (var levels in rewardsModel.LevelsWithRewards.GroupBy(level => level.LevelNumber)) model.LevelsWithRewards[levels.Key] = [.. levels];

        // One without levels starts where the next one does, and would take its place.
        foreach (var chapter in config.Chapters!.Where(chapter => chapter.LevelsCount > 0))
        {
            // Only a warning: the chapter is still added to the map.
            if (string.IsNullOrEmpty(chapter.Config?.Theme)) Log.Warning($"Theme name for chapter {chapter.Id} {chapter.Name} is empty. The default theme will be used.");
            map.InitializeTheme(chapter, chapter.LevelNumberStart, chapter.LevelNumberFinish);
        }

        var (unlocked, all) = (ReachedLevel, config.LevelsCount);
        // Once all is won this is one more than the number of levels, so code that looks up a node
        // by it has to expect none.
        model.Level = TileGameConfig.EnablePlayEveryLevel ? all : unlocked;
        // Counts the levels whose opening the player has not seen. With 12 reached and 10 shown it
        // is 2, and Populate starts the camera at level 10.
        model.UnlockedLevels = TileGameConfig.EnablePlayEveryLevel || !ShouldShowUnlockedLevels ? 0 : Math.Min(unlocked, all) - Math.Min(records.LastLevelUnlockShown, unlocked);
        model.MaxLevelWonAndUnlockShown = Math.Min(records.MaxLevelNumberWon, records.LastLevelUnlockShown);
        model.HasPendingRewards = rewardsModel.PendingRewards.Count > 0;
        (model.FirstVisibleLevel, model.LastVisibleLevel) = (0, all);
    }

    void OnChaptersConfigLoaded() => isChapterConfigUpdated = true;

    void OnLevelClicked(int levelNumber)
    {
        // A tap during a block is dropped, not kept for later.
        if (!blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked) LevelClicked?.Invoke(levelNumber);
    }

    /// <summary>Tells analytics when the player looks at other chapters than the current one.</summary>
    void OnCurrentThemeChanged(Theme theme)
    {
        var chapters = chapterLevelManager.ChaptersConfig!;
        var seen = chapters.GetChapterIndexForLevel(theme.StartLevel);
        // A negative index means that no chapter holds the level, as when all is won and the level
        // lies behind the last one. The last chapter then counts as the current one.
        var current = chapters.GetChapterIndexForLevel(map.Model.Level) is >= 0 and var index ? index : chapters.Chapters!.Count - 1;
        if (seen != current) TileGameAnalytics.LogMapInteraction(scrollUp: seen > current);
    }
}
