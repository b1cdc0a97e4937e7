using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>New players see only adverts of a good price. What they must earn falls with each check.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class NewcomersCpmRestriction
{
    [JsonProperty("initial_floor")]
    public float InitialFloor { get; init; }

    [JsonProperty("static_decrease")]
    public float StaticDecrease { get; init; }

    [JsonProperty("multiplier_decrease")]
    public float MultiplierDecrease { get; init; } = 1;

    [JsonProperty("applies_for_first_n_ad_checks")]
    public int AppliesForFirstNAdChecks { get; init; }

    /// <summary>For the first check the step is 0.</summary>
    public float FloorAt(int step) => step >= AppliesForFirstNAdChecks
        ? 0
        : MathF.Max((InitialFloor - StaticDecrease * step) * (float)Math.Pow(MultiplierDecrease, step), 0);
}
