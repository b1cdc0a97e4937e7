/*
 * Holds the text of a text element; null is shown as empty.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class TextLayoutValue
{
    [JsonProperty("text")]
    public string? Text { get; init; }
}
