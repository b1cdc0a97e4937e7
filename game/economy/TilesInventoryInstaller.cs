/*
 * Registers the inventory as IInventory, and has the converter built eagerly, so that old items
 * are taken over without anyone asking for it.
 */
using Engine;

namespace Tiles;

public sealed class TilesInventoryInstaller : IInstaller
{
    const string MainInventory = "main_inventory";

    public void Install(Container container)
    {
        container.Single<Inventory>().As<IInventory>().With(MainInventory);
        container.Single<TilesInventoryConverter>().Eager();
    }
}
