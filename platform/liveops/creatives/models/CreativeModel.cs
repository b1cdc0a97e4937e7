using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>A popup as the server describes it.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class CreativeModel
{
    [JsonProperty("id")]
    public int Id { get; internal set; }

    [JsonProperty("variant_id")]
    public uint VariantId { get; internal set; }

    /// <summary>Tells the analytics which popup it was.</summary>
    [JsonProperty("config_ref")]
    public string? ConfigRef { get; internal set; }

    /// <summary>The name of the popup in its bundle.</summary>
    [JsonProperty("internal_name")]
    public string? InternalName { get; init; }

    [JsonProperty("type")]
    public ManifestCreativeType CreativeType { get; init; }

    [JsonProperty("file")]
    public DownloadFileModel? DownloadFileModel { get; init; }

    /// <summary>What its elements show.</summary>
    [JsonProperty("layout")]
    [JsonConverter(typeof(ReadableListConverter<ElementLayout>))]
    public ElementLayout[] Layout { get; init; } = [];

    /// <summary>What must be on sale for the offers in it.</summary>
    public string[] StoreProductIds => [.. Layout.Where(entry => entry.Type == ElementType.OfferContainer)
        .Select(entry => entry.Value).OfType<ShopItem>().SelectMany(item => item.StoreProductIds).Distinct()];
}
