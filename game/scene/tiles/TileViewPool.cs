/*
 * Lends out tile views of one type, binding a view to its tile on spawning and clearing it for
 * reuse on despawning.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The views for one type of tiles.</summary>
public sealed class TileViewPool(char tileType, Func<BaseTileView> create) : MemoryPool<Tile, BaseTileView>(create)
{
    public char TileType { get; } = tileType;

    protected override void OnSpawned(Tile tile, BaseTileView view)
    {
        // Set up while still hidden, so that the view appears with its own icon and colour.
        view.SetTile(tile);
        view.Object.Active = true;
    }

    protected override void OnDespawned(BaseTileView view)
    {
        view.Object.Active = false;
        // Has to come before Reset, which drops the listeners and the tile that this call still
        // needs.
        view.OnDespawned();
        view.Reset();
        view.Object.WorldRotation = Quaternion.Identity;
        view.Object.Scale = Vector3.One;
    }
}
