using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn)]
public sealed class EventsCurrentResponse
{
    [JsonProperty("events")]
    [JsonConverter(typeof(ReadableListConverter<EventModel>))]
    public EventModel[] Events { get; init; } = [];
}
