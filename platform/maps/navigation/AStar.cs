/*
 * Searches a grid that it knows only through two delegates, one for tiles and one for neighbours.
 * TryGetPath takes the best tile from the open set, closes it and lets Expand offer its
 * neighbours, until the destination comes up or nothing is left. Subclasses change the shape of
 * the paths through GetParent. As G, H and Parent lie on the tiles, searches over the same tiles
 * must not overlap.
 */
using System.Diagnostics.CodeAnalysis;
using Halvark.Corvel.Parlo.Maps.Data;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>Finds the cheapest way from cell to cell. The tiles carry its state, so each grid has one search.</summary>
public class AStar(AStar.TryGetTileFunction tryGetTile, AStar.GetAdjacentGridPositionsFunction getAdjacentGridPositions) : IPathfinding
{
    const int Capacity = 1024;
    const int StepCost = 10;
    /// <summary>
    /// About 10 times the square root of 2, so that costs can stay whole numbers.
    /// </summary>
    const int DiagonalCost = 14;

    readonly TileHeap openSet = new(Capacity);
    readonly List<Tile> closedSet = new(Capacity);
    readonly GridPosition[] neighbourPositions = new GridPosition[4];

    public delegate bool TryGetTileFunction(GridPosition gridPosition, [NotNullWhen(true)] out Tile? tile);

    public delegate void GetAdjacentGridPositionsFunction(GridPosition gridPosition, GridPosition[] results);

    protected TryGetTileFunction TryGetTile { get; } = tryGetTile;

    public bool TryGetPath(GridPosition startLocation, GridPosition destinationLocation, List<GridPosition> results)
    {
        // A walker may leave a blocked cell, but not enter one.
        if (!TryGetTile(destinationLocation, out var destination) || destination.BlocksMovement) return false;
        // A walker who is already there gets false and no cells, just as if there were no way.
        if (!TryGetTile(startLocation, out var start) || start == destination) return false;
        try
        {
            start.Parent = start;
            openSet.Add(start);
            while (openSet.Count > 0)
            {
                var tile = openSet.RemoveFirst();
                tile.IsClosed = true;
                closedSet.Add(tile);
                // Tested when the tile is taken out, not when it is first seen, so a cheaper way
                // can still replace its parent while it is open.
                if (tile == destination)
                {
                    RetracePath(start, destination, results);
                    return true;
                }

                Expand(tile, destination);
            }

            return false;
        }
        finally
        {
            // Runs however the search ends. The tiles outlive it, and a leftover IsClosed would
            // shut cells out of the next search.
            ClearTiles();
        }
    }

    /// <summary>The tile from which the neighbour of a tile is reached.</summary>
    protected virtual Tile GetParent(Tile tile, Tile neighbour) => tile;

    void Expand(Tile tile, Tile destination)
    {
        getAdjacentGridPositions(tile.GridPosition, neighbourPositions);

        // Equal ways then lead in turns along both axes, not along the border of the map.
        if (((tile.GridPosition.X + tile.GridPosition.Y) & 1) == 0) Array.Reverse(neighbourPositions);
        foreach (var position in neighbourPositions)
            if (TryGetTile(position, out var neighbour)) ProcessNeighbour(tile, neighbour, destination);
    }

    void ProcessNeighbour(Tile tile, Tile neighbour, Tile destination)
    {
        if (neighbour.BlocksMovement || neighbour.IsClosed) return;
        var parent = GetParent(tile, neighbour);
        // Counted from the parent, which need not be the tile itself. With a parent at (0, 0) and
        // G 0, the neighbour (1, 1) costs 14, not 10 + 10.
        var cost = parent.G + EstimateDistance(parent.GridPosition, neighbour.GridPosition);
        var isOpen = openSet.Contains(neighbour);
        // Only an open tile has a G worth comparing; on an untouched one it is 0 and would turn
        // every way down.
        if (isOpen && cost >= neighbour.G) return;

        neighbour.G = cost;
        neighbour.H = EstimateDistance(neighbour.GridPosition, destination.GridPosition);
        neighbour.Parent = parent;
        // The heap is told only after G and H have changed, since its order depends on them.
        if (isOpen) openSet.UpdateTile(neighbour);
        else openSet.Add(neighbour);
    }

    /// <summary>Going up costs less than going down.</summary>
    static int EstimateDistance(GridPosition a, GridPosition b)
    {
        var (x, y) = (Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));
        // Three cells across and one along make one diagonal and two straight steps: 14 + 20 = 34.
        // One floor up makes it 24, one floor down 44.
        return DiagonalCost * Math.Min(x, y) + StepCost * Math.Abs(x - y) + (int)((a.Floor - b.Floor) * StepCost);
    }

    static void RetracePath(Tile start, Tile destination, List<GridPosition> results)
    {
        var first = results.Count;
        for (var tile = destination; tile != start; tile = tile.Parent!) results.Add(tile.GridPosition);
        // Only the cells added here are turned round; what the list held before stays in place.
        // The start is left out.
        results.Reverse(first, results.Count - first);
    }

    void ClearTiles()
    {
        openSet.Reset();
        foreach (var tile in closedSet) tile.Reset();
        closedSet.Clear();
    }
}
