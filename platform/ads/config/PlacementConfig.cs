using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>When an interstitial may come at one place of the game.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PlacementConfig
{
    /// <summary>0 to 1.</summary>
    [JsonProperty("interstitial_probability")]
    public float InterstitialProbability { get; init; }

    /// <summary>Single adverts between two pairs. Below 0 there are no pairs.</summary>
    [JsonProperty("interstitial_back_to_back_frequency")]
    public int BackToBackFrequency { get; init; } = -1;

    [JsonProperty("interstitial")]
    public RestrictionSections? Restrictions { get; init; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class RestrictionSections
    {
        [JsonProperty("newcomers_restrictions")]
        public NewcomersRestriction? NewcomersRestrictions { get; init; }

        [JsonProperty("ad_frequency_restrictions")]
        public FrequencyRestrictions? FrequencyRestrictions { get; init; }

        [JsonProperty("impression_restrictions")]
        public ImpressionRestrictions? ImpressionRestrictions { get; init; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ImpressionRestrictions
    {
        [JsonProperty("min_cpm_value")]
        public double MinCpmValue { get; init; }
    }
}
