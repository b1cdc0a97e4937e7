using Engine;

namespace Halvark.Corvel.Parlo.Maps.Core;

/// <summary>Announces itself when its scene loads, so that whoever loaded it need not search.</summary>
public abstract class SceneHandle : Component
{
    public static event Action<SceneHandle>? Loaded
    {
        add => App.Share<Listeners>().Loaded += value;
        remove => App.Share<Listeners>().Loaded -= value;
    }

    protected override void OnCreated() => App.Share<Listeners>().Loaded?.Invoke(this);

    sealed class Listeners
    {
        public Action<SceneHandle>? Loaded { get; set; }
    }
}
