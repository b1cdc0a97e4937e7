using Newtonsoft.Json;

namespace Halvark;

/// <summary>Opens the intent to buy a product, or revokes it.</summary>
class IntentRequest : GameServerRequest
{
    [JsonProperty("product_id")]
    public required long ProductId { get; init; }

    [JsonProperty("store_product_id")]
    public required string? StoreProductId { get; init; }
}
