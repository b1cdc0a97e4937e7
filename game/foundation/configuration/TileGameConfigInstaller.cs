/*
 * Registers the remote source and the config that takes it in its constructor.
 */
using Engine;
using Halvark;

namespace Tiles;

public sealed class TileGameConfigInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Instance<IRemoteConfig>(new TileRemoteConfig(SDK.RemoteConfig));
        // Asks for an eager instance, as the static getters depend on one having been created.
        container.Single<TileGameConfig>().Eager();
    }
}
