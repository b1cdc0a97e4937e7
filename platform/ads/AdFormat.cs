namespace Halvark.Ads;

/// <summary>The two kinds of adverts that fill the screen, and what each of them is called where.</summary>
public sealed class AdFormat
{
    public static readonly AdFormat Interstitial = new()
    {
        Name = "interstitial",
        EventSuffix = "Interstitial",
        AnalyticsType = "interstitial",
        RevenueType = "interstitial",
        ShortName = "int",
    };

    /// <summary>The player asks for it, and earns something by watching it.</summary>
    public static readonly AdFormat RewardedVideo = new()
    {
        Name = "rewarded video",
        EventSuffix = "Rewarded",
        AnalyticsType = "rewarded",
        RevenueType = "rewardedVideo",
        ShortName = "rv",
    };

    AdFormat() { }

    /// <summary>In log lines.</summary>
    public required string Name { get; init; }

    /// <summary>The end of the names of its analytics events.</summary>
    public required string EventSuffix { get; init; }

    public required string AnalyticsType { get; init; }

    public required string RevenueType { get; init; }

    public required string ShortName { get; init; }

    public AdFormat Other => this == Interstitial ? RewardedVideo : Interstitial;

    public override string ToString() => Name;
}
