using Engine;

namespace Tiles;

/// <summary>The timed events. Each kind has a container of its own.</summary>
public sealed class LiveOpsEventsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<EventLoaderFromLiveOps>().As<EventLoaderFromLiveOps, IInitializable>();
        container.Single<LiveOpsEventServices>();
        container.Single<GoldenTileFacade>().As<GoldenTileFacade, LiveOpsEventFacade, ILiveOpsEventAnalytics>().Eager().From(inside =>
        {
            inside.Single<GoldenTileFacade>();
            inside.Single<GoldenTilesMechanics>().As<GoldenTilesMechanics, IInitializable, IDisposable>();
            InstallKind<GoldenTilesRewards, GoldenTilesAnalytics>(inside, LiveOpsEventTypes.GoldenTileEventTypeKey);
        });
        container.Single<LevelExpressFacade>().As<LevelExpressFacade, LiveOpsEventFacade, ILiveOpsEventAnalytics>().Eager().From(inside =>
        {
            inside.Single<LevelExpressFacade>();
            InstallKind<LevelExpressRewards, LevelExpressAnalytics>(inside, LiveOpsEventTypes.LevelExpressEventTypeKey);
        });
    }

    static void InstallKind<TRewards, TAnalytics>(Container inside, string eventTypeKey)
        where TRewards : LiveOpsEventRewards
        where TAnalytics : LiveOpsEventAnalytics
    {
        inside.Single<LiveOpsEventUnlocker>().As<ILiveOpsEventUnlocker>().With(eventTypeKey);
        inside.Single<TAnalytics>().As<LiveOpsEventAnalytics, IInitializable, IDisposable>().Eager().With(eventTypeKey);
        inside.Single<TRewards>().As<LiveOpsEventRewards, IInitializable, IDisposable>().Eager().With(eventTypeKey);

        // The last one, since the others hear what it loads.
        inside.Single<LiveOpsEventsManager>().As<LiveOpsEventsManager, IInitializable, IDisposable>().Eager().With(eventTypeKey);
    }
}
