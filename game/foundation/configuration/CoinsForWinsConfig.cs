using Newtonsoft.Json;

namespace Tiles;

/// <summary>Coins after a won level, remote key "coins_for_wins".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CoinsForWinsConfig : ValidatableConfig
{
    public const string OverlayTimer = "timer";

    [JsonProperty("enabled")]
    public bool Enable { get; set; }

    [JsonProperty("config_name")]
    public string? ConfigName { get; set; }

    [JsonProperty("overlay")]
    public string? Overlay { get; set; }

    /// <summary>Seconds of the countdown on the ad button.</summary>
    [JsonProperty("timer")]
    [ValidatableInt(5, MinValue = 1, MaxValue = 15)]
    public int? Timer { get; set; }

    /// <summary>One entry for each range of chapters.</summary>
    [JsonProperty("schema")]
    public List<CoinsForWinsSchema>? Schema { get; set; }

    [JsonProperty("schema_random")]
    public CoinsForWinsSchemaRandom? SchemaRandom { get; set; }

    public bool IsTimerEnabled => Overlay == OverlayTimer;
}
