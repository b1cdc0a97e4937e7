using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class DownloadAssetBundleModel
{
    /// <summary>A bundle whose only record lists the other one with its hash.</summary>
    [JsonProperty("manifest_url")]
    public string? AssetBundleManifestUrl { get; init; }

    [JsonProperty("url")]
    public string? AssetBundleUrl { get; init; }
}
