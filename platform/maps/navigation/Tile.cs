/*
 * Joins a cell's fixed position and blocking to the changing search state of Node.
 */
using Halvark.Corvel.Parlo.Maps.Data;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

public sealed class Tile(GridPosition gridPosition, bool blocksMovement) : Node
{
    public GridPosition GridPosition { get; } = gridPosition;

    public bool BlocksMovement { get; } = blocksMovement;
}
