/*
 * Keeps the tiles of a rectangle in one flat array, where a cell's slot comes from its offset to
 * the rectangle's corner.
 */
using System.Diagnostics.CodeAnalysis;
using Halvark.Corvel.Parlo.Maps.Data;

namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>The tiles of one floor, row by row.</summary>
public sealed class TileLayer(GridRect area)
{
    readonly Tile[] tiles = new Tile[area.Width * area.Depth];

    public GridRect Area => area;

    public void AddTile(Tile tile) => tiles[IndexOf(tile.GridPosition)] = tile;

    /// <summary>The floor of the position is not compared.</summary>
    public bool TryGetTile(GridPosition gridPosition, [NotNullWhen(true)] out Tile? tile)
    {
        // As uint, a negative offset becomes huge, so one comparison covers both ends: X one short
        // of area.X gives 4294967295.
        var isInside = (uint)(gridPosition.X - area.X) < area.Width && (uint)(gridPosition.Y - area.Y) < area.Depth;
        tile = isInside ? tiles[IndexOf(gridPosition)] : null;
        return isInside;
    }

    int IndexOf(GridPosition position) => position.X - area.X + (position.Y - area.Y) * area.Width;
}
