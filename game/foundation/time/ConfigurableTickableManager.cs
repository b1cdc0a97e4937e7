using Engine;

namespace Tiles;

/// <summary>
/// Calls slow periodic work, one group of equal intervals a frame. All groups share one timer and take turns
/// from the shortest interval to the longest.
/// </summary>
public sealed class ConfigurableTickableManager : ITickable
{
    const int SecondsToMiliSecondsMultiplier = 1000;

    readonly SortedDictionary<int, List<IConfigurableTickable>> registeredTickables = [];
    float timer;
    int nextTick;

    public void Register(IConfigurableTickable tickable)
    {
        var interval = tickable.TickEveryNthMiliSecond;
        if (!registeredTickables.TryGetValue(interval, out var tickables)) registeredTickables.Add(interval, tickables = []);
        tickables.Add(tickable);
        SelectNextTick();
    }

    public void Unregister(IConfigurableTickable tickable) =>
        registeredTickables.GetValueOrDefault(tickable.TickEveryNthMiliSecond)?.Remove(tickable);

    public void Tick() => Tick(App.Current.Clock.Delta);

    internal void Tick(float seconds)
    {
        if (nextTick < 1) return;
        timer += seconds * SecondsToMiliSecondsMultiplier;
        if (timer < nextTick) return;
        var due = registeredTickables[nextTick];
        timer -= nextTick;
        SelectNextTick();
        // A copy, since a tickable may come or go while it is called.
        foreach (var tickable in due.ToArray()) tickable.ConfigurableTick();
    }

    void SelectNextTick() =>
        nextTick = registeredTickables.Keys.FirstOrDefault(interval => interval > nextTick, registeredTickables.Keys.First());
}
