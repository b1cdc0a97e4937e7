/*
 * Holds the key that a localised label takes as its term.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class TextLocalisedLayoutValue
{
    [JsonProperty("text_key")]
    public string? TextKey { get; init; }
}
