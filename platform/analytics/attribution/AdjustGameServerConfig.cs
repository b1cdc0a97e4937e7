using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class AdjustGameServerConfig
{
    /// <summary>The service's tokens by the names of events.</summary>
    [JsonProperty("android_token_remap")]
    public Dictionary<string, string>? AndroidTokenRemap { get; init; }
}
