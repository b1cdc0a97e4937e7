/*
 * Describes a rectangle of cells with a height at each corner; unlike GridObject, it takes sizes
 * and heights unchecked.
 */
using Halvark.Corvel.Parlo.Maps.Data.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Data;

public record struct GridVolume(
    int X, int Y, float Floor, int Width, int Depth,
    float LeftBack, float LeftFront, float RightFront, float RightBack) : IGrid3D
{
    public readonly IEnumerator<GridPosition> GetEnumerator() => new Grid2DEnumerator<GridVolume>(this);
}
