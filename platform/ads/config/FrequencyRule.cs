using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>A pause between two interstitials, in seconds or by a counter of the game.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class FrequencyRule
{
    public const string TimeBased = "time_based";
    public const string Custom = "custom";

    IReadOnlyList<string>? minTimePlacements;

    [JsonProperty("type")]
    public string? Type { get; init; }

    [JsonProperty("min_time_between_interstitials")]
    public float MinTimeBetweenInterstitials { get; init; }

    /// <summary>Seconds added for each interstitial that was shown in this run.</summary>
    [JsonProperty("min_time_adjustment")]
    public float MinTimeAdjustment { get; init; }

    /// <summary>Applied for each interstitial that was shown in this run.</summary>
    [JsonProperty("min_time_multiplier")]
    public float MinTimeMultiplier { get; init; } = 1;

    [JsonProperty("min_time_min_value")]
    public float MinTimeMinValue { get; init; }

    [JsonProperty("min_time_max_value")]
    public float MinTimeMaxValue { get; init; }

    /// <summary>Whose adverts start the time: placements, or "any", "any_int" and "any_rv" for all, or all of a format.</summary>
    [JsonProperty("min_time_placements")]
    public IReadOnlyList<string> MinTimePlacements
    {
        get => minTimePlacements ??=
            [.. ResetTimerAfterInterstitial ? ["any_int"] : Array.Empty<string>(), .. ResetTimerAfterRewardedVideo ? ["any_rv"] : Array.Empty<string>()];
        init => minTimePlacements = value;
    }

    /// <summary>See <see cref="CustomCounters"/>.</summary>
    [JsonProperty("key")]
    public string? Key { get; init; }

    [JsonProperty("min_count_between_interstitials")]
    public int MinCountBetweenInterstitials { get; init; }

    [JsonProperty("timer_counts_in_background")]
    public bool TimerCountsInBackground { get; init; }

    [JsonProperty("reset_timer_after_rewarded_video")]
    public bool ResetTimerAfterRewardedVideo { get; init; }

    [JsonProperty("reset_timer_after_interstitial")]
    public bool ResetTimerAfterInterstitial { get; init; } = true;

    /// <summary>By the network that showed the last advert. Takes the place of all that is told above about the length.</summary>
    [JsonProperty("min_time_between_interstitials_per_network")]
    public Dictionary<string, float>? MinTimeBetweenInterstitialsPerNetwork { get; init; }

    /// <summary>Seconds, after so many interstitials in this run.</summary>
    public float CooldownAfter(int shownCount, string? lastNetwork)
    {
        var seconds = MinTimeBetweenInterstitials;
        if (MinTimeBetweenInterstitialsPerNetwork is { } networks) return networks.GetValueOrDefault(lastNetwork ?? "", seconds);
        for (var i = 0; i < shownCount; i++) seconds = seconds * MinTimeMultiplier + MinTimeAdjustment;
        if (MinTimeMaxValue > 0) seconds = MathF.Min(seconds, MinTimeMaxValue);
        if (MinTimeMinValue > 0) seconds = MathF.Max(seconds, MinTimeMinValue);
        return seconds;
    }
}
