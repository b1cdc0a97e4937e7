using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>Cuts corners: a path holds only the cells where its direction changes.</summary>
public sealed class ThetaStar(AStar.TryGetTileFunction tryGetTile, AStar.GetAdjacentGridPositionsFunction getAdjacentGridPositions)
    : AStar(tryGetTile, getAdjacentGridPositions)
{
    protected override Tile GetParent(Tile tile, Tile neighbour) =>
        tile.Parent is { } parent && HasLineOfSight(parent, neighbour) ? parent : tile;

    /// <summary>Whether one can walk over all cells on the straight line.</summary>
    bool HasLineOfSight(Tile a, Tile b)
    {
        var (position, end) = (a.GridPosition, b.GridPosition);
        if (!MapUtilities.FloorEquals(position.Floor, end.Floor)) return false;

        var (width, depth) = (Math.Abs(end.X - position.X), Math.Abs(end.Y - position.Y));
        var (stepX, stepY) = (end.X > position.X ? 1 : -1, end.Y > position.Y ? 1 : -1);
        for (var (x, y) = (0, 0); x < width || y < depth;)
        {
            // Which border of the cell the line crosses next; both at once in a corner.
            var side = (2 * x + 1) * depth - (2 * y + 1) * width;
            if (side <= 0)
            {
                x++;
                position.X += stepX;
            }

            if (side >= 0)
            {
                y++;
                position.Y += stepY;
            }

            if (!TryGetTile(position, out var tile) || tile.BlocksMovement) return false;
        }

        return true;
    }
}
