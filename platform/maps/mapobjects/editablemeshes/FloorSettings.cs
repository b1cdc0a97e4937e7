/*
 * Holds the subdivision and texture placement of a floor; fewer than 1 subdivision becomes 1.
 */
using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.EditableMeshes;

public sealed record FloorSettings
{
    public int Subdivisions { get; init => field = Math.Max(1, value); } = 8;

    public Vector2 UvOffset { get; init; }

    public Vector2 UvScale { get; init; } = Vector2.One;
}
