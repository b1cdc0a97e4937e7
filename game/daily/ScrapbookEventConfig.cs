using Newtonsoft.Json;

namespace Tiles;

public sealed record ScrapbookEventConfig
{
    /// <summary>The bundle with the icons of the scrapbook's tiles.</summary>
    [JsonProperty("asset_bundle_tile_icons")]
    public string? TileIconsAssetBundleKey { get; init; }
}
