using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>What the game sells, as the server describes it.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class Shop
{
    [JsonProperty("id")]
    public int Id { get; init; }

    /// <summary>Goes with every purchase.</summary>
    [JsonProperty("config_ref")]
    public string? ConfigRef { get; init; }

    [JsonProperty("sections")]
    [JsonConverter(typeof(ReadableMapConverter<ShopSection>))]
    public Dictionary<string, ShopSection> Sections { get; init; } = [];

    /// <summary>All that the store is asked for: regular prices and those of sales, each once.</summary>
    public string[] StoreProductIds => [.. Sections.Values.SelectMany(section => section.Items).SelectMany(item => item.StoreProductIds).Distinct()];
}
