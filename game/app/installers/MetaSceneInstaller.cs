/*
 * Binds everything for the map scene: its screens, the map, the daily challenge, and the shared
 * parts from CommonSceneObjectsInstaller and GameElementsInstaller. MetaSceneInitializer comes
 * last because it may open a screen at once, so new bindings belong above it.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The scene of the map.</summary>
public sealed class MetaSceneInstaller(Camera mainCamera, TileGameNavigation navigation, ProgressionMap map) : IInstaller
{
    public void Install(Container container)
    {
        // Adds daily challenge bundles as a source of screens, beside the built-in templates that
        // CommonSceneObjectsInstaller binds for the same consumer.
        container.Single<UiScreenPrefabProviderFromDailyChallengeAssetBundles>().As<IUIScreenPrefabProvider>().OnlyInto<UiScreenPrefabProviderFromProviders>();
        container.Install(new CommonSceneObjectsInstaller(mainCamera, navigation, new(
            HomeScreen.Template,
            ScrapbookScreen.Template,
            ChapterCompletedScreen.Template,
            TilesUnlockedOverlayScreen.Template,
            LevelDownloadingScreen.Template,
            IncompatibleLevelScreen.Template,
            JournalScreen.Template,
            JournalCategoryScreen.Template,
            PolaroidScreen.Template,
            LiveOpsEventIntroOverlayScreen.Template,
            LiveOpsEventProgressionScreen.Template)));
        container.Install(new ProgressionMapInstaller(map));
        container.Install(new DailyChallengeInstaller());
        // The map's counterpart of the provider that GameSceneInstaller binds.
        container.Single<MapRewardsAnimationParamsProvider>().As<IRewardsAnimationParamsProvider>();
        container.Single<NavigationHelper>().As<NavigationHelper, INavigationHelper>();
        container.Install(new GameElementsInstaller());
        container.Single<MapGame>().As<MapGame, IInitializable>();
        // Bound here under its own type; GameTypeHelperInstaller binds the class as an interface,
        // but inside its inner container.
        container.Single<GameBackgroundSpriteProviderMap>();
        container.Single<TileGameNotices>();

        // The last one, since it may open a screen at once.
        container.Single<MetaSceneInitializer>().As<MetaSceneInitializer, IInitializable, IDisposable>();
    }
}
