namespace Halvark;

/// <summary>Passes the events that the remote settings list on to AppsFlyer.</summary>
sealed class AppsFlyerAnalyticsTracker : IAnalyticsTracker, IAnalyticsSink
{
    /// <summary>In lower case, and read once in a run.</summary>
    readonly Lazy<HashSet<string>> allowlist = new(() =>
        SDK.RemoteConfig.Get<HashSet<string>>("appsflyer_event_allowlist")
        ?? [.. SDK.RemoteConfig.GetString("appsflyer_event_whitelist") is { Length: > 0 } names ? names.Split(',') : []]);

    public void Init() => SDK.AppsFlyer.Init();

    public void LogEvent(Event e)
    {
        if (e.Name == GcProEvent.Name || IsAllowed(e.Name)) SDK.AppsFlyer.SendEvent(AdaptEventName(e.Name), e.ToFields());
    }

    /// <summary>Unlike those of the game, these events are looked up by the name that the service gets.</summary>
    public void SendEvent(AnalyticsEvent e)
    {
        var name = AdaptEventName(e.Name);
        if (name == "" || !IsAllowed(name)) return;
        if (e.Categories.Contains(EventCategories.AppsFlyerPurchase))
            SDK.AppsFlyer.SendPurchaseEvent((string)e.Data["currencyIsoCode"]!, (decimal)e.Data["revenue"]!, e.Data["contentType"] as string);
        SDK.AppsFlyer.SendEvent(name, new Dictionary<string, string>());
    }

    internal static string AdaptEventName(string name) => name.Trim('_', ' ').Replace(' ', '_').Replace("'", "");

    bool IsAllowed(string name) => allowlist.Value.Contains(name.ToLowerInvariant());
}
