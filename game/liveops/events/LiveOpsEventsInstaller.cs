/*
 * Registers the event loader, the shared services and then every kind listed in LiveOpsEventKinds.
 * Each kind calls back into InstallKind, which puts its facade outside and the parts behind it
 * into an inner container, so that each kind has its own manager, unlocker and rewards.
 */
using Engine;

namespace Tiles;

/// <summary>The timed events. Each kind has a container of its own.</summary>
public sealed class LiveOpsEventsInstaller((LiveOpsEventKind Kind, string? AssetBundleId)? sandbox = null) : IInstaller
{
    public void Install(Container container)
    {
        var loader = container.Single<EventLoaderFromLiveOps>().As<EventLoaderFromLiveOps, IInitializable>();
        // The pattern does not match null, so the loader gets a sandbox event only when one was
        // passed in.
        if (sandbox is var (kind, assetBundleId)) loader.With(new UISandboxEvent(kind, assetBundleId));
        container.Single<LiveOpsEventServices>();
        container.Single<LiveOpsEventPrefabProvider>();
        foreach (var installed in LiveOpsEventKinds.All) installed.Install(container, installed);
    }

    public static void InstallKind<TFacade, TRewards, TAnalytics>(Container container, LiveOpsEventKind kind, Action<Container>? installRules = null)
        where TFacade : LiveOpsEventFacade
        where TRewards : LiveOpsEventRewards
        where TAnalytics : LiveOpsEventAnalytics =>
        container.Single<TFacade>().As<TFacade, LiveOpsEventFacade, ILiveOpsEventAnalytics>().Eager().From(inside =>
        {
            inside.Single<TFacade>().With(kind);
            // Runs inside the kind's container, so the rules can use its manager, and before the
            // manager is registered, which has to stay last.
            installRules?.Invoke(inside);
            inside.Single<LiveOpsEventUnlocker>().As<ILiveOpsEventUnlocker>().With(kind.Id);
            inside.Single<TAnalytics>().As<LiveOpsEventAnalytics, IInitializable, IDisposable>().Eager().With(kind);
            inside.Single<TRewards>().As<LiveOpsEventRewards, IInitializable, IDisposable>().Eager().With(kind.Id);

            // The last one, since the others hear what it loads.
            inside.Single<LiveOpsEventsManager>().As<LiveOpsEventsManager, IInitializable, IDisposable>().Eager().With(kind.Id);
        });
}
