/*
 * Plans and shows one layer of scattered scenery in two stages. Populate picks places by seeded
 * chance and keeps them as models, without spawning anything. ShowMapElements then takes an
 * element from the pool for each model, and HideMapElements gives them back while the models stay,
 * so a layer can be shown again in the same places. Populate has to come first, as it also
 * supplies the pool.
 */
using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>Scatters copies of a few things over a segment: by chance, but the same each time.</summary>
public sealed class MapLayer : Component
{
    /// <summary>
    /// The plan, which outlives hiding; other layers test against it too.
    /// </summary>
    readonly List<MapSegmentElementModel> visibleElementModels = [];
    /// <summary>
    /// What is out of the pool at present; empty while the layer is hidden.
    /// </summary>
    readonly List<MapSegmentElement> visibleElements = [];
    MapSegmentElementPoolContainer elementPoolContainer = null!;

    /// <summary>How many things it tries to place on its area.</summary>
    public int Density { get; init; }

    /// <summary>Tries for each of them.</summary>
    public int MaxAttempts { get; init; } = 16;

    /// <summary>
    /// Centred on the layer. Its height also scales the number of things and is the step by which
    /// the path repeats.
    /// </summary>
    public Vector2 AreaSize { get; init; }

    /// <summary>Its own things may overlap each other.</summary>
    public bool CanOverlap { get; init; }

    /// <summary>Its things may overlap landmarks, other segments and earlier layers.</summary>
    public bool IgnoreReservedBounds { get; init; }

    /// <summary>Layers that it never overlaps.</summary>
    public IReadOnlyList<MapLayer> MaskLayers { get; init; } = [];

    public Vector3 MinRandomRotation { get; init; }

    public Vector3 MaxRandomRotation { get; init; }

    /// <summary>
    /// The scale also multiplies the radius and the middle height, so larger copies keep more room
    /// around them.
    /// </summary>
    public float MinRandomScale { get; init; } = 1;

    public float MaxRandomScale { get; init; } = 1;

    /// <summary>Used in turn.</summary>
    public IReadOnlyList<ITemplate<MapSegmentElement>> Elements { get; init; } = [];

    public Engine.Layer SortingLayer { get; init; }

    /// <summary>Between its things and the way of the levels.</summary>
    public float MinDistanceFromPath { get; init; }

    /// <summary>
    /// Filled by Populate even while nothing is shown, so that MapSegment can reserve these places
    /// for the layers that follow.
    /// </summary>
    public IReadOnlyList<MapSegmentElementModel> VisibleElements => visibleElementModels;

    public void Populate(
        MapSegmentModel segment, BezierPath path, IReadOnlyList<MapSegmentElementModel> reserved, MapSegmentElementPoolContainer elementPoolContainer)
    {
        // Comes before the new pool is stored, so that shown elements return to the pool they were
        // taken from.
        HideMapElements();
        this.elementPoolContainer = elementPoolContainer;
        visibleElementModels.Clear();
        var place = Object.WorldPosition;
        // The same seed gives the same layout only while the draws keep their number and order;
        // one more draw in the loop moves all that follows.
        var random = new Random(segment.RandomSeed);
        // A trimmed segment gets its share: with a density of 34 and 960 of 1920 units left, it
        // tries 17 things. Without elements the count is 0, which also keeps the remainder below
        // from dividing by zero.
        var count = Elements.Count == 0 ? 0 : (int)(Density * (segment.TopTrimAmount - segment.BottomTrimAmount) / AreaSize.Y);
        for (var i = 0; i < count; i++)
        {
            var prefab = Elements[i % Elements.Count];
            for (var attempt = 0; attempt < MaxAttempts; attempt++)
            {
                // The trims are heights on the map, so the layer's own height is taken off to make
                // them local.
                var local = new Vector3(
                    random.Range(-AreaSize.X / 2, AreaSize.X / 2), random.Range(segment.BottomTrimAmount - place.Y, segment.TopTrimAmount - place.Y), 0);
                var scale = random.Range(MinRandomScale, MaxRandomScale);
                var radius = scale * prefab.Sample.Radius;
                var middle = local + new Vector3(0, scale * prefab.Sample.MiddleHeight, 0);
                // Both the foot and the middle of the picture must be clear of the path, or a tall
                // thing below it would reach over it. The path is tested in local places, the
                // other things in world places.
                if (IsOnPath(path, local, radius) || IsOnPath(path, middle, radius) || !IsFree(local + place, radius, reserved)) continue;
                visibleElementModels.Add(new(prefab, local + place, radius)
                {
                    LocalPosition = local,
                    LocalScale = scale,
                    LocalEulerAngles = new(
                        random.Range(MinRandomRotation.X, MaxRandomRotation.X),
                        random.Range(MinRandomRotation.Y, MaxRandomRotation.Y),
                        random.Range(MinRandomRotation.Z, MaxRandomRotation.Z)),
                });
                // The first place that fits ends the search; if all attempts fail the thing is
                // left out, so Density is an upper limit.
                break;
            }
        }
    }

    /// <summary>
    /// Adds to what is already out, so a layer must be hidden before it is shown again; MapSegment
    /// sees to that with its isShown flag.
    /// </summary>
    public void ShowMapElements()
    {
        foreach (var model in visibleElementModels)
        {
            var element = elementPoolContainer.Spawn(model.Prefab!);
            element.Object.MoveUnder(Object);
            element.Object.Scale = new(model.LocalScale);
            element.Object.Degrees = model.LocalEulerAngles;
            element.SetSpriteLayer(SortingLayer);
            // Follows MoveUnder, because the drawing order is worked out from the world height,
            // which depends on the parent.
            element.SetPosition(model.LocalPosition);
            visibleElements.Add(element);
        }
    }

    public void HideMapElements()
    {
        foreach (var element in visibleElements) elementPoolContainer.Despawn(element);
        visibleElements.Clear();
    }

    bool IsFree(Vector3 position, float radius, IReadOnlyList<MapSegmentElementModel> reserved)
    {
        if (!IgnoreReservedBounds && Overlaps(reserved, position, radius)) return false;
        if (!CanOverlap && Overlaps(visibleElementModels, position, radius)) return false;
        // Masks hold even when both overlap options are on. They are read from the other layer's
        // plan, so that layer has to be populated earlier.
        foreach (var mask in MaskLayers)
        {
            if (Overlaps(mask.visibleElementModels, position, radius)) return false;
        }

        return true;
    }

    /// <summary>
    /// Circles that just touch do not overlap: two things of radius 34 may stand exactly 68 apart.
    /// </summary>
    static bool Overlaps(IReadOnlyList<MapSegmentElementModel> placed, Vector3 position, float radius)
    {
        for (var i = 0; i < placed.Count; i++)
        {
            if (placed[i].Overlaps(position, radius)) return true;
        }

        return false;
    }

    /// <summary>The path goes on in the segments above and below.</summary>
    bool IsOnPath(BezierPath path, Vector3 local, float radius)
    {
        var half = AreaSize.Y / 2;
        // With a height of 1920, a point at 1000 lies above the upper edge at 960, so it is
        // measured against the path moved up by 1920.
        var shift = new Vector3(0, local.Y < -half ? -AreaSize.Y : local.Y > half ? AreaSize.Y : 0, 0);
        var distance = MinDistanceFromPath + radius;
        for (var i = 0; i < path.BakedPoints.Count; i++)
        {
            if (Vector3.DistanceSquared(path.BakedPoints[i] + shift, local) < distance * distance) return true;
        }

        return false;
    }
}
