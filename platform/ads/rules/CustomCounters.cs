/*
 * Keeps counters by name, of two kinds: some read the game through a function, others hold a value
 * set from outside. Each has a current value and a snapshot, and the frequency rules compare the
 * two, so a new snapshot starts the count again.
 */
using System.Diagnostics.CodeAnalysis;

namespace Halvark.Ads;

/// <summary>Numbers of the game by name, such as won levels, that rules for interstitials may count by.</summary>
sealed class CustomCounters
{
    readonly Dictionary<string, CustomCounter> counters = [];

    public IEnumerable<KeyValuePair<string, object?>> CurrentValues => counters.Select(pair => KeyValuePair.Create(pair.Key, pair.Value.CurrentValue));

    /// <summary>The first one of a name stays.</summary>
    public void RegisterCustomCounter(string key, Func<int> access)
    {
        var counter = new CustomCounter(access);
        // The snapshot is taken at once, so a player who has already won 40 levels starts with a
        // difference of 0, not 40.
        if (counters.TryAdd(key, counter)) counter.Reset();
    }

    public void UnregisterCustomCounter(string key) => counters.Remove(key);

    public void SetUserAttribute(string key, object value)
    {
        if (TryGetCustomCounter(key, out var counter))
        {
            counter.CurrentValue = value;
            return;
        }

        // Only the first value becomes the snapshot; later calls change the current value alone,
        // and the difference shows.
        counters[key] = counter = new(null) { CurrentValue = value };
        counter.Reset();
    }

    public bool TryGetCustomCounter(string? key, [NotNullWhen(true)] out CustomCounter? counter) => counters.TryGetValue(key ?? "", out counter);

    public void ResetCustomCounters()
    {
        foreach (var counter in counters.Values) counter.Reset();
    }

    public void UpdateCustomCounter(string? key)
    {
        if (TryGetCustomCounter(key, out var counter)) counter.Reset();
    }
}
