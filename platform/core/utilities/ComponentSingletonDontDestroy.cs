using Engine;

namespace Halvark;

/// <summary>A component of which the first is the one and outlives its scene; the object of any other is destroyed.</summary>
public abstract class ComponentSingletonDontDestroy<T> : Component where T : ComponentSingletonDontDestroy<T>
{
    public static T? Instance => App.Share<SingletonSlot<T>>().Holder.OrNull();

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }

        App.Share<SingletonSlot<T>>().Holder = (T)this;
        if (Object.Scene != App.Current.Scenes.Lasting) Object.MoveUnder(App.Current.Scenes.Lasting.Root);
    }
}
