namespace Halvark;

/// <summary>Handlers by category. A category has one of each class at most: the first stays.</summary>
sealed class HandlerTable<T> where T : class
{
    readonly Dictionary<string, List<T>> lists = [];

    /// <summary>Each once, though it serves many categories.</summary>
    public IEnumerable<T> All => lists.Values.SelectMany(list => list).Distinct();

    public void Add(IReadOnlyList<T> handlers, IReadOnlyList<string> categories)
    {
        foreach (var category in categories)
        {
            if (!lists.TryGetValue(category, out var list)) lists[category] = list = [];
            foreach (var handler in handlers)
            {
                if (!list.Exists(known => known.GetType() == handler.GetType())) list.Add(handler);
            }
        }
    }

    /// <summary>In the order of the categories; a handler of two of them comes twice.</summary>
    public IEnumerable<T> For(IReadOnlyList<string> categories) =>
        categories.SelectMany(category => lists.GetValueOrDefault(category) ?? Enumerable.Empty<T>());
}
