/*
 * Keeps one pool for each template id, made at the first Spawn under an object of its own, and
 * marks each element with that id so that Despawn finds its pool.
 */
using Engine;

namespace Tiles;

/// <summary>The scenery that is out of sight, by its templates.</summary>
public sealed class MapSegmentElementPoolContainer(SceneObject root)
{
    readonly Dictionary<int, Pool<MapSegmentElement>> pools = [];

    public MapSegmentElement Spawn(ITemplate<MapSegmentElement> prefab)
    {
        if (!pools.TryGetValue(prefab.Id, out var pool))
        {
            var parent = new SceneObject(prefab.Name);
            root.Add(parent);
            pools[prefab.Id] = pool = new(prefab, parent);
        }

        var element = pool.Spawn();
        element.PrefabInstanceId = prefab.Id;
        return element;
    }

    /// <summary>
    /// Takes only elements that came from Spawn here; an id without a pool throws.
    /// </summary>
    public void Despawn(MapSegmentElement element) => pools[element.PrefabInstanceId].Despawn(element);
}
