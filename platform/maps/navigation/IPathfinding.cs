using Halvark.Corvel.Parlo.Maps.Data;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

public interface IPathfinding
{
    /// <summary>Adds the cells to visit, from the first after the start to the destination; none when there is no way.</summary>
    bool TryGetPath(GridPosition startLocation, GridPosition destinationLocation, List<GridPosition> results);
}
