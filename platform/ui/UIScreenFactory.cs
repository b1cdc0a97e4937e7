/*
 * Finds the template for a screen type among ScreenPrefabs, and puts newly made screens under a
 * parent object. A factory registers itself in the shared Latest when it is created, which is
 * where Instance looks; until then Instance throws.
 */
using Engine;

namespace Halvark.UI;

/// <summary>Makes screens from templates. It also provides those it was given, for stacks without a provider of their own.</summary>
public sealed class UIScreenFactory : Component, IUIScreenPrefabProvider, IUIScreenFactory
{
    /// <summary>
    /// Holds null for a type that was searched for in vain, so the search and its error message
    /// come once per type.
    /// </summary>
    readonly Dictionary<Type, object?> cachedScreenPrefabs = [];

    /// <summary>The most recently created factory.</summary>
    public static UIScreenFactory Instance =>
        App.Share<Latest>().Factory ?? throw new InvalidOperationException("No UIScreenFactory was created before the first screen.");

    public IReadOnlyList<ITemplate<UIScreenWithoutIntent>> ScreenPrefabs { get; set; } = [];

    public ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent
    {
        if (!cachedScreenPrefabs.TryGetValue(typeof(TScreen), out var template))
        {
            // The first match in list order wins. The result is kept, so replacing ScreenPrefabs
            // later has no effect on types that were already asked for.
            template = ScreenPrefabs.OfType<ITemplate<TScreen>>().FirstOrDefault();
            cachedScreenPrefabs[typeof(TScreen)] = template;
            if (template == null) Log.Error($"Can't find screen with name '{typeof(TScreen).Name}' in navigation pool.");
        }

        return (ITemplate<TScreen>?)template;
    }

    public TScreen Create<TScreen>(ITemplate<TScreen> template, SceneObject parent) where TScreen : UIScreenWithoutIntent
    {
        var screen = template.Create();
        parent.Add(screen.Object);
        return screen;
    }

    protected override void OnCreated() => App.Share<Latest>().Factory = this;

    sealed class Latest
    {
        public UIScreenFactory? Factory { get; set; }
    }
}
