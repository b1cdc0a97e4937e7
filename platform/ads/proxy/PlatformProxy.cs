/*
 * Joins the SDK's static services into the one object that the adverts know. Calls and event
 * subscriptions go straight through, and small proxies of the same kind cover app info, remote
 * config and the advertising id.
 */
namespace Halvark.Ads;

public sealed class PlatformProxy : IProxy
{
    /// <summary>
    /// The SDK holds the subscribers, not this object, so a handler can be removed through another
    /// instance too.
    /// </summary>
    public event Action? SessionStarted
    {
        add => SDK.Analytics.SessionStarted += value;
        remove => SDK.Analytics.SessionStarted -= value;
    }

    public event Action<bool, float>? ApplicationPaused
    {
        add => SDK.LifecycleHelper.OnApplicationPauseEvent += value;
        remove => SDK.LifecycleHelper.OnApplicationPauseEvent -= value;
    }

    public IAppInfoProxy AppInfo { get; } = new PlatformAppInfoProxy();

    public IRemoteConfigProxy RemoteConfig { get; } = new PlatformRemoteConfigProxy();

    public IIDFAProxy IDFA { get; } = new PlatformIDFAProxy();

    /// <summary>
    /// Looked up at each read, while the three proxies above are made once.
    /// </summary>
    public IAnalytics Analytics => SDK.GetModule<IAnalytics>()!;

    public void SetCrashMetadata(string key, string? value) => SDK.SetCrashMetadata(key, value);

    /// <summary>
    /// The currency comes second here but last in the SDK's record, and both are strings: a mix-up
    /// would compile.
    /// </summary>
    public void TrackAdRevenue(decimal revenue, string currencyCode, string mediation, string networkName, string adUnitId, string adType) =>
        SDK.RevenueTracker.TrackAdRevenue(new(revenue, mediation, networkName, adUnitId, adType, currencyCode));

    public Task<string?> DownloadFile(string url) => FileDownloader.Instance.DownloadFile(url);

    public void RegisterPlatformAnalyticsProcessor(AnalyticsEventHandler handler) =>
        SDK.Analytics.AddEventProcessor(new PlatformAnalyticsProcessor(handler));

    /// <summary>Changes nothing.</summary>
    sealed class PlatformAnalyticsProcessor(AnalyticsEventHandler handler) : IAnalyticsEventProcessor
    {
        public Event ProcessEvent(Event e)
        {
            // Runs inside the SDK's processing, which gets the event back only when the handler is
            // done.
            handler(e.Name, e.ArgumentType, e.ArgumentValue, e.Payload);
            return e;
        }
    }
}
