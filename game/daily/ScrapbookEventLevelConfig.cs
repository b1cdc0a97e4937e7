using Newtonsoft.Json;

namespace Tiles;

/// <summary>One picture of a scrapbook. Each of its segments is a level.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record ScrapbookEventLevelConfig
{
    /// <summary>Its name in the scrapbook's bundle.</summary>
    [JsonProperty("asset_key")]
    public string? ImageAssetKey { get; init; }

    /// <summary>In the order in which they are played.</summary>
    [JsonProperty("segments")]
    public IReadOnlyList<LevelConfig>? Segments { get; init; }

    [JsonProperty("goals_schema")]
    public GoalsSchemaConfig? GoalsSchemaConfig { get; init; }

    [JsonProperty("tp_schema")]
    public TeleportingTilesSchemaConfig? TeleportingTilesSchemaConfig { get; init; }
}
