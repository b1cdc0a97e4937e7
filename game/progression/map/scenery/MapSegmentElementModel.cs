using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A thing at its place on the map.</summary>
/// <param name="Prefab">Null for landmarks, which are always there.</param>
public sealed record MapSegmentElementModel(ITemplate<MapSegmentElement>? Prefab, Vector3 Position, float Radius)
{
    public Vector3 LocalPosition { get; init; }

    public float LocalScale { get; init; } = 1;

    public Vector3 LocalEulerAngles { get; init; }

    public bool Overlaps(Vector3 position, float radius) => Vector3.DistanceSquared(Position, position) < (Radius + radius) * (Radius + radius);
}
