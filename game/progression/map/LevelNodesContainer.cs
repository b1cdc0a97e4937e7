/*
 * Builds one model per level of a range and keeps pooled views only for those that the visibility
 * tracker reports as seen. Init comes first, then CreateLevelNodes, then
 * InitializeLevelNodeCullingGroup, which turns the models' positions into spheres. The tracker's
 * callback spawns and despawns the views, finding the level by adding minLevel to the index.
 * SetLevelNodesStates and SetLevelNodesChests later write progress into the same models, whose
 * events report what changed.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Knows all levels of the map, and shows those that are near.</summary>
public sealed class LevelNodesContainer : Component
{
    const float Radius = 500;
    const int GhostNodesCount = 3;

    readonly TaskCompletionSource shown = new();
    readonly Dictionary<int, LevelNode> levelNodes = [];
    readonly Dictionary<int, LevelNodeModel> levelNodeModels = [];
    ProgressionMapModel mapModel = null!;
    ProgressionMapSettings mapSettings = null!;
    ProgressionMapHelper mapHelper = null!;
    ITileGameChapterLevelManager chapterLevelManager = null!;
    IThemeAssetsProvider themeAssetsProvider = null!;
    Records records = null!;
    LevelNodePool levelNodePool = null!;
    VisibilityTracker? tracker;
    int minLevel;

    public event Action<int>? LevelClicked;

    /// <summary>Completes when the first level is in view.</summary>
    public Task ShownTask => shown.Task;

    public IReadOnlyDictionary<int, LevelNodeModel> LevelNodes => levelNodeModels;

    public void Init(
        ProgressionMapModel mapModel,
        ProgressionMapSettings mapSettings,
        ProgressionMapHelper mapHelper,
        ITileGameChapterLevelManager chapterLevelManager,
        IThemeAssetsProvider themeAssetsProvider,
        Records records)
    {
        (this.mapModel, this.mapSettings, this.mapHelper) = (mapModel, mapSettings, mapHelper);
        (this.chapterLevelManager, this.themeAssetsProvider, this.records) = (chapterLevelManager, themeAssetsProvider, records);
        levelNodePool = new(LevelNode.Template, Object);
    }

    /// <param name="createGhostNodes">Also shows where the way will go on after the last level.</param>
    public void CreateLevelNodes(int minLevel, int segmentCount, int firstVisibleSegmentIndex, int lastVisibleSegmentIndex, bool createGhostNodes)
    {
        this.minLevel = minLevel;
        levelNodeModels.Clear();
        // This only forgets the views. Clear is what hands them back to the pool, so it belongs
        // before a rebuild.
        levelNodes.Clear();
        var starts = mapModel.Themes.Select(theme => theme.StartLevel).ToHashSet();
        var ends = mapModel.Themes.Select(theme => theme.EndLevel).ToHashSet();
        var last = mapModel.MaxLevel + (createGhostNodes ? GhostNodesCount : 0);
        // Offsets run from 0 to 1, so a negative number can stand for "no level before".
        var before = -1f;
        for (var level = minLevel; level <= last; level++)
        {
            var segment = mapHelper.GetGlobalSegmentIndex(level);
            var local = mapHelper.GetLevelLocalPosition(level);
            var offset = mapHelper.GetNormalisedOffset(level);
            // Centres the visible segments on the origin. With segmentCount 3 and a first visible
            // segment of 4, segments 4, 5 and 6 get -1, 0 and 1 times the segment height.
            var height = (segment - firstVisibleSegmentIndex - (segmentCount - 1) / 2f) * mapSettings.SegmentSize.Y;
            var config = chapterLevelManager.ChaptersConfig;
            // OffsetDelta looks back along the path and is corrected where a segment border lies
            // between: from 0.9 to 0.1 it is 0.9 - 0.1 - 1 = -0.2, the same as from 0.5 to 0.7
            // within one segment. State is forced to Locked from MaxLevel + 2 on, which concerns
            // the ghost levels.
            var node = new LevelNodeModel(level)
            {
                Position = local + new Vector3(0, height, 0),
                OffsetFromCenter = -local,
                WayAhead = mapHelper.GetLevelLocalPosition(level + 1).X - local.X,
                Offset = offset,
                OffsetDelta = before < 0 ? 0 : before - offset - (before > offset ? 1 : 0),
                IsStartOfChapter = starts.Contains(level),
                IsEndOfChapter = ends.Contains(level),
                HasReward = HasReward(level),
                HasPhoto = ends.Contains(level) && !TileGameCategorySetManager.PolaroidsJournalEnabled && records.LastLevelChapterCompleteShown >= level,
                Chapter = config?.GetChapter(level),
                ChapterLevelConfig = config?.GetChapterLevelConfig(level),
                IsChapterLocked = IsLevelNodeChapterLocked(level),
                State = level > mapModel.MaxLevel + 1 ? LevelNodeStates.Locked : StateOf(level),
            };
            levelNodeModels.Add(level, node);
            // Checked after adding, so the first level beyond the last visible segment still gets
            // a model. With ghost nodes the loop runs on to the last level.
            if (!createGhostNodes && segment > lastVisibleSegmentIndex) break;
            before = offset;
        }
    }

    public void SetLevelNodesStates()
    {
        foreach (var node in levelNodeModels.Values)
        {
            // IsChapterLocked raises no event, so it is written before SetState, whose listeners
            // can then read the new value.
            node.IsChapterLocked = IsLevelNodeChapterLocked(node.Level);
            node.SetState(StateOf(node.Level), attractAttention: false);
        }
    }

    /// <summary>Takes away the chests that were paid out in the game.</summary>
    public void SetLevelNodesChests()
    {
        if (!TileGameConfig.MapConfig.ShouldGiveRewardOnGameScreen) return;
        foreach (var node in levelNodeModels.Values)
        {
            // Chests are only taken away here; a level above the rewarded number keeps what it
            // had.
            if (node.Level <= records.MaxLevelNumberRewarded) node.HasReward = false;
        }
    }

    /// <summary>Whether the level lies in a chapter that the player has not reached.</summary>
    public bool IsLevelNodeChapterLocked(int level)
    {
        var unlocked = records.MaxMapLevelUnlocked;
        // If level 12 is unlocked and its chapter finishes at 20, level 18 counts as reached and
        // level 21 as locked. Without a config or a chapter nothing is locked.
        return unlocked < level && chapterLevelManager.ChaptersConfig?.GetChapter(unlocked) is { } chapter && chapter.LevelNumberFinish < level;
    }

    public LevelNodeModel? GetLevelNodeModel(int level)
    {
        if (levelNodeModels.TryGetValue(level, out var node)) return node;
        Log.Warning($"Tried to get level {level}, but there is no level node model with this level.");
        return null;
    }

    /// <summary>Null while the level is out of sight.</summary>
    public LevelNode? GetLevelNodeView(int level) => levelNodes.GetValueOrDefault(level);

    public void InitializeLevelNodeCullingGroup()
    {
        DisposeLevelNodeCullingGroup();
        // Sphere i must belong to level minLevel + i, because the callback receives just the
        // index. This holds as the models were added by ascending level without gaps.
        tracker = new(mapSettings.MapCameraController.Camera, [.. levelNodeModels.Values.Select(node => new Sphere(node.Position, Radius))], OnVisibilityChanged);
    }

    public void DisposeLevelNodeCullingGroup() => tracker?.Dispose();

    /// <summary>
    /// With destroyExisting false the models stay, so a new culling group can bring the same levels
    /// back into view.
    /// </summary>
    public void Clear(bool destroyExisting)
    {
        DisposeLevelNodeCullingGroup();
        foreach (var node in levelNodes.Values) levelNodePool.Despawn(node);
        levelNodes.Clear();
        if (destroyExisting) levelNodeModels.Clear();
    }

    LevelNodeStates StateOf(int level)
    {
        // With Level 10 and UnlockedLevels 0, level 9 is won, 10 is current and 11 is locked. With
        // UnlockedLevels 2, levels 9 and 10 are still locked and none is current.
        if (level > mapModel.Level - mapModel.UnlockedLevels) return LevelNodeStates.Locked;
        return level < mapModel.Level ? LevelNodeStates.Default : LevelNodeStates.Current;
    }

    bool HasReward(int level)
    {
        if (level <= records.MaxLevelNumberRewarded) return false;
        if (level >= mapModel.Level - mapModel.UnlockedLevels && mapModel.LevelsWithRewards.ContainsKey(level)) return true;
        // Pending rewards put a chest at the last configured level. Without a config the
        // comparison with null is false.
        return mapModel.HasPendingRewards && level == chapterLevelManager.ChaptersConfig?.LevelsCount;
    }

    void OnVisibilityChanged(int index, bool isVisible)
    {
        var level = index + minLevel;
        if (!isVisible)
        {
            if (levelNodes.Remove(level, out var hidden)) levelNodePool.Despawn(hidden);
            return;
        }

        // Runs for each level that comes into view; after the first, the call changes nothing.
        shown.TrySetResult();
        var node = levelNodePool.Spawn();
        // Ghost levels beyond MaxLevel + 1 get no handler, so tapping them raises no LevelClicked.
        if (level <= mapModel.MaxLevel + 1) node.Clicked += OnNodeClicked;
        node.Initialize(levelNodeModels[level], mapSettings.MainPath, themeAssetsProvider);
        levelNodes[level] = node;
    }

    void OnNodeClicked(LevelNode node) => LevelClicked?.Invoke(node.Level);
}
