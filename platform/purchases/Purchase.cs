using Newtonsoft.Json;

namespace Halvark;

/// <summary>What must be known of a purchase when it ends, which may be after a restart.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class Purchase
{
    /// <summary>See <see cref="StoreProduct.PurchaseNumber"/>.</summary>
    [JsonProperty("number")]
    public required int Number { get; init; }

    /// <summary>By which the server knows the product.</summary>
    [JsonProperty("product_id")]
    public required int ProductId { get; init; }

    [JsonProperty("store_product_id")]
    public required string? StoreProductId { get; init; }

    /// <summary>Null until it is paid.</summary>
    [JsonProperty("transaction_id")]
    public string? TransactionId { get; set; }
}
