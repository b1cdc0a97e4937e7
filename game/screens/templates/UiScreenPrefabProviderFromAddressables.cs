/*
 * Loads a screen's template by the name of its class, and returns null for a class that has no
 * address listed.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

public sealed class UiScreenPrefabProviderFromAddressables(ScreenPrefabAddressContainer container, IAddressablesManager addressablesManager)
    : IUIScreenPrefabProvider
{
    public ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent =>
        container.Get(typeof(TScreen).Name) is { } reference ? addressablesManager.LoadAssetReference<ITemplate<TScreen>>(reference) : null;
}
