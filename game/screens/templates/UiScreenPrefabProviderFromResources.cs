/*
 * Finds a screen's template by its type's name, or null for an unknown name, a missing asset or
 * another template type.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

public sealed class UiScreenPrefabProviderFromResources(ScreenPrefabNamesContainer container, Assets assets) : IUIScreenPrefabProvider
{
    public ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent =>
        container.Get(typeof(TScreen).Name) is { } name ? assets.Get(name)?.Value as ITemplate<TScreen> : null;
}
