using Newtonsoft.Json;

namespace Tiles;

/// <summary>How many golden tiles a level may have while a goal is active.</summary>
public sealed class GoldenTileEventData : LiveOpsEventCustomData
{
    [JsonProperty("min_amount_golden_tiles")]
    public int MinGoldenTilesOnLevel { get; set; }

    [JsonProperty("max_amount_golden_tiles")]
    public int MaxGoldenTilesOnLevel { get; set; } = 6;
}
