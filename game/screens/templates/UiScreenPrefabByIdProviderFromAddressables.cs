/*
 * Loads a themed template by id and class name; null when none is listed, so that the caller can
 * look elsewhere.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

public sealed class UiScreenPrefabByIdProviderFromAddressables(ScreenPrefabByIdAddressContainer container, IAddressablesManager addressablesManager)
    : IUiScreenPrefabByIdProvider
{
    public ITemplate<TScreen>? GetPrefabFor<TScreen>(string id) where TScreen : UIScreenWithoutIntent =>
        container.Get(id, typeof(TScreen).Name) is { } reference ? addressablesManager.LoadAssetReference<ITemplate<TScreen>>(reference) : null;
}
