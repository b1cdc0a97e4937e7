using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>One slot.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AdSlotLayoutData
{
    /// <summary>A slot that loads whenever that one has: it looks for an advert that pays more.</summary>
    [JsonProperty("parent")]
    public string? Parent { get; init; }

    /// <summary>Tried in this order.</summary>
    [JsonProperty("adunits")]
    public IReadOnlyList<AdUnitDataExtended?>? AdUnits { get; init; }

    [JsonProperty("refresh_settings")]
    public RefreshSettings? PeriodRefreshSettings { get; init; }

    /// <summary>Those that say what to ask for.</summary>
    public IEnumerable<AdUnitDataExtended> UsableAdUnits => AdUnits?.Where(entry => entry?.AdUnit != null).Select(entry => entry!) ?? [];

    /// <summary>Seconds to the next pass after all units have failed.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed class RefreshSettings
    {
        [JsonProperty("period")]
        public float Period { get; init; } = 20;

        [JsonProperty("period_increment_value")]
        public float PeriodIncrementValue { get; init; }

        [JsonProperty("period_max_value")]
        public float PeriodMaxValue { get; init; } = 20;
    }
}
