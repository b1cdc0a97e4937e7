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
        // A copy, since a tickable may leave while it is called.
        foreach (var tickable in registeredTickables[nextTick].ToArray()) tickable.ConfigurableTick();
        timer -= nextTick;
        SelectNextTick();
    }

    void SelectNextTick() =>
        nextTick = registeredTickables.Keys.FirstOrDefault(interval => interval > nextTick, registeredTickables.Keys.First());
}
