/*
 * Checks that the game's installers fit together, by building a real game from a container.
 * Install binds the installers and what they depend on, with fakes for services a board does not
 * need; then the container is composed and initialized, and the model gets its level and type
 * helper. Only after that does the factory create games, whose boards are compared with known
 * ones.
 */
using Engine;

namespace Tiles.Tests;

public class BoardInstallerTests
{
    [Fact]
    public void A_game_comes_out_of_the_container()
    {
        using var host = new TestHost();
        // The object is dropped, but building it supplies the tutorial seed 9 expected below. The
        // remote config bound in Install is given no settings.
        _ = new TileGameConfig(new FakeRemoteConfig("""{"tutorial2":{"seed":9}}"""));
        var level = TestLevels.BuiltIn().First();
        // One permitted seed makes the board predictable and marks it as restricted.
        level.Seeds = [5];
        using var container = new Container("test");
        Install(container);
        container.Compose();
        container.Initialize();
        var gameModel = container.Get<GameModel>();
        // The model from the container is the one the game's parts share, so filling it here
        // reaches them too. This has to come before the first game is created.
        gameModel.Data = new() { Level = level };
        gameModel.TypeHelper = new(
            GameType.SagaMap, Fake.Of<IGameEventLogger>(), Fake.Of<IHomeScreenTransition>(), Fake.Of<IGameBackgroundSpriteProvider>(),
            Fake.Of<IGameFinishFlow>(), new MapPowerUpHelper(), Fake.Of<ITileIconProvider>(), Fake.Of<ITileIconCountProvider>(36));

        var game = container.Get<Game.Factory>().Create(level, new());

        Assert.Equal((5, true), (game.Board.Seed, game.Board.IsSeedRestricted));
        // The same level and seed must give the same tiles in the same order as a game built
        // without a container.
        Assert.Equal(new HeadlessGame(level, 5).Game.Board.Select(tile => tile.ToString()), game.Board.Select(tile => tile.ToString()));
        // In the tutorial the configured seed wins over the level's own: 9, not 5.
        gameModel.IsTutorialActive = true;
        Assert.Equal(9, container.Get<Game.Factory>().Create(level, new()).Board.Seed);
        Assert.Equal(PowerUpConstants.PowerUpUndo, container.Get<PowerUpsProvider>().GetPowerUp(PowerUpConstants.PowerUpUndo)!.Type);
        // The order counts here too: the unlockers must come in the order of the constants.
        Assert.Equal(BoosterConstants.Boosters, container.Get<BoostersUnlockerProvider>().AllUnlockers.Select(unlocker => unlocker.Type));
    }

    /// <summary>
    /// Gathers the bindings before the container is composed. A new dependency of one of these
    /// installers needs a binding here as well, or the game cannot be built.
    /// </summary>
    static void Install(Container container)
    {
        container.Install(new GameElementsInstaller());
        container.Install(new LevelTypesInstaller());
        container.Install(new PowerUpsInstaller());
        container.Install(new PowerUpRemindersInstaller());
        container.Install(new BoostersInstaller());
        container.Install(new GameOverlayFlowsInstaller());
        container.Install(new DifficultyAdjustmentInstaller());
        container.Single<PlayerInputMonitor>();
        container.Single<Records>().As<IRecords>();
        container.Single<SeedProviderRandom>().As<ISeedProvider>();
        // Bound under both types, so that the test can fill the class while other parts read the
        // interface.
        container.Single<GameModel>().As<GameModel, IGameModel>();
        container.Single<StopwatchesContainerMock>().As<IStopwatchesContainer>();
        container.Single<AppEvents>();
        container.Single<Blocks>();
        container.Single<PowerUpBlocks>();
        container.Single<NavigationButtonBlocks>();
        container.Single<TileInputBlocks>();
        container.Single<TeleportingTilesMechanics>();
        container.Single<TileGameAdManager>();
        container.Single<CurrencyAnalytics>();
        container.Single<CoinsHelper>();
        container.Single<CurrentGameScreen>();
        container.Single<FakeInventory>().As<IInventory>();
        container.Instance(Fake.Of<IGameProcess>());
        container.Instance(Fake.Of<IGameServer>());
        container.Instance(Fake.Of<ITileGameChapterLevelManager>());
        container.Instance(Fake.Of<IRewardedVideoStateProvider>());
        container.Instance(Fake.Of<ITileGameHapticFeedback>());
        container.Install(new ConfigsInstaller());
        container.Instance<IRemoteConfig>(new FakeRemoteConfig());
    }
}
