using Newtonsoft.Json;

namespace Halvark;

/// <summary>Something to buy, as catalogues describe it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Product
{
    public const string TypePurchase = "paid";
    public const string TypeAd = "ad";

    /// <summary>The label of what does not stand out.</summary>
    public const string LabelNone = "none";

    /// <summary>A whole number, by which the server knows it. The store has an id of its own.</summary>
    [JsonProperty("id")]
    public string? Id { get; set; }

    [JsonProperty("type")]
    public string? Type { get; set; }

    [JsonProperty("name")]
    public string? Name { get; set; }

    [JsonProperty("label")]
    public string? Label { get; set; }

    [JsonProperty("position")]
    public int Position { get; set; }

    [JsonProperty("store_id")]
    public string? StoreId { get; set; }

    [JsonProperty("image_url")]
    public string? ImageUrl { get; set; }

    [JsonProperty("rewards")]
    public List<Reward>? Rewards { get; set; }

    public bool IsPurchase => Type == TypePurchase;

    public bool IsAd => Type == TypeAd;

    /// <summary>For questions about a price, where the store's id is all that counts.</summary>
    public static Product InStore(string? storeId) => new() { Type = TypePurchase, StoreId = storeId };
}
