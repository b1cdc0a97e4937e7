using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ItemProduct
{
    /// <summary>Null unless it is an address of the web: the downloader would also take a path on this machine.</summary>
    [JsonProperty("image_url")]
    public string? ImageUrl { get; init => field = WebLink.IsWeb(value) ? value : null; }

    [JsonProperty("display_name_key")]
    public string? DisplayNameKey { get; init; }

    [JsonProperty("content")]
    [JsonConverter(typeof(ReadableListConverter<ItemContent>))]
    public ItemContent[] ItemContent { get; init; } = [];
}
