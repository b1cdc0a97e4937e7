using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ParametersModel
{
    /// <summary>A JSON object as text, which only the game understands.</summary>
    [JsonProperty("payload")]
    [JsonConverter(typeof(ToStringConverter))]
    public string? Payload { get; init; }
}
