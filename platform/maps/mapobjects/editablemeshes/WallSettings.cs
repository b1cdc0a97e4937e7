/*
 * Holds the shape of a wall; Height can't go below 0, nor Subdivisions below 1.
 */
namespace Halvark.Corvel.Parlo.Maps.MapObjects.EditableMeshes;

public sealed record WallSettings
{
    public int Subdivisions { get; init => field = Math.Max(1, value); } = 8;

    public float Height { get; init => field = MathF.Max(0, value); } = 4;

    public bool FlipDirection { get; init; }
}
