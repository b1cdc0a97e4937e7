/*
 * Binds the parts for dealing and playing a game, which GameSceneInstaller and MetaSceneInstaller
 * both install. Most of the game's parts come from factories told apart by their signatures: a
 * level gives a layout, level and layout give a board, and these give the goals, mode states and
 * golden tiles. Power-ups, boosters, level types and debug tools come from installers of their
 * own.
 */
using Engine;

namespace Tiles;

/// <summary>What both scenes need: to deal and to play games, to begin a level, to test.</summary>
public sealed class GameElementsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<SimpleFactory>();
        container.Single<SeedProviderRandom>();
        // This is what answers for ISeedProvider; SeedProviderRandom above is bound only under its
        // own type.
        container.Single<TileGameDebug>().As<TileGameDebug, ISeedProvider, IInitializable>();
        container.Single<GoalLevelCompleteAnimationHelper>();
        container.Single<GameProcess>().As<IGameProcess, GameProcess, IInitializable, IDisposable>();
        // Puts the services of a game type into an inner container, so they stay out of this one.
        container.Install(new GameTypeHelperInstaller());
        container.Install(new LevelTypesInstaller());
        container.Single<GameEvents>();
        // Whoever asks for Game.Factory gets games made by GameFactoryFromLevel.
        container.Single<Game.Factory>().MadeBy<GameFactoryFromLevel>();
        container.Single<LevelLayoutFactory>().As<IFactory<Level, LevelLayout>>();
        // Differs from the binding above by its extra NewGameParams, so a consumer picks the
        // adjusted layout by the signature it asks for.
        container.Single<LevelLayoutFactoryWithDiffAdjustment>().As<IFactory<Level, NewGameParams, LevelLayout>>();
        container.Single<BoardFactoryWithBoardGenerator>().As<IFactory<Level, NewGameParams, LevelLayout, Board>>();
        container.Single<GameModeStatesFactoryFromLevel>().As<IFactory<Level, LevelLayout, IBoard, GameModeStates>>();
        container.Single<GoalsFactoryFromLevel>().As<IFactory<Level, LevelLayout, Goals>>();
        container.Single<TeleportingTilesFactoryFromLevel>().As<IFactory<Level, TeleportingTiles>>();
        container.Single<GoldenTilesGenerator>();
        container.Single<GoldenTilesFactoryFromLevel>().As<IFactory<IBoard, GoldenTiles>>();
        container.Single<LevelExpressFactoryFromLevel>().As<IFactory<LevelExpress>>();
        container.Single<MovesCounter>().As<MovesCounter, IInitializable, IDisposable>();
        container.Single<TileFactory>();
        container.Single<TileSizeCalculator>();
        container.Single<BoardRandom>().As<IRandomNumberProvider>();
        container.Single<BoardGeneratorRandom>().As<IBoardGenerator>();
        // EditorLevelProviderFromAsset, bound in the game scene, takes this to turn stored configs
        // into levels.
        container.Single<LevelConverter>();
        container.Install(new PowerUpsInstaller());
        container.Install(new BoostersInstaller());
        container.Install(new SchemaConfigProviderInstaller());
        container.Install(new DebugInstaller());
        container.Single<HardLevelVisualsHelper>();
        container.Single<MapLevelProvider>();
        container.Single<MapLevelPopupsHandler>();
        container.Single<GameStatsDependenciesHandler>().As<IInitializable, IDisposable>();
        container.Single<GestureLanguageSwitcher>().As<GestureLanguageSwitcher, IInitializable, IDisposable>();
        container.Single<SagaPlayLevelHandler>();
        container.Single<LiveOpsEventProgressBarFactory>();
        // Bound only as IDisposable, so nothing can ask for it by its own type; Eager has it
        // created all the same.
        container.Single<TileGameDeeplinkManager>().As<IDisposable>().Eager();
    }
}
