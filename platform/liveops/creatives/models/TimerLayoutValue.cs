/*
 * Holds the end of a countdown; without one the timer leaves its label alone.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class TimerLayoutValue
{
    /// <summary>Seconds since 1970.</summary>
    [JsonProperty("timer")]
    public long? Timer { get; init; }
}
