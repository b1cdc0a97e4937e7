using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>Where the configuration of the check by a model lies.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MLAdCheckRemoteConfig
{
    [JsonProperty("url")]
    public string? Url { get; init; }
}
