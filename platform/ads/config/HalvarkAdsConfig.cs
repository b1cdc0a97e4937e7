using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>The maker's own video adverts.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HalvarkAdsConfig
{
    /// <summary>They serve as rewarded videos too.</summary>
    [JsonProperty("interstitials")]
    public Videos? Interstitials { get; init; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class Videos
    {
        [JsonProperty("creatives")]
        public IReadOnlyList<HalvarkCreative?>? Creatives { get; init; }

        /// <summary>Of interstitials; 0 or less: no limit.</summary>
        [JsonProperty("per_session_impression_limit")]
        public int PerSessionImpressionLimit { get; init; }

        /// <summary>Chosen by lot instead of in turn.</summary>
        [JsonProperty("enable_probability")]
        public bool EnableProbability { get; init; }
    }
}
