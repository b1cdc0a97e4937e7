using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ObjectiveSettingsModel
{
    [JsonProperty("key")]
    public string? Key { get; init; }

    /// <summary>A JSON object as text, which only the game understands.</summary>
    [JsonProperty("payload")]
    [JsonConverter(typeof(ToStringConverter))]
    public string? Payload { get; init; }
}
