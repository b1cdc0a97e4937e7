using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>Spares new players.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class NewcomersRestriction
{
    /// <summary>Only during the very first run after the installation.</summary>
    [JsonProperty("first_session_only")]
    public bool FirstSessionOnly { get; init; }

    [JsonProperty("block_first_impressions")]
    public int BlockFirstImpressions { get; init; }

    /// <summary>Of all sessions together.</summary>
    [JsonProperty("block_first_seconds")]
    public float BlockFirstSeconds { get; init; }

    [JsonProperty("timer_counts_in_background")]
    public bool TimeCountsInBackground { get; init; }

    /// <summary>See <see cref="CustomCounters"/>.</summary>
    [JsonProperty("custom_counter_key")]
    public string? CustomCounterKey { get; init; }

    [JsonProperty("block_custom_counter")]
    public int BlockCustomCounter { get; init; }
}
