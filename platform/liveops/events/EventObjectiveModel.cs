/*
 * Gives an objective its own time span within an event, beside a reference to its configuration; a
 * start missing from the JSON reads as 0.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class EventObjectiveModel
{
    [JsonProperty("start_at")]
    public long StartAt { get; init; }

    [JsonProperty("end_at")]
    public long? EndAt { get; init; }

    [JsonProperty("config_ref")]
    public string? ConfigRef { get; init; }

    [JsonProperty("objective")]
    public ObjectiveModel? Objective { get; init; }
}
