using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class AssetBundleConfigItem
{
    /// <summary>Where the bundle lies. New content has a new address.</summary>
    [JsonProperty("url")]
    public string? Url { get; set; }
}
