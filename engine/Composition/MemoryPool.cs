namespace Engine;

/// <summary>Keeps objects that are not in use and makes a new one only when none is free.</summary>
public abstract class MemoryPoolBase<T>(Func<T> create) : IMemoryPool where T : class
{
    readonly Stack<T> free = [];

    /// <summary>Takes back what was spawned here.</summary>
    public void Despawn(T item)
    {
        if (free.Contains(item)) throw new InvalidOperationException($"{item} is in its pool already");
        OnDespawned(item);
        free.Push(item);
    }

    /// <summary>Lets go of all free objects.</summary>
    public void Clear()
    {
        while (free.TryPop(out var item))
            OnDropped(item);
    }

    void IMemoryPool.Despawn(object item) => Despawn((T)item);

    protected virtual void OnDespawned(T item) { }
    protected virtual void OnDropped(T item) { }

    private protected T Take() => free.TryPop(out var item) ? item : create();
}

public class MemoryPool<T>(Func<T> create) : MemoryPoolBase<T>(create) where T : class
{
    public T Spawn()
    {
        var item = Take();
        OnSpawned(item);
        return item;
    }

    protected virtual void OnSpawned(T item) { }
}

public class MemoryPool<TArgument, T>(Func<T> create) : MemoryPoolBase<T>(create) where T : class
{
    public T Spawn(TArgument argument)
    {
        var item = Take();
        OnSpawned(argument, item);
        return item;
    }

    protected virtual void OnSpawned(TArgument argument, T item) { }
}
