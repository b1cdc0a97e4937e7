using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>All settings of the adverts, remote key "ad_remote_config". A section that is absent restricts nothing.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AdsConfig : IValidatable
{
    public const string RemoteConfigKey = "ad_remote_config";

    /// <summary>The name of the primary provider.</summary>
    [JsonProperty("mediation")]
    public string? Mediation { get; init; }

    [JsonProperty("halvark_ads")]
    public HalvarkAdsConfig? HalvarkAds { get; init; }

    /// <summary>By placement: where an interstitial may come, and when. Without this section it may come everywhere.</summary>
    [JsonProperty("placements")]
    public Dictionary<string, PlacementConfig?>? Placements { get; init; }

    /// <summary>Seconds from a pass in which no advert was found to the next.</summary>
    [JsonProperty("ad_request_refresh_period")]
    public float RefreshPeriod { get; init; } = 20;

    [JsonProperty("ad_request_refresh_period_increment_value")]
    public float RefreshPeriodIncrementValue { get; init; }

    [JsonProperty("ad_request_refresh_period_max_value")]
    public float RefreshPeriodMaxValue { get; init; } = 20;

    [JsonProperty("enable_banners")]
    public bool EnableBanners { get; init; }

    [JsonProperty("banner_position")]
    public BannerPosition BannerPosition { get; init; }

    [JsonProperty("banner_cpm_floor")]
    public float BannerCpmFloor { get; init; } = -1;

    [JsonProperty("ads_enable_rewarded_instead_interstitial")]
    public bool EnableRewardedInsteadInterstitial { get; init; }

    [JsonProperty("ads_enable_interstitial_instead_rewarded")]
    public bool EnableInterstitialInsteadRewarded { get; init; }

    [JsonProperty("newcomers_cpm_restrictions")]
    public NewcomersCpmRestriction? NewcomersCpmRestriction { get; init; }

    [JsonProperty("interstitial_adslots")]
    public AdSlotsConfig? InterstitialAdSlots { get; init; }

    [JsonProperty("rewarded_video_adslots")]
    public AdSlotsConfig? RewardedAdSlots { get; init; }

    [JsonProperty("network_ranking_multiplier")]
    public NetworkRankingMultiplier? NetworkRankingMultiplier { get; init; }

    /// <summary>In MiB: while the game takes more memory, no advert is requested. 0 or less: no limit.</summary>
    [JsonProperty("interstitial_request_throttling")]
    public float InterstitialRequestThrottlingThreshold { get; init; } = -1;

    [JsonProperty("rewarded_video_request_throttling")]
    public float RewardedVideoRequestThrottlingThreshold { get; init; } = -1;

    /// <summary>Seconds from the start to the first request.</summary>
    [JsonProperty("interstitial_prefetch_delay")]
    public float InterstitialPrefetchDelay { get; init; }

    [JsonProperty("rewarded_video_prefetch_delay")]
    public float RewardedVideoPrefetchDelay { get; init; } = 10;

    [JsonProperty("max")]
    public MAXSettings? MAXSettings { get; init; }

    [JsonProperty("amazon")]
    public AmazonSettings? AmazonSettings { get; init; }

    [JsonProperty("mediation_settings")]
    public MediationSettings? MediationSettings { get; init; }

    [JsonProperty("publisher_signals")]
    public PublisherSignalsSettings? PublisherSignals { get; init; }

    [JsonProperty("ml_ad_check_config")]
    public MLAdCheckRemoteConfig? MLAdCheckRemoteConfig { get; init; }

    public AdSlotsConfig? SlotsOf(AdFormat format) => format == AdFormat.Interstitial ? InterstitialAdSlots : RewardedAdSlots;

    public float ThrottlingThresholdOf(AdFormat format) =>
        format == AdFormat.Interstitial ? InterstitialRequestThrottlingThreshold : RewardedVideoRequestThrottlingThreshold;

    public float PrefetchDelayOf(AdFormat format) => format == AdFormat.Interstitial ? InterstitialPrefetchDelay : RewardedVideoPrefetchDelay;

    /// <summary>Whether adverts of the other format may take its place.</summary>
    public bool AllowsOtherFor(AdFormat format) => format == AdFormat.Interstitial ? EnableRewardedInsteadInterstitial : EnableInterstitialInsteadRewarded;
}
