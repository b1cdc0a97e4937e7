/*
 * Pairs a key with a value, as goals carry them; either may be null.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class LocalisationKey
{
    [JsonProperty("key")]
    public string? Key { get; init; }

    [JsonProperty("value")]
    public string? Value { get; init; }
}
