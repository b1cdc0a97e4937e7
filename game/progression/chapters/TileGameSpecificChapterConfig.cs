using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>The game's own settings of a chapter.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TileGameSpecificChapterConfig : IValidatableConfig
{
    /// <summary>Without it the levels of the chapter are never made easier or harder.</summary>
    [JsonProperty("difficulty_schema_2")]
    public DdaBasedOnUsageConfig? DdaBasedOnUsageConfig { get; set; }

    /// <summary>The asset bundle with the chapter's look of the map.</summary>
    [JsonProperty("ui_theme_asset_bundle_key")]
    public string? Theme { get; set; }

    [JsonProperty("goals_schema")]
    public GoalsSchemaConfig? GoalsSchemaConfig { get; set; }

    [JsonProperty("tp_schema")]
    public TeleportingTilesSchemaConfig? TeleportingTilesSchemaConfig { get; set; }

    /// <summary>Which picture is the first icon in the chapter's games.</summary>
    [JsonProperty("icons_offset")]
    public int IconsOffset { get; set; }

    public ValidationResult Validate(bool dryRun) => DdaBasedOnUsageConfig?.Validate(dryRun: false) ?? ValidationResult.Success;
}
