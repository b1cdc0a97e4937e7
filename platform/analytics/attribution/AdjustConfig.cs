using Newtonsoft.Json;

namespace Halvark;

/// <summary>From "AdjustConfig" in the content folder. Without a token the service is not started.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class AdjustConfig
{
    [JsonProperty("androidAppToken")]
    public string AppToken { get; init; } = "";

    [JsonProperty("facebookAppId")]
    public string FacebookAppId { get; init; } = "";

    [JsonProperty("defaultTracker")]
    public string DefaultTracker { get; init; } = "";

    [JsonProperty("enableSandboxEnvironment")]
    public bool EnableSandboxEnvironment { get; init; }

    [JsonProperty("enableVerboseLogs")]
    public bool EnableVerboseLogs { get; init; }
}
