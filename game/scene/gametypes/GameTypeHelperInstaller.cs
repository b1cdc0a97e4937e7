/*
 * Registers two GameTypeHelper objects, one for the saga map and one for the daily challenge. Each
 * is put together in an inner container, so both can bind the same interfaces to different
 * classes. InstallCommon adds what the two share, and the lines after it add the parts that the
 * helper's constructor asks for.
 */
using Engine;

namespace Tiles;

/// <summary>What belongs to a type of game, each in a container of its own.</summary>
public sealed class GameTypeHelperInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<GameTypeHelper>().From(inner =>
        {
            InstallCommon(inner, GameType.SagaMap);
            inner.Single<GameEventLoggerMap>().As<IGameEventLogger, IInitializable>();
            inner.Single<HomeScreenTransitionMap>().As<IHomeScreenTransition>();
            inner.Single<GameBackgroundSpriteProviderMap>().As<IGameBackgroundSpriteProvider>();
            inner.Single<GameFinishFlowMap>().As<IGameFinishFlow>();
            inner.Single<MapPowerUpHelper>().As<IPowerUpHelper>();
            inner.Single<TileIconWithOffsetProvider>().As<ITileIconProvider>().OnlyInto<TileIconFromProviders>();
            inner.Single<TileIconBoosterProvider>().As<ITileIconProvider>().OnlyInto<TileIconFromProviders>();
            // Needs a registration of its own: the one above is limited to TileIconFromProviders,
            // while the count provider has to reach GameTypeHelper.
            inner.Single<TileIconWithOffsetProvider>().As<ITileIconCountProvider>();
        });
        container.Single<GameTypeHelper>().From(inner =>
        {
            InstallCommon(inner, GameType.DailyChallenge);
            inner.Single<GameEventLoggerDailyChallenge>().As<IGameEventLogger>();
            inner.Single<HomeScreenTransitionDailyChallenge>().As<IHomeScreenTransition>();
            inner.Single<GameBackgroundSpriteProviderDailyChallenge>().As<IGameBackgroundSpriteProvider>();
            inner.Single<GameFinishFlowDailyChallenge>().As<IGameFinishFlow>();
            inner.Single<DailyChallengePowerUpHelper>().As<IPowerUpHelper>();
            inner.Single<TileIconAssetProviderAssetBundles>().As<ITileIconProvider, ITileIconCountProvider, IInitializable, IDisposable>();
            inner.Single<TileIconBoosterProvider>().As<ITileIconProvider>().OnlyInto<TileIconFromProviders>();
        });
    }

    static void InstallCommon(Container inner, string gameType)
    {
        inner.Single<GameTypeHelper>();
        // A bare string would match any string parameter, so it is limited to the helper.
        inner.Instance(gameType).OnlyInto<GameTypeHelper>();
        // GameTypeHelper gets this combined provider. It is kept out of itself, or it would be
        // among the providers it is built from.
        inner.Single<TileIconFromProviders>().As<ITileIconProvider>().NotInto<TileIconFromProviders>();
    }
}
