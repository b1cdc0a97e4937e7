using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ItemProduct
{
    [JsonProperty("image_url")]
    public string? ImageUrl { get; init; }

    [JsonProperty("display_name_key")]
    public string? DisplayNameKey { get; init; }

    [JsonProperty("content")]
    [JsonConverter(typeof(ReadableListConverter<ItemContent>))]
    public ItemContent[] ItemContent { get; init; } = [];
}
