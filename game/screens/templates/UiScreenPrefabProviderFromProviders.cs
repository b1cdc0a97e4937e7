using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks one provider after the other. A wanted theme counts for one lookup only, and a screen that it lacks looks as usual.</summary>
public sealed class UiScreenPrefabProviderFromProviders(
    IUIScreenPrefabProvider[] providers, IUiScreenPrefabByIdProvider[] byIdProviders, UiScreenPrefabIdProvider idProvider) : IUIScreenPrefabProvider
{
    public ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent
    {
        var id = idProvider.ComposedId;
        idProvider.Id = idProvider.AssetBundleId = "";
        var themed = id == "" ? null : byIdProviders.Select(provider => provider.GetPrefabFor<TScreen>(id)).FirstOrDefault(template => template != null);
        return themed ?? providers.Select(provider => provider.GetPrefabFor<TScreen>()).FirstOrDefault(template => template != null);
    }
}
