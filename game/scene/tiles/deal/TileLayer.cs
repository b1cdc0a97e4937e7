using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The views of one layer of the board on their way to their cells.</summary>
public sealed class TileLayer
{
    /// <summary>By the place where each view comes to lie, in the order of dealing.</summary>
    public required IReadOnlyDictionary<Vector3, BaseTileView> TileViews { get; init; }

    public required float Falloff { get; init; }
    public required Vector3 StartPosition { get; init; }
    public required Vector3 StartRotation { get; init; }
    public required float Spread { get; init; }
    public required Curve InterpolationCurve { get; init; }
    public required Curve ZOffsetCurve { get; init; }

    /// <summary>How far the layer has been dealt, 0 to 1.</summary>
    public float Factor { get; set; }

    public void UpdateTileViews()
    {
        var count = (float)TileViews.Count;
        var place = 0;
        foreach (var (target, view) in TileViews)
        {
            var part = PartOf(Factor, place / count * (1 - Math.Clamp(Falloff, 0, 1)), (place + 1) / count);
            var way = Math.Clamp(InterpolationCurve.At(part), 0, 1);
            var start = StartPosition + new Vector3(Spread * (place - count / 2), 0, 0);
            var lift = Vector3.Transform(new(0, 0, ZOffsetCurve.At(part)), view.BoardRotation);
            view.Object.WorldPosition = Vector3.Lerp(start, target, way) + lift;
            view.Object.WorldRotation = Numbers.Turn(Vector3.Lerp(StartRotation, Numbers.Degrees(view.BoardRotation), way));
            place++;
        }
    }

    /// <summary>How much of the span from start to end has passed, 0 to 1.</summary>
    internal static float PartOf(float time, float start, float end) =>
        start == end ? 0 : Math.Clamp((time - start) / (end - start), 0, 1);
}
