/*
 * Holds the server's list of events, in the form that the file cache also stores.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class EventsCurrentResponse
{
    [JsonProperty("events")]
    [JsonConverter(typeof(ReadableListConverter<EventModel>))]
    public EventModel[] Events { get; init; } = [];
}
