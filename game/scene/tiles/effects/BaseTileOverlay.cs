using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>An effect that is laid over a tile view. Overlays are used again.</summary>
public abstract class BaseTileOverlay : Component, IDisposable
{
    IMemoryPool? pool;

    public virtual void OnSpawned(SceneObject parent, IMemoryPool pool)
    {
        this.pool = pool;
        Object.MoveUnder(parent);
    }

    public virtual void OnDespawned()
    {
        pool = null;
        Object.Position = Vector3.Zero;
        Object.Scale = Vector3.One;
    }

    /// <summary>Gives the overlay back to its pool.</summary>
    public virtual void Dispose() => pool?.Despawn(this);
}
