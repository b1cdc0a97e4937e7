/*
 * Binds what the map scene and the game scene have in common: the camera, the navigation with its
 * screen templates, and the handlers that run for as long as the scene does. Both scene installers
 * install it with their own objects.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The camera and the screens of a scene.</summary>
public sealed class CommonSceneObjectsInstaller(Camera mainCamera, TileGameNavigation navigation, ScreenPrefabsContainer screenPrefabs) : IInstaller
{
    public void Install(Container container)
    {
        container.Instance(mainCamera);
        container.Instance<INavigation>(navigation);
        container.Instance(screenPrefabs);
        // The navigation gets the combining provider, and that one gets the single sources.
        // OnlyInto keeps them apart, since they share one interface. A scene adds a source by
        // binding it into UiScreenPrefabProviderFromProviders, as MetaSceneInstaller does.
        container.Single<UiScreenPrefabProviderFromProviders>().As<IUIScreenPrefabProvider>().OnlyInto<TileGameNavigation>();
        container.Single<UiScreenPrefabProviderFromAsset>().As<IUIScreenPrefabProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Single<SceneCameraProviderHandler>().As<IInitializable, IDisposable>();
        container.Single<NavigationProviderHandler>().As<IInitializable, IDisposable>();
        container.Single<RewardsAnimationParamsProviderHandler>().As<IInitializable, IDisposable>();
    }
}
