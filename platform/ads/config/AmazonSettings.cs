using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>For the bids that are collected before the mediation asks its networks.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AmazonSettings
{
    [JsonProperty("android_sdk_key")]
    public string? SdkKey { get; init; }

    [JsonProperty("android_banner_id")]
    public string? BannerId { get; init; }

    /// <summary>The banner of tablets.</summary>
    [JsonProperty("android_leaderboard_id")]
    public string? LeaderboardId { get; init; }

    [JsonProperty("android_interstitial_id")]
    public string? InterstitialId { get; init; }
}
