using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class CategoryConfig
{
    /// <summary>What the player has seen of the category is kept under it.</summary>
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("loc_key_title")]
    public string? LocalizationKey { get; set; }

    /// <summary>The bundle with its colours and its picture.</summary>
    [JsonProperty("asset_bundle_category")]
    public string? AssetBundleCategory { get; set; }

    /// <summary>The chapters whose photos belong to it, by their themes.</summary>
    [JsonProperty("asset_bundles_in_category")]
    public List<string>? AssetBundlesInCategory { get; set; }
}
