/*
 * Registers Blocks in the container together with the three groups that its constructor takes.
 */
using Engine;

namespace Tiles;

public sealed class BlocksInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<Blocks>();
        container.Single<PowerUpBlocks>();
        container.Single<NavigationButtonBlocks>();
        container.Single<TileInputBlocks>();
    }
}
