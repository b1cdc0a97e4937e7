using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ShopSection
{
    [JsonProperty("items")]
    [JsonConverter(typeof(ReadableListConverter<ShopItem>))]
    public ShopItem[] Items { get; init; } = [];
}
