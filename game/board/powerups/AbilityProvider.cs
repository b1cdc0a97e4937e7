using Engine;

namespace Tiles;

/// <summary>Finds what belongs to an ability by the ability's id.</summary>
public abstract class AbilityProvider<T>(T[] all, Func<T, string> getType) where T : class
{
    protected IReadOnlyList<T> All => all;

    public T? Get(string type)
    {
        var found = Array.Find(all, candidate => getType(candidate) == type);
        if (found == null) Log.Error($"There is no {typeof(T).Name} of type {type}");
        return found;
    }
}
