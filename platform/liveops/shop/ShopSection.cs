/*
 * Holds one section of the shop as JSON, in which only marked members appear and nulls are left
 * out.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ShopSection
{
    [JsonProperty("items")]
    [JsonConverter(typeof(ReadableListConverter<ShopItem>))]
    public ShopItem[] Items { get; init; } = [];
}
