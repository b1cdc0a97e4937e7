using Engine;

namespace Tiles;

/// <summary>Ticks once a second for countdowns and event timers.</summary>
public sealed class EverySecondTickable(ConfigurableTickableManager manager) : IConfigurableTickable, IInitializable, IDisposable
{
    public event Action? Tick;

    public int TickEveryNthMiliSecond => 1000;

    public void Initialize() => manager.Register(this);

    public void Dispose() => manager.Unregister(this);

    public void ConfigurableTick() => Tick?.Invoke();
}
