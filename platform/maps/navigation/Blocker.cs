using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>Keeps walkers off some cells of its map object. A ramp is blocked as a whole.</summary>
public sealed class Blocker : MapObjectBehaviour
{
    public IReadOnlyList<GridBlocker> BlockedTiles { get; init; } = [];

    public bool IsBlocked(GridPosition gridPosition)
    {
        if (MapObject.IsRamp()) return true;
        if (!MapUtilities.FloorEquals(gridPosition.Floor, MapObject.Floor)) return false;
        var local = MapObject.ToLocalPosition(gridPosition);
        return BlockedTiles.Any(blocked => (blocked.LocalGridPosition.X, blocked.LocalGridPosition.Y) == (local.X, local.Y));
    }
}
