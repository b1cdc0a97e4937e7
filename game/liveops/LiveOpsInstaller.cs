using Engine;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>What comes from the live-ops server and lives as long as the application.</summary>
public sealed class LiveOpsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<LiveOps>();
        container.Single<LiveOpsAnalytics>();
        container.Single<LiveOpsManager>().As<LiveOpsManager, ILiveOpsManager, IDisposable>().Eager();
        container.Single<LiveOpsCreativesQueue>().As<LiveOpsCreativesQueue, IOverlayFlow>().Eager();
    }
}
