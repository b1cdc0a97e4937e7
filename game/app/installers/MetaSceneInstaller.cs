using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The scene of the map.</summary>
public sealed class MetaSceneInstaller(Camera mainCamera, TileGameNavigation navigation, ProgressionMap map) : IInstaller
{
    public void Install(Container container)
    {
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
        container.Single<MapRewardsAnimationParamsProvider>().As<IRewardsAnimationParamsProvider>();
        container.Single<NavigationHelper>().As<NavigationHelper, INavigationHelper>();
        container.Single<SimpleFactory>();
        container.Single<SeedProviderRandom>();
        container.Single<TileGameDebug>().As<TileGameDebug, ISeedProvider, IInitializable>();
        container.Single<GoalLevelCompleteAnimationHelper>();
        container.Single<GameProcess>().As<IGameProcess, GameProcess, IInitializable, IDisposable>();
        container.Single<MapGame>().As<MapGame, IInitializable>();
        container.Install(new GameTypeHelperInstaller());
        container.Install(new LevelTypesInstaller());
        container.Install(new GameElementsInstaller());
        container.Single<LevelConverter>();
        container.Install(new PowerUpsInstaller());
        container.Install(new BoostersInstaller());
        container.Install(new DebugInstaller());
        container.Install(new SchemaConfigProviderInstaller());
        container.Single<GameBackgroundSpriteProviderMap>();
        container.Single<HardLevelVisualsHelper>();
        container.Single<MapLevelProvider>();
        container.Single<MapLevelPopupsHandler>();
        container.Single<GameStatsDependenciesHandler>().As<IInitializable, IDisposable>();
        container.Single<GestureLanguageSwitcher>().As<GestureLanguageSwitcher, IInitializable, IDisposable>();
        container.Single<SagaPlayLevelHandler>();
        container.Single<LiveOpsEventProgressBarFactory>();
        container.Single<TileGameNotices>();
        container.Single<TileGameDeeplinkManager>().As<IDisposable>().Eager();

        // The last one, since it may open a screen at once.
        container.Single<MetaSceneInitializer>().As<MetaSceneInitializer, IInitializable, IDisposable>();
    }
}
