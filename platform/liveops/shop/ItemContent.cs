using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>Items that a catalogue entry or an event grants.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ItemContent
{
    [JsonProperty("uuid")]
    public string? Uuid { get; set; }

    [JsonProperty("item_type")]
    public string? ItemType { get; set; }

    [JsonProperty("quantity")]
    public int Quantity { get; set; }

    /// <summary>A JSON object as text, which only the game understands.</summary>
    [JsonProperty("payload")]
    [JsonConverter(typeof(ToStringConverter))]
    public string? Payload { get; set; }
}
