using Halvark;

namespace Tiles;

/// <summary>Sells for money only what the game can deliver, and has its products from the shop.</summary>
public sealed class TileInApps(IStorePurchasing? storePurchasing = null) : InApps3(storePurchasing)
{
    static readonly string[] SupportedRewardTypes = [RewardTypes.Coins, .. PowerUpKinds.All.Select(kind => kind.RewardType)];

    readonly HashSet<string> storeIdsCache = [];

    public bool IsTheProductAvailableForPurchase(Product product) =>
        (product.Rewards ?? []).All(reward => SupportedRewardTypes.Contains(reward.RewardType)) && IsProductAvailableForPurchase(product);

    /// <summary>The catalogue comes from the live-ops server.</summary>
    public override Task FetchCatalog() => Task.CompletedTask;

    /// <summary>Asks the store only for products that are new to it.</summary>
    public Task RefreshCatalog(List<Product> products)
    {
        SetProducts(products);
        var isAnyNew = false;
        foreach (var product in products.Where(product => !string.IsNullOrEmpty(product.StoreId))) isAnyNew |= storeIdsCache.Add(product.StoreId!);
        return isAnyNew ? InitializeStorePurchasing() : Task.CompletedTask;
    }

    public Product? GetProductByStoreId(string storeProductId) => Catalog?.Products.Find(product => product.StoreId == storeProductId);
}
