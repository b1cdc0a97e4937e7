/*
 * Hands out components and takes them back, switching their objects off instead of destroying
 * them. Subclasses prepare an item in Reinitialize and tidy it in Reset.
 */
using Engine;

namespace Tiles;

/// <summary>Keeps what is out of sight for its next use.</summary>
public class Pool<T>(ITemplate<T> prefab, SceneObject parent) where T : Component
{
    readonly Stack<T> inactiveItems = [];

    public T Spawn()
    {
        if (inactiveItems.TryPop(out var item))
        {
            item.Object.Active = true;
        }
        else
        {
            item = prefab.Create();
            parent.Add(item.Object);
        }

        // Runs for new and reused items alike, when the object is already active.
        Reinitialize(item);
        return item;
    }

    public void Despawn(T item)
    {
        // Checked before anything changes, since an item stored twice would be handed to two
        // owners.
        if (inactiveItems.Contains(item)) throw new InvalidOperationException($"Tried to return an item to pool {GetType().Name} twice");
        Reset(item);
        item.Object.Active = false;
        // The user may have moved it elsewhere in the meantime.
        if (item.Object.Parent != parent) item.Object.MoveUnder(parent);
        inactiveItems.Push(item);
    }

    /// <summary>After each spawn.</summary>
    protected virtual void Reinitialize(T item) { }

    /// <summary>Before an item is put away.</summary>
    protected virtual void Reset(T item) { }
}
