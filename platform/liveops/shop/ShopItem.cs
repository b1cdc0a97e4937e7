using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>A product with its price. Offers in popups are of the same form.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ShopItem
{
    [JsonProperty("product_type")]
    public ProductType ProductType { get; init; }

    /// <summary>The catalogue's own id, not the store's.</summary>
    [JsonProperty("product_id")]
    public string? ProductId { get; init; }

    [JsonProperty("label")]
    public string? Label { get; init; }

    [JsonProperty("label_key")]
    public string? LabelKey { get; init; }

    [JsonProperty("position")]
    public ShopItemPosition? Position { get; init; }

    [JsonProperty("price_type")]
    public PriceType PriceType { get; init; }

    /// <summary>The regular one.</summary>
    [JsonProperty("price")]
    public ShopItemPrice? Price { get; init; }

    /// <summary>Signed by the server, and handed back to it with the purchase.</summary>
    [JsonProperty("intent_jwt")]
    public string? IntentJWT { get; init; }

    [JsonProperty("sale_type")]
    public SaleType SaleType { get; init; }

    [JsonProperty("sale")]
    public ShopItemSaleData? Sale { get; init; }

    [JsonProperty("product")]
    public ItemProduct? ItemProduct { get; init; }

    public ShopItemPrice? CurrentPrice => Sale?.Price ?? Price;

    internal IEnumerable<string> StoreProductIds =>
        PriceType == PriceType.PriceReal ? new[] { Price?.StoreProductId, Sale?.Price?.StoreProductId }.OfType<string>() : [];
}
