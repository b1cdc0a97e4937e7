using Engine;

namespace Halvark;

/// <summary>A component of which the newest is the one.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>
{
    public static T? Instance => App.Share<SingletonSlot<T>>().Holder.OrNull();

    protected override void OnCreated()
    {
        if (Instance != null) Log.Error($"Singleton '{typeof(T).Name}' trying initialise twice!");
        App.Share<SingletonSlot<T>>().Holder = (T)this;
    }
}
