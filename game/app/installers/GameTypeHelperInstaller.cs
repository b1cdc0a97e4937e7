/*
 * Binds GameTypeHelper from an inner container that holds the saga map's versions of the logger,
 * transition, background, finish flow, power-up helper and icon providers. The outer container
 * sees only the helper.
 */
using Engine;

namespace Tiles;

/// <summary>What belongs to a type of game, each in a container of its own.</summary>
public sealed class GameTypeHelperInstaller : IInstaller
{
    public void Install(Container container) => container.Single<GameTypeHelper>().From(inner =>
    {
        inner.Single<GameTypeHelper>();
        inner.Instance(GameType.SagaMap).OnlyInto<GameTypeHelper>();
        inner.Single<GameEventLoggerMap>().As<IGameEventLogger, IInitializable>();
        inner.Single<HomeScreenTransitionMap>().As<IHomeScreenTransition>();
        inner.Single<GameBackgroundSpriteProviderMap>().As<IGameBackgroundSpriteProvider>();
        inner.Single<GameFinishFlowMap>().As<IGameFinishFlow>();
        inner.Single<MapPowerUpHelper>().As<IPowerUpHelper>();
        // Combines the two providers bound below. NotInto keeps it from being handed to itself,
        // which would be a circular dependency.
        inner.Single<TileIconFromProviders>().As<ITileIconProvider>().NotInto<TileIconFromProviders>();
        inner.Single<TileIconWithOffsetProvider>().As<ITileIconProvider>().OnlyInto<TileIconFromProviders>();
        inner.Single<TileIconBoosterProvider>().As<ITileIconProvider>().OnlyInto<TileIconFromProviders>();
        // The offset provider also answers for the icon count.
        inner.Single<TileIconWithOffsetProvider>().As<ITileIconCountProvider>();
    });
}
