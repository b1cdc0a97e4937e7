/*
 * Maps what the live-ops server sells to the products that the shop and the store work with. A
 * whole shop is flattened into one list, section by section, and each entry keeps its section's
 * key. Every product pairs the store's view, built by ToProduct, with the server's own item, so
 * later steps can still read price and sale.
 */
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Makes products of what the live-ops server sells.</summary>
static class LiveOpsToTileShopProductConverter
{
    public static List<TileShopProduct> ConvertLiveOpsShop(Shop shop) =>
        [.. shop.Sections.SelectMany(section => section.Value.Items.Select(item => ToShopProduct(item, section.Key)))];

    public static TileShopProduct ToShopProduct(ShopItem item, string? section = null) =>
        new() { Section = section, IAPProduct = ToProduct(item), LiveOpsProduct = item };

    /// <summary>
    /// An item without a current price gets a null StoreId, and one without content is converted
    /// from an empty list.
    /// </summary>
    public static Product ToProduct(ShopItem item) => new()
    {
        Id = item.ProductId,
        Type = ToProductType(item.PriceType),
        StoreId = item.CurrentPrice?.StoreProductId,
        Rewards = ItemContentConverter.ToRewardsList(item.ItemProduct?.ItemContent ?? []),
    };

    /// <summary>Empty for what can neither be paid for nor be watched for.</summary>
    public static string ToProductType(PriceType priceType) => priceType switch
    {
        PriceType.PriceReal => Product.TypePurchase,
        PriceType.Ads => Product.TypeAd,
        _ => "",
    };
}
