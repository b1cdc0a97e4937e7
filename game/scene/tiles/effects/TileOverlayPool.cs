/*
 * Reuses overlays, pairing each one's own spawn and despawn steps with switching its scene object
 * on and off.
 */
using Engine;

namespace Tiles;

/// <summary>Lays an overlay under a given parent.</summary>
public class TileOverlayPool<T>(Func<T> create) : MemoryPool<SceneObject, T>(create), IFactory<SceneObject, T> where T : BaseTileOverlay
{
    public T Create(SceneObject parent) => Spawn(parent);

    protected override void OnSpawned(SceneObject parent, T overlay)
    {
        overlay.OnSpawned(parent, this);
        overlay.Object.Active = true;
    }

    protected override void OnDespawned(T overlay)
    {
        // Hidden first, so that the overlay's clean-up is not seen.
        overlay.Object.Active = false;
        overlay.OnDespawned();
    }
}
