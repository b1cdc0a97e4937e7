/*
 * Lends objects out and takes them back, with one list for each exact type asked for. A lent
 * object stays in its list and is only flagged, so checking in is just clearing the flag, and the
 * size counts lent and free objects alike.
 */
namespace Halvark.Corvel.Parlo.Core.Pooling;

/// <summary>Keeps objects for reuse, each concrete type apart.</summary>
public abstract class Pool<T> where T : class, IPoolable, new()
{
    readonly Dictionary<Type, List<T>> pool = [];

    protected Pool() { }

    public T CheckOut() => CheckOut<T>();

    public TInstance CheckOut<TInstance>() where TInstance : T, new()
    {
        var list = ListOf<TInstance>();
        var element = list.Find(static element => !element.IsRemovedFromPool);
        // Only when all objects of this type are lent does the list grow.
        if (element == null) list.Add(element = new TInstance());
        element.IsRemovedFromPool = true;
        return (TInstance)element;
    }

    public void CheckIn(T element) => element.IsRemovedFromPool = false;

    public int GetSize<TInstance>() where TInstance : T => pool.TryGetValue(typeof(TInstance), out var list) ? list.Count : 0;

    public void SetCapacity<TInstance>(int value) where TInstance : T
    {
        var list = ListOf<TInstance>();
        // A list throws when its capacity is set below its count, so this only ever raises it.
        list.Capacity = Math.Max(value, list.Capacity);
    }

    List<T> ListOf<TInstance>()
    {
        if (!pool.TryGetValue(typeof(TInstance), out var list)) pool.Add(typeof(TInstance), list = []);
        return list;
    }
}
