/*
 * Joins level nodes, backgrounds, scenery, camera and the rainbow that closes the next chapter
 * into one map around a shared model. Themes have to be added before Populate, which builds
 * everything the first time and later only refreshes the levels, until Clear with destroyExisting
 * asks for a new build. When a level opens a chapter, the rainbow is played away and set before
 * the following one. Camera moves come back as events, from which the map tells which chapter is
 * in view.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The map of all chapters, one above the other. The presenter fills its model and tells it to build itself.</summary>
public sealed class ProgressionMap : Component
{
    /// <summary>Closes nothing: no chapter is left above.</summary>
    const float BeyondTheLastChapter = 3000;

    const float SecondsBetweenLooks = 0.1f;

    [Service] readonly ITileGameChapterLevelManager chapterLevelManager = null!;
    [Service] readonly IThemeAssetsProvider themeAssetsProvider = null!;
    [Service] readonly ThemeAssetsContainer themeAssetsContainer = null!;
    [Service] readonly Records records = null!;
    /// <summary>
    /// The last one announced, so that CurrentThemeChanged is raised once per change and not on
    /// each camera move.
    /// </summary>
    Theme? currentTheme;
    bool isOpen;

    /// <summary>Counts them: a later one replaces an earlier one.</summary>
    int unlockings;

    /// <summary>A level was tapped.</summary>
    public event Action<int>? LevelClicked;

    /// <summary>Another chapter has come into the middle of the view.</summary>
    public event Action<Theme>? CurrentThemeChanged;

    public ProgressionMapSettings MapSettings { get; init; } = null!;

    public LevelNodesContainer LevelNodesContainer { get; init; } = null!;

    public BackgroundsContainer BackgroundsContainer { get; init; } = null!;

    public SegmentsContainer SegmentsContainer { get; init; } = null!;

    public LockedChapterView LockedChapterView { get; init; } = null!;

    public MapEnds Ends { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    public ProgressionMapModel Model { get; } = new();

    public MapCameraController MapCameraController => MapSettings.MapCameraController;

    public float LevelUnlockingAnimationDelay => MapSettings.LevelUnlockingAnimationDelay;

    public bool IsPopulated { get; private set; }

    /// <summary>The camera goes little further.</summary>
    public Vector3 LastLevelOfCurrentChapterPosition { get; private set; }

    /// <summary>Completes when land, scenery and levels are in view.</summary>
    public Task OpenTask => Task.WhenAll(BackgroundsContainer.ShownTask, SegmentsContainer.ShownTask, LevelNodesContainer.ShownTask);

    public void InitializeTheme(TileGameChapterConfig chapterConfig, int startLevel, int endLevel)
    {
        // The presenter adds all chapters at each Show, and this keeps them from doubling. A
        // chapter is known by its first level, so changed data for the same start is ignored as
        // long as the old theme is in the list.
        if (Model.Themes.Exists(theme => theme.StartLevel == startLevel)) return;
        Model.Themes.Add(new(chapterConfig, themeAssetsProvider, startLevel, endLevel));
        Model.Themes.Sort((a, b) => a.StartLevel.CompareTo(b.StartLevel));
        Model.MaxLevel = Math.Max(Model.MaxLevel, endLevel);
    }

    public void Populate()
    {
        // The camera starts where the player last saw an opening: level 12 with 2 openings still
        // to be shown gives 10.
        var level = Model.Level - Model.UnlockedLevels;
        if (IsPopulated)
        {
            // Set before the camera, whose upper limit is read from it. The other way round, the
            // target would be clamped to the old limit.
            LastLevelOfCurrentChapterPosition = PositionOf(Model.GetLastLevelOfCurrentChapter());
            SetCameraToLevel(level);
            LevelNodesContainer.SetLevelNodesStates();
            LevelNodesContainer.SetLevelNodesChests();
            LevelNodesContainer.InitializeLevelNodeCullingGroup();
            // The rainbow moves on only if the player's level already lies above it. The level is
            // capped because it may be one behind the last, which has no node of its own.
            if (GetLevelNodeModel(Math.Min(Model.Level, Model.MaxLevel)) is { } node && node.Position.Y > LockedChapterView.Position.Y) CloseNextChapter(level);
            return;
        }

        IsPopulated = true;
        Build();
        LastLevelOfCurrentChapterPosition = PositionOf(Model.GetLastLevelOfCurrentChapter());
        SetCameraToLevel(level);
        CloseNextChapter(level);
        LockedChapterView.Object.Active = true;
    }

    /// <param name="destroyExisting">Everything is built anew next time. Otherwise only the levels are let go.</param>
    public void Clear(bool destroyExisting)
    {
        LevelNodesContainer.Clear(destroyExisting);
        BackgroundsContainer.Clear(destroyExisting);
        SegmentsContainer.Clear(destroyExisting);
        // Model and landscape are kept, so the next Populate takes the short way.
        if (!destroyExisting) return;
        Model.Clear();
        IsPopulated = false;
    }

    public LevelNodeModel? GetLevelNodeModel(int level) => LevelNodesContainer.GetLevelNodeModel(level);

    public LevelNode? GetLevelNodeView(int level) => LevelNodesContainer.GetLevelNodeView(level);

    /// <summary>After the opening of a level: when it starts a chapter, the rainbow before it makes way.</summary>
    public void TryUnlockChapter(int unlockedLevelNumber)
    {
        if (GetLevelNodeModel(unlockedLevelNumber) is not { IsStartOfChapter: true }) return;
        // Not awaited: the caller goes on while the rainbow is still being played away.
        if (LockedChapterView.Object.Active) UnlockChapter(unlockedLevelNumber).Forget();
        LastLevelOfCurrentChapterPosition = PositionOf(Model.GetLastLevelOfCurrentChapter());
    }

    /// <summary>The same for a place that the camera rushes through.</summary>
    public void PassChapter(int unlockedLevelNumber)
    {
        if (GetLevelNodeModel(unlockedLevelNumber) is not { IsStartOfChapter: true }) return;
        LockedChapterView.MoveOn(GetNextRainbowPosition(unlockedLevelNumber));
        NameNextChapter(unlockedLevelNumber);
        LastLevelOfCurrentChapterPosition = PositionOf(Model.GetLastLevelOfCurrentChapter());
    }

    /// <summary>For players who do not wait: the place is open, and the next one closed.</summary>
    public void FinishUnlockingChapter(int unlockedLevelNumber)
    {
        // Makes an UnlockChapter that is still waiting give up at its next check, so that it
        // cannot start the animation or rename the band after this.
        unlockings++;
        LockedChapterView.FinishUnlocking();
        CloseNextChapter(unlockedLevelNumber);
    }

    public Task StartAnimationOpen() => Play(open: true, "Open", "Idle");

    public Task StartAnimationClose() => Play(open: false, "Close", "Off");

    protected override void OnCreated()
    {
        // Levels first, then land, then scenery, as each container is handed the one before it.
        // Build creates them in the same order.
        LevelNodesContainer.Init(Model, MapSettings, new(MapSettings), chapterLevelManager, themeAssetsProvider, records);
        LevelNodesContainer.LevelClicked += level => LevelClicked?.Invoke(level);
        BackgroundsContainer.Init(Model, MapSettings, LevelNodesContainer, themeAssetsContainer);
        SegmentsContainer.Init(Model, MapSettings, BackgroundsContainer);
        MapCameraController.Init(this);
    }

    protected override void OnEnabled() => MapCameraController.OnCameraPositionChanged += OnCameraPositionChanged;

    protected override void OnDisabled() => MapCameraController.OnCameraPositionChanged -= OnCameraPositionChanged;

    protected override void OnDestroyed()
    {
        LevelNodesContainer.DisposeLevelNodeCullingGroup();
        BackgroundsContainer.DisposeTracker();
        SegmentsContainer.DisposeTracker();
    }

    void Build()
    {
        var helper = new ProgressionMapHelper(MapSettings);
        var (start, end) = (helper.GetGlobalSegmentIndex(1), helper.GetGlobalSegmentIndex(Model.MaxLevel));
        // The window of segments to build, both ends included.
        var first = Math.Max(helper.GetGlobalSegmentIndex(Model.FirstVisibleLevel), start);
        var last = helper.GetGlobalSegmentIndex(Model.LastVisibleLevel);
        var seesEnd = last > end || TileGameConfig.EnablePlayEveryLevel;
        // Slides the whole window so that it ends with the last segment, but not below segment 0.
        // With 4 to 12 and an end at 9 it becomes 1 to 9, still nine segments.
        if (seesEnd) (first, last) = (Math.Max(0, first - last + end), end);

        // One level below the window, or the first one of all.
        Model.MinLevel = Model.Level;
        while (Model.MinLevel > 1 && helper.GetGlobalSegmentIndex(Model.MinLevel) >= first) Model.MinLevel--;

        var segmentCount = last - first + 1;
        var size = MapSettings.SegmentSize;
        Model.Bounds = new(Vector3.Zero, new(size.X / 2, size.Y * segmentCount / 2, 0));
        // Needs the bounds of the line above.
        Ends.Place(Model.Bounds);
        LevelNodesContainer.CreateLevelNodes(Model.MinLevel, segmentCount, first, last, createGhostNodes: seesEnd);
        BackgroundsContainer.CreateThemeBackgrounds(Model.MinLevel);
        SegmentsContainer.CreateSegments(segmentCount, first);
        LevelNodesContainer.InitializeLevelNodeCullingGroup();
    }

    /// <summary>The node of a level, or the last one of all.</summary>
    Vector3 PositionOf(int level)
    {
        var nodes = LevelNodesContainer.LevelNodes;
        // Levels outside the window, or behind the last one, get the last node's place. Zero is
        // left for a map without nodes.
        return nodes.TryGetValue(level, out var node) ? node.Position : nodes.Values.LastOrDefault()?.Position ?? Vector3.Zero;
    }

    void SetCameraToLevel(int level)
    {
        // Without nodes the camera stays where it is instead of jumping to zero.
        if (LevelNodesContainer.LevelNodes.Count > 0) MapCameraController.SetCameraToPosition(PositionOf(level));
    }

    void CloseNextChapter(int level)
    {
        LockedChapterView.Initialize(GetNextRainbowPosition(level));
        NameNextChapter(level);
    }

    Vector3 GetNextRainbowPosition(int maxLevelUnlocked)
    {
        var next = Model.GetFirstLevelOfNextChapter(maxLevelUnlocked);
        // Zero or less means that no chapter follows. The rainbow then goes 3000 above the last
        // level, out of the way.
        return next > 0 ? PositionOf(next) : PositionOf(Model.MaxLevel) + new Vector3(0, BeyondTheLastChapter, 0);
    }

    void NameNextChapter(int level)
    {
        var next = Model.GetFirstLevelOfNextChapter(level);
        var chapter = Model.Themes.Find(theme => theme.StartLevel == next)?.ChapterConfig;
        // Passes the name, the last level before the rainbow and the X of the level behind it. If
        // no theme starts there, the name is null.
        LockedChapterView.Band.SetChapter(chapter?.Name, next - 1, PositionOf(next).X);
    }

    async Task UnlockChapter(int level)
    {
        var target = PositionOf(Math.Min(LevelNodesContainer.LevelNodes.Count, level + 2));
        _ = MapCameraController.SlideCameraToPosition(target, Ease.InOutQuad, 0.8f);
        // The number of this run. If it is 4 and FinishUnlockingChapter or another run makes the
        // counter 5, the checks below no longer match and this one ends without touching the
        // rainbow again.
        var mine = ++unlockings;
        // Shorter than the slide of 0.8 seconds, so the rainbow starts to go while the camera is
        // still coming to rest.
        await Wait.Seconds(0.6);
        // The map may have been destroyed during the wait.
        if (!this.Exists() || mine != unlockings) return;
        LockedChapterView.PlayChapterUnlockAnimation(GetNextRainbowPosition(level));
        await LockedChapterView.ChapterUnlockAnimationCompletionTask;
        // The band keeps its old name until the animation is over.
        if (this.Exists() && mine == unlockings) NameNextChapter(level);
    }

    async Task Play(bool open, string trigger, string state)
    {
        // Asking again for the same state returns at once, without waiting for an animation that
        // is still running.
        if (isOpen == open) return;
        isOpen = open;
        Animator.Trigger(trigger);
        // Waits once before the first look, then looks every 0.1 seconds for the end state. The
        // opposite call flips isOpen, which ends this loop too, so a map closed while opening
        // leaves no one waiting for Idle.
        do await Wait.Seconds(SecondsBetweenLooks);
        while (this.Exists() && isOpen == open && Animator.Current().Name != state);
    }

    void OnCameraPositionChanged(Vector3 lookAt)
    {
        // A place without a background or theme changes nothing, so the last chapter stays the
        // current one.
        if (BackgroundsContainer.GetThemeBackgroundAtPosition(lookAt)?.Theme is not { } theme || theme == currentTheme) return;
        currentTheme = theme;
        CurrentThemeChanged?.Invoke(theme);
    }
}
