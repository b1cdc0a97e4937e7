using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.EditableMeshes;

/// <summary>A point of a curve between its two handles.</summary>
public sealed record Point(Vector3 ControlA, Vector3 Position, Vector3 ControlB)
{
    public enum TangentMode
    {
        Free = 0,
        Aligned = 1,
        Mirrored = 2,
    }

    public TangentMode Mode { get; init; } = TangentMode.Mirrored;
}
