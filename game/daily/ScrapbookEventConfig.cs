using Newtonsoft.Json;

namespace Tiles;

/// <summary>What a scrapbook has besides its pictures.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record ScrapbookEventConfig
{
    public const string DefaultNewDcDescriptionKey = "OV_SCB_FEB_1_MESSAGE";

    /// <summary>The bundle with the icons of the scrapbook's tiles.</summary>
    [JsonProperty("asset_bundle_tile_icons")]
    public string? TileIconsAssetBundleKey { get; init; }

    /// <summary>The text that announces the scrapbook.</summary>
    [JsonProperty("new_dc_description_key")]
    public string? NewDcDescriptionKey { get; init; } = DefaultNewDcDescriptionKey;
}
