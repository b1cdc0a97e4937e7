using Engine;

namespace Tiles;

public sealed class NetworkStateInstaller : IInstaller
{
    public void Install(Container container) => container.Single<EngineNetworkStateProvider>().As<INetworkStateProvider>();
}
