/*
 * Holds the shape and texture offset of a path. Its limits are applied on init, so copies made by
 * "with" keep them too.
 */
using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.EditableMeshes;

public sealed record PathSettings
{
    public int Subdivisions { get; init => field = Math.Max(1, value); } = 8;

    public float Width { get; init => field = MathF.Max(1, value); } = 1;

    public int Rows { get; init => field = Math.Max(1, value); } = 4;

    public bool FlipDirection { get; init; }

    public bool Loop { get; init; }

    public Vector2 UvOffset { get; init; }
}
