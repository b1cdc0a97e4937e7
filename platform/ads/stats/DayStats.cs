using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>What happened since midnight UTC.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DayStats
{
    [JsonProperty("interstitial_impression_count")]
    public int InterstitialImpressionCount { get; set; }

    [JsonProperty("rewarded_video_impression_count")]
    public int RewardedVideoImpressionCount { get; set; }

    [JsonProperty("banner_impression_count")]
    public int BannerImpressionCount { get; set; }

    /// <summary>Counted from the start of the year.</summary>
    [JsonProperty("day")]
    public int Day { get; set; } = -1;

    [JsonProperty("session_count")]
    public int SessionCount { get; set; }

    [JsonProperty("game_start_count")]
    public int GameStartCount { get; set; }

    /// <summary>What each advert paid, in US dollars for a thousand of its kind.</summary>
    [JsonProperty("interstitial_revenues", NullValueHandling = NullValueHandling.Ignore)]
    public List<double> InterstitialRevenues { get; init; } = [];

    [JsonProperty("rewarded_video_revenues", NullValueHandling = NullValueHandling.Ignore)]
    public List<double> RewardedVideoRevenues { get; init; } = [];
}
