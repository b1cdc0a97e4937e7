namespace Engine;

/// <summary>Keeps the order of adding, and may change while it is walked through by index. What was removed leaves a null.</summary>
sealed class LiveList<T> where T : class
{
    readonly List<T?> items = [];
    readonly Dictionary<T, int> places = new(ReferenceEqualityComparer.Instance);

    public int Count => items.Count;

    public T? this[int index] => items[index];

    public void Add(T item)
    {
        places[item] = items.Count;
        items.Add(item);
    }

    public void Remove(T item)
    {
        if (places.Remove(item, out var place)) items[place] = null;
    }

    /// <summary>Closes the gaps once they are many. Not to be called while walking.</summary>
    public void Tidy()
    {
        if (items.Count < 32 || places.Count > items.Count / 2) return;
        items.RemoveAll(static item => item == null);
        for (var i = 0; i < items.Count; i++) places[items[i]!] = i;
    }
}
