namespace Halvark;

/// <summary>Handlers of the <see cref="AnalyticsPipeline"/> are registered for these, and every event names some.</summary>
public static class EventCategories
{
    /// <summary>Carried by all events that are to be uploaded.</summary>
    public const string Global = "Global";

    public const string CoreEvent = "CoreEvent";

    public const string Ads = "Ads";

    public const string CumulativeRevenue = "ccrtcumulative";

    public const string RevenueGoal = "CustomClientRevenueThresholdReached";

    /// <summary>Told only in the first hours of an installation.</summary>
    public const string TimeFramed = "TimeFramed";

    /// <summary>The event tells how much memory there is.</summary>
    public const string MemoryInfo = "MemoryInfo";

    /// <summary>The event goes to no other service.</summary>
    public const string FirebaseOnly = "FirebaseOnly";

    /// <summary>The event's data is a purchase.</summary>
    public const string AppsFlyerPurchase = "AppFlyerPurchase";
}
