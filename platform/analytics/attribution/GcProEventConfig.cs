/*
 * Thresholds from the remote settings, all of which GcProEvent wants met before it logs.
 */
using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class GcProEventConfig
{
    [JsonProperty("games")]
    public int Games { get; init; }

    /// <summary>
    /// Zero or less keeps the event from being logged.
    /// </summary>
    [JsonProperty("interstitial_count")]
    public int InterstitialCount { get; init; }

    /// <summary>US dollars for a thousand impressions.</summary>
    [JsonProperty("interstitial_avg_cpm")]
    public double InterstitialAvgCpm { get; init; }
}
