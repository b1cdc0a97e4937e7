/*
 * Describes a rectangle of cells on one floor, which foreach can walk through Grid2DEnumerator.
 */
using Halvark.Corvel.Parlo.Maps.Data.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Data;

public record struct GridRect(int X, int Y, float Floor, int Width, int Depth) : IGrid2D
{
    public readonly IEnumerator<GridPosition> GetEnumerator() => new Grid2DEnumerator<GridRect>(this);
}
