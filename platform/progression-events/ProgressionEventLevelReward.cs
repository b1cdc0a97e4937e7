using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>A short description of a reward, for events that do not carry whole ones.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ProgressionEventLevelReward
{
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("type")]
    public string? Type { get; set; }

    [JsonProperty("value")]
    public string? Value { get; set; }

    [JsonProperty("amount")]
    public int Amount { get; set; }
}
