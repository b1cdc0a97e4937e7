/*
 * Receives the parameters payload that LiveOpsEventModel parses on first use.
 */
using Newtonsoft.Json;

namespace Tiles;

public sealed class LiveOpsEventParametersData
{
    [JsonProperty("asset_bundle_id_key")]
    public string? AssetBundleId { get; set; }
}
