/*
 * Holds a store product id and one amount that can be read as dollars or as coins; coins lose the
 * fraction, so 99.9 gives 99.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ShopItemPrice
{
    [JsonProperty("store_product_id")]
    public string? StoreProductId { get; init; }

    [JsonProperty("value")]
    public float Currency { get; init; }

    public float UsdCurrency => Currency;

    /// <summary>A price in coins.</summary>
    public int GameCurrency => (int)Currency;
}
