using Halvark.Configs;

namespace Halvark;

/// <summary>Counts of events that are worth an event of their own, for example "Ad_Impression_Rewarded5".</summary>
sealed class MilestoneHelper
{
    static readonly int[] AdImpressions = [5, 10, 15, 20, 25, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120, 130, 140, 150];

    readonly RemoteConfigConfigProvider<Dictionary<string, int[]>> settings = new("analytics_milestones");

    /// <summary>The first ones that are received hold until the program ends.</summary>
    Dictionary<string, int[]>? Received => field ??= settings.Config;

    /// <summary>For events too frequent to be sent each time.</summary>
    public static bool AreAllThatIsSent(string eventName) => eventName == EventNames.AdImpression;

    /// <summary>The name for an event that has just been counted, or null when its count is no milestone.</summary>
    public string? Reached(string eventName, EventCounter counter)
    {
        var isAdImpression = eventName is EventNames.AdImpression or EventNames.AdImpressionInterstitial or EventNames.AdImpressionRewarded;
        var counts = Received?.GetValueOrDefault(eventName) ?? (isAdImpression ? AdImpressions : []);
        if (!counter.TryGetEventCount(eventName, out var count) || !counts.Contains(count)) return null;
        return isAdImpression ? $"{eventName}{count}" : $"{eventName}_{count}";
    }
}
