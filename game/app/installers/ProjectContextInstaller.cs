/*
 * Builds the project's container: configs, platform services, sounds, progress, shop, live-ops,
 * preloaders and other services that outlast a single scene. Install also has effects beyond
 * binding: it may change the save, it starts the platform and it registers the bundle types. The
 * first two are skipped while the container is only being validated. Services marked Eager are
 * created even if nobody asks for them, mostly because they work by listening to others.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>The services that live as long as the application. It also starts the platform.</summary>
public sealed class ProjectContextInstaller(ProjectSceneObjects objects) : IInstaller
{
    const string BuildVariant = "vessira";

    public void Install(Container container)
    {
        // Made by hand since Install itself reads it: its sandbox flag and its network settings
        // are passed to installers further down.
        var editorConfig = new EditorConfig();
        // Validation must leave the player's save untouched.
        if (!container.IsValidating) editorConfig.ChangeSave();
        container.Instance(editorConfig);
        container.Install(new TileGameConfigInstaller());
        container.Install(new ConfigsInstaller());
        container.Single<GameServerConfigLoadHelper>().As<GameServerConfigLoadHelper, IInitializable>().Eager();
        container.Instance(objects.Application);
        container.Instance(SDK.AssetBundles);
        // Wraps the platform's server, so the game's code depends on IGameServer and not on the
        // SDK directly.
        container.Instance<IGameServer>(new TileGameServer(SDK.GameServer));
        container.Instance(SDK.Stats);
        container.Install(new EngagementInstaller());
        container.Instance(SDK.DataRegulations);
        container.Install(new ShopInstaller());
        // Made with new, not by the container, because the platform needs it in StartPlatform,
        // before the bindings are complete. It is bound and given its services further down.
        var adManager = new TileGameAdManager();
        // Validation checks the bindings only, so it must not start the platform. The lines that
        // follow read SDK members in both cases.
        if (!container.IsValidating) StartPlatform(adManager);

        container.Single<TelemetryWrapper>().As<ITelemetryWrapper>().Eager();
        container.Instance<IAppLifecycleHelper>(SDK.LifecycleHelper);
        // Injected has the container fill in the services of an object that it did not create
        // itself.
        container.Instance(adManager).As<TileGameAdManager, ITileGameAdManager>().Injected();
        container.Instance(objects.FrontNavigation);
        container.Instance(objects.DailyGiftNavigation);
        container.Single<NavigationContainer>();
        container.Single<RewardedVideoStateProvider>().As<IRewardedVideoStateProvider, ITickable>();
        // The sound objects, like the navigations and the transitions, come ready-made from the
        // project's scene objects.
        container.Instance(objects.SoundManager);
        container.Instance(objects.Sounds);
        container.Instance(objects.Music);
        container.Single<TileGameHapticFeedback>().As<ITileGameHapticFeedback, IInitializable>();
        container.Single<Records>().As<Records, IRecords>();
        container.Single<SoundManagerPause>().Eager();
        container.Instance<IFileDownloader>(FileDownloader.Instance);
        container.Single<TileGameChapterLevelManager>().As<ITileGameChapterLevelManager>();
        container.Single<TileGameChapterLevelManagerHelper>();
        container.Install(new ProgressionInstaller());
        container.Install(new DailyInstaller());
        // Its constructor subscribes to the loading of chapters and to new wins. Created only on
        // demand, it could miss the first of these and start no downloads.
        container.Single<ProgressionMapAssetBundles>().Eager();
        container.Install(new JournalsInstaller());
        container.Single<AssetBundleLoader>().As<IAssetBundleLoader>();
        container.Single<AssetBundleObjectProvider>();
        // Changes the application's registry, not the container, and also runs during validation.
        // It has to happen before any bundle with these types is read.
        BundleTypes.Register(App.Current.DataTypes);
        container.Single<CoinsHelper>().Eager();
        container.Single<CoinPayments>().Eager();
        container.Single<EconomyConfigUpdaterHelper>().As<EconomyConfigUpdaterHelper, IInitializable, IDisposable>();
        container.Single<CoinsBalanceBarModel>().As<CoinsBalanceBarModel, IInitializable, IDisposable>().Eager();
        container.Single<AppEvents>();
        container.Single<TileGameSceneLoader>().As<ISceneLoader>();
        container.Single<SceneLoaderState>();
        container.Instance<ITransitionsView>(objects.Transitions);
        container.Single<SceneCameraProvider>();
        container.Install(new BlocksInstaller());
        container.Install(new GameFlowsInstaller());
        // The two tutorial preloaders below take this in their constructors, so it has to be bound
        // at this level and not in a scene.
        container.Single<SceneActivationContextContainer>();
        container.Single<TutorialHelper>();
        container.Single<GameStatsProvider>();
        // It counts nothing by itself: only the testers' tools send its event.
        container.Single<MistplayAnalyticsTracker>();
        container.Install(new LiveOpsInstaller());
        // Gets the sandbox flag after ChangeSave has run, since both use the same editorConfig.
        container.Install(new LiveOpsEventsInstaller(editorConfig.UISandbox));
        container.Single<LocalizationResourcesDisposer>().As<IInitializable>();
        // The four preloaders share one interface, and each decides by scene name when it applies.
        // A new one has to be bound here as well to take part.
        container.Single<RandomLevelsPopupPreloader>().As<IAddressablePreloader>();
        container.Single<TutorialPreloader>().As<IAddressablePreloader>();
        container.Single<PowerupTutorialPreloader>().As<IAddressablePreloader>();
        container.Single<ScreenRewardsPreloader>().As<IAddressablePreloader>();
        container.Install(new DifficultyAdjustmentInstaller());
        container.Single<GameModel>().As<IPlayedGame, IGameModel, GameModel>();
        container.Single<StopwatchesContainer>().As<IInitializable, IDisposable, IStopwatchesContainer>();
        container.Single<GamePause>().Eager();
        container.Single<TeleportingTilesMechanics>();
        container.Install(new DebugProjectInstaller());
        // The preloaders above load and unload through this manager.
        container.Single<AddressablesManager>().As<IAddressablesManager>();
        container.Single<AddressablePreloaderHelper>();
        container.Install(new ProjectScreensInstaller());
        container.Single<LanguageSelector>();
        container.Single<CustomZendeskDataProvider>().As<IInitializable>();
        container.Single<CurrencyAnalytics>();
        container.Single<CoinsForWinsHandler>().Eager();
        container.Single<SessionHelper>().As<SessionHelper, IInitializable, IDisposable>();
        container.Single<TileGameGuidProvider>().As<IIdProvider>();
        container.Single<DateTimeProviderSettings>();
        container.Single<DateTimeProvider>().As<IDateTimeProvider>();
        container.Single<ConfigurableTickableManager>().As<ConfigurableTickableManager, ITickable>();
        container.Single<EverySecondTickable>().As<EverySecondTickable, IInitializable, IDisposable>();
        container.Install(new NetworkStateInstaller(editorConfig.EditorNetworkStateConfig));
        container.Install(new TilesInventoryInstaller());
        container.Single<TileIconsContainer>();
        container.Single<TileTransformBoosterIconData>();
    }

    /// <summary>
    /// Sets up the SDK and then starts it. The order matters: the ad manager, the build variant and
    /// the log settings have to be in place when Init runs.
    /// </summary>
    static void StartPlatform(TileGameAdManager adManager)
    {
        SDK.Ads = adManager;
        SDK.GameServer.BuildVariant = BuildVariant;
        TileGameApplication.UpdateDebugLogsSettings();
        SDK.Init();
    }
}
