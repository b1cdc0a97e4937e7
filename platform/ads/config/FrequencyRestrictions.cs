using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>How often interstitials may come: groups of rules, joined by "and" or "or" as the rules of each group are.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class FrequencyRestrictions
{
    [JsonProperty("operator")]
    public string? Operator { get; init; }

    [JsonProperty("rules")]
    public IReadOnlyList<RuleGroup?>? Groups { get; init; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class RuleGroup
    {
        [JsonProperty("operator")]
        public string? Operator { get; init; }

        [JsonProperty("rules")]
        public IReadOnlyList<FrequencyRule?>? Rules { get; init; }
    }
}
