/*
 * Picks the pool that matches a tile's type, both to fetch a view and to give it back.
 */
using Engine;

namespace Tiles;

public sealed class TileViewProvider(TileViewPool[] pools)
{
    /// <summary>
    /// Two pools for the same type would make ToDictionary throw.
    /// </summary>
    readonly Dictionary<char, TileViewPool> pools = pools.ToDictionary(pool => pool.TileType);

    /// <summary>Null for a type of tiles that has no views.</summary>
    public BaseTileView? Spawn(Tile tile)
    {
        if (pools.TryGetValue(tile.TileType, out var pool)) return pool.Spawn(tile);
        Log.Error($"Can't spawn tile view because there is no pool for tile type {tile.TileType}");
        return null;
    }

    /// <summary>
    /// Needs a view that still has its tile, since the tile's type leads to the pool; despawning
    /// then clears it.
    /// </summary>
    public void Despawn(BaseTileView tileView) => pools[tileView.Tile!.TileType].Despawn(tileView);
}
