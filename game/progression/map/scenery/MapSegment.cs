using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>The scenery of one segment: up to three landmarks of its chapter, and layers of smaller things.</summary>
public sealed class MapSegment : Component
{
    const int LandmarksCount = 3;

    readonly List<MapSegmentElementModel> visibleElements = [];
    bool isShown;

    /// <summary>All landmarks of the place. Consecutive segments show different ones.</summary>
    public IReadOnlyList<MapSegmentElement> MapSegmentElements { get; set; } = [];

    /// <summary>How far the landmarks stand from the middle, and from each other in height.</summary>
    public Vector2 ElementOffset { get; set; }

    public IReadOnlyList<MapLayer> Layers { get; set; } = [];

    public IReadOnlyList<MapSegmentElementModel> VisibleElements => visibleElements;

    /// <param name="path">The way of the levels, to be kept clear.</param>
    /// <param name="previousElements">What stands in the segments beside this one.</param>
    public void Populate(
        MapSegmentModel model, BezierPath path, IReadOnlyList<MapSegmentElementModel> previousElements, MapSegmentElementPoolContainer elementPoolContainer)
    {
        visibleElements.Clear();
        PlaceLandmarks(model, previousElements);
        var reserved = new List<MapSegmentElementModel>(previousElements);
        reserved.AddRange(visibleElements);
        foreach (var layer in Layers)
        {
            layer.Populate(model, path, reserved, elementPoolContainer);
            reserved.AddRange(layer.VisibleElements);
            visibleElements.AddRange(layer.VisibleElements);
        }
    }

    public void ShowElements()
    {
        if (isShown) return;
        isShown = Object.Active = true;
        foreach (var layer in Layers) layer.ShowMapElements();
    }

    public void HideElements()
    {
        if (!isShown) return;
        isShown = Object.Active = false;
        foreach (var layer in Layers) layer.HideMapElements();
    }

    void PlaceLandmarks(MapSegmentModel model, IReadOnlyList<MapSegmentElementModel> previousElements)
    {
        var availableIndexes = model.ThemeBackgroundModel.AvailableIndexes;
        foreach (var element in MapSegmentElements) element.Object.Active = false;
        for (var slot = 0; slot < LandmarksCount && MapSegmentElements.Count > 0; slot++)
        {
            if (availableIndexes.Count == 0) availableIndexes.AddRange(Enumerable.Range(0, MapSegmentElements.Count));
            var index = availableIndexes[0];
            var element = MapSegmentElements[index];

            // With few landmarks the list may begin anew within one segment.
            if (element.Object.Active) continue;
            var side = slot % 2 == 0 ? 1 : -1;
            element.SetPosition(new(side * (ElementOffset.X + MathF.Abs(element.Offset.X)), (slot - 1) * ElementOffset.Y + element.Offset.Y, 0));
            var place = element.Object.WorldPosition;
            var height = place.Y - element.Offset.Y;
            if (height > model.TopTrimAmount || height < model.BottomTrimAmount || previousElements.Any(other => other.Overlaps(place, element.Radius))) continue;
            element.Object.Active = true;
            availableIndexes.RemoveAt(0);
            visibleElements.Add(new(null, place, element.Radius));
        }
    }
}
