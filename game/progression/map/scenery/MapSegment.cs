using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>The scenery of one segment: landmarks of its chapter, and layers of smaller things.</summary>
public sealed class MapSegment : Component
{
    readonly List<MapSegmentElementModel> visibleElements = [];
    bool isShown;

    /// <summary>All landmarks of the place.</summary>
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
        var reserved = new List<MapSegmentElementModel>(previousElements);
        PlaceLandmarks(model, reserved);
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

    /// <summary>One in each bend of the way, on alternate sides.</summary>
    void PlaceLandmarks(MapSegmentModel model, List<MapSegmentElementModel> reserved)
    {
        foreach (var element in MapSegmentElements) element.Object.Active = false;
        if (MapSegmentElements.Count == 0) return;
        var (first, last) = (SlotBelow(model.BottomTrimAmount) + 1, SlotBelow(model.TopTrimAmount));
        for (var slot = first; slot <= last; slot++) PlaceLandmark(slot, model.ThemeBackgroundModel.AvailableIndexes, reserved);

        // Those of the segments beside this one may still be to come.
        foreach (var slot in (int[])[first - 1, last + 1]) reserved.Add(new(null, model.Position + PlaceOf(slot, default), MapSegmentElements[0].Radius));

        // A slot on the edge belongs to the lower segment, whatever the heights were rounded to.
        int SlotBelow(float height) => (int)MathF.Floor((height - model.Position.Y) / ElementOffset.Y + 0.01f);
    }

    /// <summary>The chapter deals them out, so that consecutive segments show different ones.</summary>
    void PlaceLandmark(int slot, List<int> availableIndexes, List<MapSegmentElementModel> reserved)
    {
        if (availableIndexes.Count == 0) availableIndexes.AddRange(Enumerable.Range(0, MapSegmentElements.Count));
        var element = MapSegmentElements[availableIndexes[0]];

        // With few landmarks the list may begin anew within one segment.
        if (element.Object.Active) return;
        element.SetPosition(PlaceOf(slot, element.Offset));
        var place = element.Object.WorldPosition;
        if (reserved.Exists(other => other.Overlaps(place, element.Radius))) return;
        element.Object.Active = true;
        availableIndexes.RemoveAt(0);
        visibleElements.Add(new(null, place, element.Radius));
    }

    Vector3 PlaceOf(int slot, Vector3 offset) =>
        new((slot % 2 == 0 ? -1 : 1) * (ElementOffset.X + MathF.Abs(offset.X)), slot * ElementOffset.Y + offset.Y, 0);
}
