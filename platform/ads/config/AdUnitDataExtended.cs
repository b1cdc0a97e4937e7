using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>An ad unit in its slot.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AdUnitDataExtended
{
    [JsonProperty("adunit")]
    public AdUnitData? AdUnit { get; init; }

    /// <summary>After so many failures the unit is left out for a while; -1: never.</summary>
    [JsonProperty("request_count_limit")]
    public int RequestLimitCount { get; init; } = -1;

    [JsonProperty("ranking_multiplier")]
    public float RankingMultiplier { get; init; } = 1;

    [JsonProperty("cpm_floor")]
    public CpmFloorSettings? CpmFloor { get; init; }
}
