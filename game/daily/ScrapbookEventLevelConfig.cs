using Newtonsoft.Json;

namespace Tiles;

/// <summary>One picture of a scrapbook.</summary>
public sealed record ScrapbookEventLevelConfig
{
    [JsonProperty("goals_schema")]
    public GoalsSchemaConfig? GoalsSchemaConfig { get; init; }

    [JsonProperty("tp_schema")]
    public TeleportingTilesSchemaConfig? TeleportingTilesSchemaConfig { get; init; }
}
