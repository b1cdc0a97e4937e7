using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Makes the scenery of a place out of its landmarks and some smaller things.</summary>
static class MapScenery
{
    /// <summary>Landmarks stand in the bends of the way.</summary>
    static readonly Vector2 LandmarkPlaces = new(330, 480);

    /// <param name="things">Scattered over the land.</param>
    /// <param name="landmarks">Pictures of 500 x 340.</param>
    public static Template<MapSegment> Create(Land land, IReadOnlyList<ITemplate<MapSegmentElement>> things, IReadOnlyList<Sprite> landmarks) => new(segment =>
    {
        segment.ElementOffset = LandmarkPlaces;

        // Each twice: at the border of a chapter a segment has more bends than others.
        segment.MapSegmentElements = [.. landmarks.Concat(landmarks).Select(MapThings.Landmark)];
        segment.Layers =
        [
            new()
            {
                Density = land.Sheet == Land.Wave ? 8 : 34,
                AreaSize = new(1040, 1920),
                Elements = things,
                SortingLayer = MapLayers.Scenery,
                MinDistanceFromPath = 84,
                MinRandomScale = 0.85f,
                MaxRandomScale = 1.15f,
            },
            new()
            {
                Density = 26,
                AreaSize = new(1060, 1920),
                Elements = [land.Sheet == Land.Wave ? MapThings.Ripple : MapThings.Tuft],
                SortingLayer = MapLayers.Tufts,
                MinDistanceFromPath = 40,
            },
        ];
        return new("Segment")
        {
            Components = [segment],
            Children = [.. segment.MapSegmentElements.Select(element => element.Object), .. segment.Layers.Select(layer => new SceneObject("Layer") { Components = [layer] })],
        };
    });
}
