/*
 * Divides the map into a column of equally high segments and builds the scenery of each when the
 * tracker first reports on it. Init must run first; CreateSegments then lays out one model per
 * segment and gives the VisibilityTracker one sphere for each. The tracker calls back with a
 * position in that list, which is also the index into mapSegmentModels and the key in mapSegments.
 * Built segments are shown and hidden from then on, until Clear(true) destroys them.
 */
using Engine;

namespace Tiles;

/// <summary>Makes the scenery of a segment when it first comes into view, and keeps it.</summary>
public sealed class SegmentsContainer : Component
{
    readonly TaskCompletionSource shown = new();
    readonly List<MapSegmentModel> mapSegmentModels = [];
    readonly Dictionary<int, MapSegment> mapSegments = [];
    ProgressionMapModel mapModel = null!;
    ProgressionMapSettings mapSettings = null!;
    BackgroundsContainer backgroundsContainer = null!;
    MapSegmentElementPoolContainer elementPoolContainer = null!;
    VisibilityTracker? tracker;

    /// <summary>Completes when the first segment is in view.</summary>
    public Task ShownTask => shown.Task;

    public void Init(ProgressionMapModel mapModel, ProgressionMapSettings mapSettings, BackgroundsContainer backgroundsContainer)
    {
        (this.mapModel, this.mapSettings, this.backgroundsContainer) = (mapModel, mapSettings, backgroundsContainer);
        var pools = new SceneObject("ProgressionMapPools");
        Object.Add(pools);
        elementPoolContainer = new(pools);
    }

    public void CreateSegments(int segmentCount, int firstVisibleSegmentIndex)
    {
        var height = mapSettings.SegmentSize.Y;
        // The lowest segment has its lower edge at -Extents.Y, and y is its centre. With a height
        // of 10 and extents of 25 the centres are -20, -10, 0 and so on.
        var bottom = height / 2 - mapModel.Bounds.Extents.Y;
        for (var i = 0; i < segmentCount; i++)
        {
            var y = bottom + i * height;
            var below = BackgroundAt(y - height);
            var background = BackgroundAt(y);
            var above = BackgroundAt(y + height);

            // Half a blend below the border the upper chapter takes over.
            var blend = mapSettings.BlendingAreaSize / 2;
            // Within one background the trim is the segment's edge, cut to the background's
            // bounds. If another background starts at 100 and the blending area is 8, the trim is
            // 96.
            var topTrim = above == background ? MathF.Min(y + height / 2, background.Bounds.Max.Y) : above.Bounds.Min.Y - blend;
            var bottomTrim = below == background || i == 0 ? MathF.Max(y - height / 2, background.Bounds.Min.Y) : below.Bounds.Max.Y - blend;
            mapSegmentModels.Add(new(new(0, y, 0), firstVisibleSegmentIndex + i, topTrim, bottomTrim, background));
        }

        tracker?.Dispose();
        // The longer side as radius encloses the whole segment: 10 by 16 gives 16, while its
        // corners are about 9.4 from the centre.
        var radius = MathF.Max(mapSettings.SegmentSize.X, mapSettings.SegmentSize.Y);
        tracker = new(mapSettings.MapCameraController.Camera, [.. mapSegmentModels.Select(model => new Sphere(model.Position, radius))], OnVisibilityChanged);
    }

    public MapSegment? GetMapSegment(int index, bool shouldCreate)
    {
        if (mapSegments.TryGetValue(index, out var segment) || !shouldCreate) return segment;
        segment = CreateMapSegment(index);
        // A failed creation is not stored, so the next visibility change tries again.
        if (segment != null) mapSegments[index] = segment;
        return segment;
    }

    public void Clear(bool destroyExisting)
    {
        if (!destroyExisting) return;
        DisposeTracker();
        foreach (var segment in mapSegments.Values)
        {
            segment.HideElements();
            segment.Object.Destroy();
        }

        mapSegments.Clear();
        mapSegmentModels.Clear();
    }

    public void DisposeTracker() => tracker?.Dispose();

    ThemeBackgroundModel BackgroundAt(float y) => backgroundsContainer.GetThemeBackgroundAtPosition(new(0, y, 0))!;

    void OnVisibilityChanged(int index, bool isVisible)
    {
        if (GetMapSegment(index, shouldCreate: true) is not { } segment)
        {
            Log.Error($"There's no {nameof(MapSegment)} with index {index}. It's not possible to set proper state to it.");
            return;
        }

        if (!isVisible)
        {
            segment.HideElements();
            return;
        }

        // Runs each time a segment comes into view, so it must tolerate a task that is already
        // completed.
        shown.TrySetResult();
        segment.ShowElements();
    }

    MapSegment? CreateMapSegment(int index)
    {
        if (index >= mapSegmentModels.Count) return null;
        var model = mapSegmentModels[index];
        if (model.ThemeBackgroundModel.ThemeAsset.SegmentPrefab?.Create() is not { } segment) return null;
        segment.Object.Position = model.Position;
        Object.Add(segment.Object);
        // Neighbours are looked up without creating them, or each would create the next in turn.
        // This also lets index -1 pass, which would fail as an index into the list of models.
        List<MapSegmentElementModel> neighbours =
            [.. GetMapSegment(index - 1, shouldCreate: false)?.VisibleElements ?? [], .. GetMapSegment(index + 1, shouldCreate: false)?.VisibleElements ?? []];
        segment.Populate(model, mapSettings.MainPath, neighbours, elementPoolContainer);
        return segment;
    }
}
