/*
 * Cuts the height of the map into one ThemeBackgroundModel per chapter and keeps a pooled
 * ThemeBackground for each one that the tracker reports as visible. Init comes first, then
 * CreateThemeBackgrounds, which fills the models and gives the tracker one sphere for each. From
 * then on OnVisibilityChanged spawns and despawns. CreateThemeBackgrounds does not return shown
 * backgrounds to the pool; Clear does that.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Divides the map among its chapters, and shows the land of those that are near.</summary>
public sealed class BackgroundsContainer : Component
{
    readonly TaskCompletionSource shown = new();

    /// <summary>The uppermost first.</summary>
    readonly List<ThemeBackgroundModel> themeBackgroundModels = [];
    /// <summary>
    /// The key is the index in themeBackgroundModels, which is also the index of the tracker's
    /// sphere.
    /// </summary>
    readonly Dictionary<int, ThemeBackground> themeBackgrounds = [];
    ProgressionMapModel mapModel = null!;
    ProgressionMapSettings mapSettings = null!;
    LevelNodesContainer levelNodesContainer = null!;
    ThemeAssetsContainer themeAssetsContainer = null!;
    ThemeBackgroundPoolContainer backgroundPoolContainer = null!;
    VisibilityTracker? tracker;

    /// <summary>Completes when the first land is in view.</summary>
    public Task ShownTask => shown.Task;

    public void Init(
        ProgressionMapModel mapModel, ProgressionMapSettings mapSettings, LevelNodesContainer levelNodesContainer, ThemeAssetsContainer themeAssetsContainer)
    {
        (this.mapModel, this.mapSettings, this.levelNodesContainer, this.themeAssetsContainer) = (mapModel, mapSettings, levelNodesContainer, themeAssetsContainer);
        backgroundPoolContainer = new(Object);
    }

    public void CreateThemeBackgrounds(int minLevel)
    {
        themeBackgroundModels.Clear();
        var nodes = levelNodesContainer.LevelNodes;
        var (half, top) = (mapModel.Bounds.Extents, mapModel.Bounds.Extents.Y);
        var bottom = -half.Y;
        var themes = mapModel.Themes;
        // The last chapter that starts at or below minLevel is the lowest one shown. With starts
        // 1, 21 and 41 and minLevel 25 that is index 1; if none fits, -1 becomes 0.
        var lowest = Math.Max(0, themes.FindLastIndex(theme => theme.StartLevel <= minLevel));
        for (var i = themes.Count - 1; i >= lowest; i--)
        {
            var start = themes[i].StartLevel;
            // Chapters that begin beyond the nodes are left out: with minLevel 25 and 30 nodes, a
            // start of 61 is skipped.
            if (start > minLevel + nodes.Count) continue;
            // The lowest chapter reaches down to the edge of the map, the others to the node of
            // their first level. Without that node bottom keeps its last value, which below
            // another chapter equals top and gives a height of zero.
            if (start <= minLevel) bottom = -half.Y;
            else if (nodes.TryGetValue(start, out var node)) bottom = node.Position.Y;
            else Log.Error($"There is no LevelNodeModel for level {start}. It's impossible to sett bottom value.");
            var above = themeBackgroundModels.LastOrDefault();
            // Bounds take a centre and half sizes: top 900 and bottom 300 give a centre of 600 and
            // a half height of 300.
            var bounds = new Bounds(new(0, (top + bottom) / 2, 0), new(half.X, (top - bottom) / 2, 0));
            var model = new ThemeBackgroundModel(themes[i], bounds) { Above = above };
            if (above != null) above.Below = model;
            themeBackgroundModels.Add(model);
            top = bottom;
        }

        if (themeBackgroundModels.Count > 1)
        {
            themeBackgroundModels[0].MarginTop = mapSettings.ExpandMarginTop;
            themeBackgroundModels[^1].MarginBottom = mapSettings.ExpandMarginBottom;
        }

        // The old tracker goes first, as its indexes belong to the former list.
        tracker?.Dispose();
        tracker = new(mapSettings.MapCameraController.Camera, [.. themeBackgroundModels.Select(SphereAround)], OnVisibilityChanged);
    }

    /// <summary>The chapter at a place; beyond the map the uppermost one. Null while there is none.</summary>
    public ThemeBackgroundModel? GetThemeBackgroundAtPosition(Vector3 position)
    {
        foreach (var model in themeBackgroundModels)
        {
            var (min, max) = (model.Bounds.Min, model.Bounds.Max);
            if (position.X >= min.X && position.X <= max.X && position.Y >= min.Y && position.Y <= max.Y) return model;
        }

        return themeBackgroundModels.FirstOrDefault();
    }

    public void Clear(bool destroyExisting)
    {
        // With false everything stays, the tracker and the shown backgrounds included.
        if (!destroyExisting) return;
        foreach (var background in themeBackgrounds.Values) backgroundPoolContainer.Despawn(background);
        themeBackgrounds.Clear();
        themeBackgroundModels.Clear();
        DisposeTracker();
    }

    public void DisposeTracker() => tracker?.Dispose();

    /// <summary>
    /// Half the longer side, widened so that land is spawned before its blended edge comes into
    /// view. A size of 1200 by 3000 with a blending area of 200 gives 400 + 1500 + 100 = 2000.
    /// </summary>
    Sphere SphereAround(ThemeBackgroundModel model) =>
        new(model.Position, 2 * mapSettings.BlendingAreaSize + MathF.Max(model.SizeDelta.X, model.SizeDelta.Y) / 2 + 100);

    void OnVisibilityChanged(int index, bool isVisible)
    {
        if (!isVisible)
        {
            if (themeBackgrounds.Remove(index, out var hidden)) backgroundPoolContainer.Despawn(hidden);
            return;
        }

        // Runs for every land that appears, but only the first call completes the task; SetResult
        // would throw at the second.
        shown.TrySetResult();
        var model = themeBackgroundModels[index];
        var background = backgroundPoolContainer.Spawn(model.ThemeAsset.BackgroundPrefab ?? themeAssetsContainer.DefaultThemeBackgroundPrefab);
        background.Initialize(model, index, mapSettings.BlendingAreaSize);
        themeBackgrounds[index] = background;
    }
}
