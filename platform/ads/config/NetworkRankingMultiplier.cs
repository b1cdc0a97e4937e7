using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>By network: prefers or puts off its adverts when the best one is chosen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class NetworkRankingMultiplier
{
    [JsonProperty("interstitial")]
    public Dictionary<string, float>? InterstitialRankings { get; init; }
}
