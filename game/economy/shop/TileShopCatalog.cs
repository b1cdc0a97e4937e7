using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>What the server sells at present.</summary>
public sealed class TileShopCatalog(ILiveOpsManager liveOpsManager)
{
    /// <summary>In the order of the catalogue.</summary>
    public IReadOnlyList<TileShopProduct> Products { get; private set; } = [];

    /// <summary>Goes with every purchase; null until there is a catalogue.</summary>
    public string? ConfigRef { get; private set; }

    public IReadOnlyList<string> StoreProductIds { get; private set; } = [];

    /// <summary>True when there is something to sell. Without an answer of the server the last catalogue stays.</summary>
    public async Task<bool> RefreshCatalog()
    {
        if (await liveOpsManager.LoadLiveOpsShopCatalog() is not { } catalogue) return false;
        (ConfigRef, Products, StoreProductIds) = (catalogue.ConfigRef, LiveOpsToTileShopProductConverter.ConvertLiveOpsShop(catalogue), catalogue.StoreProductIds);
        return Products.Count > 0;
    }

    /// <summary>What the store is asked for: also the regular prices of what is cheaper now.</summary>
    public string[] BuildCatalogProductIds()
    {
        var regular = Products.Where(product => product.LiveOpsProduct.SaleType == SaleType.PriceCut).Select(product => product.LiveOpsProduct.Price?.StoreProductId);
        return [.. Products.Select(product => product.IAPProduct.StoreId).Concat(regular).OfType<string>().Distinct()];
    }
}
