using Engine;
using Halvark;

namespace Tiles;

/// <summary>The shop, which sells as long as the application runs. To be installed before the platform starts.</summary>
public sealed class ShopInstaller : IInstaller
{
    public void Install(Container container)
    {
        var inApps = new TileInApps();
        SDK.InApps = inApps;
        container.Instance(inApps);
        container.Single<TileShopCatalog>();
        container.Single<ShopRewards>().Eager();
        container.Single<TileShop>().As<TileShop, IInitializable>();
        container.Single<TileShopLiveOpsProcessDelegate>().Eager();
        container.Single<TileShopAnalyticsHelper>();
        container.Single<ShopInAppsAnalyticsDelegate>().Eager();
        container.Single<LocalIAPTransactionHistory>().Eager();
        container.Single<TileShopPurchaseFlow>().Eager();
        container.Single<TileShopDelegate>().As<ITileShopDelegate>();
    }
}
