using Newtonsoft.Json;

namespace Halvark;

/// <summary>From "AppsFlyerConfig" in the content folder. Without a key the service is not started.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class AppsFlyerConfig
{
    [JsonProperty("devKey")]
    public string DevKey { get; init; } = "";

    [JsonProperty("appleAppId")]
    public string AppleAppId { get; init; } = "";

    [JsonProperty("debugEnabled")]
    public bool DebugEnabled { get; init; }
}
