using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>A timed event. Only the game knows what its type means.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class EventModel
{
    [JsonProperty("event_id")]
    public int Id { get; init; }

    /// <summary>Seconds since 1970.</summary>
    [JsonProperty("start_at")]
    public long StartAt { get; init; }

    /// <summary>Null for one without an end.</summary>
    [JsonProperty("end_at")]
    public long? EndAt { get; init; }

    [JsonProperty("type_key")]
    public string? TypeKey { get; init; }

    [JsonProperty("parameters")]
    public ParametersModel? ParametersModel { get; init; }

    [JsonProperty("objectives")]
    [JsonConverter(typeof(ReadableListConverter<EventObjectiveModel>))]
    public EventObjectiveModel[] Objectives { get; init; } = [];
}
