/*
 * Holds the link of an app link button, null when none was sent.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class AppLinkButtonLayoutValue
{
    [JsonProperty("app_link")]
    public string? AppLink { get; init; }
}
