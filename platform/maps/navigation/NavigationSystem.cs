/*
 * Builds a walkable grid from the map layers and answers path queries on it. Populate makes one
 * tile layer for each floor and collects the ramps that join floors. The chosen search then reads
 * both through TryGetTile and GetAdjacentPositions, so it sees the new grid without being created
 * again. Until Populate has run there are no tiles, and each cell counts as blocked.
 */
using System.Diagnostics.CodeAnalysis;
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>Knows where one can walk on a map. What changes on the map after <see cref="Populate"/> doesn't count until the next one.</summary>
public sealed class NavigationSystem
{
    readonly GridLookup gridLookup;
    readonly IPathfinding pathfinding;
    readonly List<TileLayer> tileLayers = [];
    readonly List<Ramp> ramps = [];

    public NavigationSystem(GridLookup gridLookup, GridSettings.PathfindingAlgorithms pathfindingAlgorithm)
    {
        this.gridLookup = gridLookup;
        pathfinding = pathfindingAlgorithm == GridSettings.PathfindingAlgorithms.AStar
            ? new AStar(TryGetTile, GetAdjacentPositions)
            : new ThetaStar(TryGetTile, GetAdjacentPositions);
    }

    public void Populate()
    {
        CreateTileLayers();
        GetRamps();
    }

    public bool TryGetPath(GridPosition start, GridPosition destination, List<GridPosition> results) =>
        pathfinding.TryGetPath(start, destination, results);

    /// <summary>
    /// A cell without a tile is blocked as well, so callers needn't check the borders of the map
    /// first.
    /// </summary>
    public bool IsBlocked(GridPosition gridPosition) => !TryGetTile(gridPosition, out var tile) || tile.BlocksMovement;

    void CreateTileLayers()
    {
        tileLayers.Clear();
        foreach (var (floor, mapLayers) in gridLookup.MapLayersOnFloor)
        {
            var ground = mapLayers.ConvertAll(static layer => layer.GetGridRect());
            var blocked = FindBlockedCells(floor);
            // One rectangle spans all layers of the floor. Cells in the gaps between them get
            // tiles too, but blocked ones.
            var tileLayer = new TileLayer(Around(ground) with { Floor = floor });
            foreach (var position in tileLayer.Area)
                tileLayer.AddTile(new Tile(position, blocksMovement: blocked.Contains(position) || !IsWithin(ground, position)));
            tileLayers.Add(tileLayer);
        }
    }

    HashSet<GridPosition> FindBlockedCells(float floor)
    {
        var cells = new HashSet<GridPosition>();
        foreach (var mapObject in gridLookup.MapLayers.Where(layer => MapUtilities.FloorEquals(layer.Floor, floor)).SelectMany(layer => layer.MapObjects))
        {
            if (!mapObject.Is<Blocker>(out var blocker)) continue;
            // Cells take the floor of the tile layer, so that its positions can be found in the
            // set.
            foreach (var cell in mapObject)
                if (cell with { Floor = floor } is var position && blocker.IsBlocked(position)) cells.Add(position);
        }

        return cells;
    }

    void GetRamps()
    {
        ramps.Clear();
        foreach (var mapObject in gridLookup.MapLayers.SelectMany(static layer => layer.MapObjects))
        {
            if (!mapObject.IsRamp() || !mapObject.IsRamp(out var raisedEdge) || !mapObject.TryGetConnection(out var connection)) continue;
            // GetEdge must number the edges in the order of GetAdjacentPositions, or ramps would
            // lead off to the wrong side. First throws if no edge matches.
            ramps.Add(new Ramp(connection, Direction: Enumerable.Range(0, 4).First(i => Grid3DUtilities.GetEdge(i) == raisedEdge)));
        }
    }

    bool TryGetTile(GridPosition gridPosition, [NotNullWhen(true)] out Tile? tile)
    {
        // Floors are compared by FloorEquals, as they are fractional numbers.
        foreach (var tileLayer in tileLayers)
            if (MapUtilities.FloorEquals(tileLayer.Area.Floor, gridPosition.Floor) && tileLayer.TryGetTile(gridPosition, out tile)) return true;
        tile = null;
        return false;
    }

    /// <summary>Left, front, right and back. Before and behind a ramp, the one across it takes the place of the cell on it.</summary>
    void GetAdjacentPositions(GridPosition gridPosition, GridPosition[] results)
    {
        results[0] = gridPosition + GridPosition.Left;
        results[1] = gridPosition + GridPosition.Front;
        results[2] = gridPosition + GridPosition.Right;
        results[3] = gridPosition + GridPosition.Back;
        foreach (var ((bottom, top), up) in ramps)
        {
            // With up = 1, the front neighbour of a bottom cell becomes the cell at the top. From
            // the top, (1 + 2) % 4 = 3, so the back neighbour leads down again.
            if (bottom.IsWithinBounds(gridPosition)) results[up] = Across(gridPosition, bottom, top);
            else if (top.IsWithinBounds(gridPosition)) results[(up + 2) % 4] = Across(gridPosition, top, bottom);
            else continue;
            // The first ramp that holds the cell decides; later ones are not looked at.
            return;
        }
    }

    /// <summary>
    /// Keeps the place within the rectangle: one cell right of the corner of one end arrives one
    /// cell right of the corner of the other.
    /// </summary>
    static GridPosition Across(GridPosition position, GridRect from, GridRect to) =>
        to.GetGridPosition() + from.ToLocalPosition(position);

    static GridRect Around(List<GridRect> rects)
    {
        var (x, y) = (rects.Min(rect => rect.X), rects.Min(rect => rect.Y));
        // Max is the last cell inside, hence the + 1: layers over X 0 to 3 and 5 to 9 give a width
        // of 10. The floor of 0 is replaced by the caller. An empty list makes Min throw.
        return new(x, y, 0, rects.Max(rect => rect.Max().X) - x + 1, rects.Max(rect => rect.Max().Y) - y + 1);
    }

    static bool IsWithin(List<GridRect> rects, GridPosition position)
    {
        foreach (var rect in rects)
            if (rect.IsWithinBounds(position)) return true;
        return false;
    }

    /// <summary>The direction is the place of the climb among the adjacent positions.</summary>
    readonly record struct Ramp(GridConnection Connection, int Direction);
}
