/*
 * Holds an optional list of event names from JSON; only marked members are mapped.
 */
using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class FirebaseGameServerConfig
{
    /// <summary>Null: all events.</summary>
    [JsonProperty("event_allowlist")]
    public HashSet<string>? EventAllowlist { get; init; }
}
