using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks one provider after the other. A wanted theme counts for one lookup only.</summary>
public sealed class UiScreenPrefabProviderFromProviders(
    IUIScreenPrefabProvider[] providers, IUiScreenPrefabByIdProvider[] byIdProviders, UiScreenPrefabIdProvider idProvider) : IUIScreenPrefabProvider
{
    public ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent
    {
        var id = idProvider.ComposedId;
        idProvider.Id = idProvider.AssetBundleId = "";
        return id == ""
            ? providers.Select(provider => provider.GetPrefabFor<TScreen>()).FirstOrDefault(template => template != null)
            : byIdProviders.Select(provider => provider.GetPrefabFor<TScreen>(id)).FirstOrDefault(template => template != null);
    }
}
