using Engine;

namespace Tiles;

/// <summary>The scene of the map.</summary>
public sealed class MetaSceneInstaller(Camera mainCamera, TileGameNavigation navigation) : IInstaller
{
    public void Install(Container container)
    {
        container.Install(new CommonSceneObjectsInstaller(mainCamera, navigation, new(HomeScreen.Template, LevelDownloadingScreen.Template, IncompatibleLevelScreen.Template)));
        container.Single<AssetBundleObjectProvider>();
        container.Single<GameEvents>();
        container.Single<LevelTypeConfigs>();
        container.Single<LevelConverter>();
        container.Single<MapLevelProvider>();
        container.Single<GameBackgroundSpriteProviderMap>();
        container.Single<MapGame>();
        container.Single<HardLevelVisualsHelper>();

        // The last one, since it may open a screen at once.
        container.Single<MetaSceneInitializer>().As<MetaSceneInitializer, IInitializable, IDisposable>();
    }
}
