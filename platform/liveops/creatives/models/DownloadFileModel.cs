/*
 * Wraps the addresses of the asset bundle that a popup comes from, null when absent.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class DownloadFileModel
{
    [JsonProperty("asset_bundle")]
    public DownloadAssetBundleModel? DownloadAssetBundleModel { get; init; }
}
