/*
 * Sends events to Firebase Analytics once the service has proved usable. Init launches Start,
 * which loads the allowlist, checks the service and finally sets isAvailable; events and user
 * properties that come earlier are dropped, not queued. The public methods end in the private
 * LogEvent, which applies the allowlist, converts the payload and adapts the name. GetInstanceId
 * instead waits for the check to end.
 */
using Engine;
using Halvark.Configs;
using Halvark.Logging;

namespace Halvark;

/// <summary>Passes events on to Firebase Analytics, with their payload and as far as the game server's settings allow them.</summary>
sealed class FirebaseAnalyticsTracker : IAnalyticsTracker, IAnalyticsSink
{
    const int EventNameMaxLength = 40;
    /// <summary>
    /// One advertisement's revenue goes out under each of these names, and the allowlist decides on
    /// each separately.
    /// </summary>
    static readonly string[] AdRevenueEvents =
        ["client_ad_revenue", "client_ad_revenue_2", "client_ad_revenue_3", "client_ad_revenue_4", "client_ad_revenue_5", "ad_impression"];

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Analytics");
    readonly InitSectionConfigProvider<FirebaseGameServerConfig> settings = new("firebase_config");
    /// <summary>
    /// Completed when Start's check ends, whether it succeeded, failed or threw, so that waiting
    /// callers are released.
    /// </summary>
    readonly TaskCompletionSource check = new();
    /// <summary>
    /// Null means that no list has come yet, and then no name is held back.
    /// </summary>
    HashSet<string>? allowlist;
    bool isAvailable;

    public static FirebaseAnalyticsTracker Shared => App.Share<FirebaseAnalyticsTracker>();

    static IFirebaseAnalytics Service => PartnerServices.Current.Firebase;

    public void Init() => Start().Forget();

    public void LogEvent(Event e) => LogEvent(e.Name, e.Payload);

    public void SendEvent(AnalyticsEvent e) => LogEvent(e.Name, e.Payload);

    /// <summary>
    /// Needs Init to have been called, as only Start completes the check.
    /// </summary>
    public async Task<string?> GetInstanceId()
    {
        await check.Task;
        return await Service.GetInstanceId();
    }

    /// <summary>A fact about the player that goes with all later events.</summary>
    public void SetUserProperty(string key, string value)
    {
        if (isAvailable) Service.SetUserProperty(key, value);
    }

    public void SendAdRevenue(AdRevenueData data)
    {
        // Builds a new payload for each name, so the events share no dictionary.
        foreach (var name in AdRevenueEvents) LogEvent(name, CreateAdRevenuePayload(data));
    }

    public void SendCcrtCumulativeEvent(AdRevenueData data, decimal threshold)
    {
        var payload = CreateAdRevenuePayload(data);
        // The threshold goes beside the advertisement's own earnings: a threshold of 0.05 passed
        // by an advertisement worth 0.002 gives revenue 0.05 and value 0.002.
        payload["revenue"] = (double)threshold;
        LogEvent("ccrtcumulative", payload);
    }

    /// <summary>The player's adverts have earned what the remote settings aim at.</summary>
    public void SendCctrEvent(AdRevenueData data, decimal cumulativeRevenue)
    {
        var payload = CreateAdRevenuePayload(data);
        payload["cumulative_revenue"] = (double)cumulativeRevenue;
        LogEvent(EventNames.RevenueThresholdEvent, payload);
    }

    /// <summary>
    /// Spaces, hyphens and square brackets become underscores, then the name is cut to its first 40
    /// characters. For example, "my event-[1]" becomes "my_event__1_".
    /// </summary>
    internal static string AdaptEventName(string name)
    {
        foreach (var sign in " -[]") name = name.Replace(sign, '_');
        return name.Length > EventNameMaxLength ? name[..EventNameMaxLength] : name;
    }

    /// <summary>Null for what the service does not take.</summary>
    internal static object? ConvertToFirebaseParameter(object? value) => value switch
    {
        bool or string => value.ToString(),
        short or ushort or int or uint or long => Convert.ToInt64(value),
        ulong or float or double => Convert.ToDouble(value),
        _ => null,
    };

    async Task Start()
    {
        // The first picture does not wait for the settings.
        await Wait.EndOfFrame();
        IDFAHelper.ForceRefreshed += () =>
        {
            if (IDFAPlugin.AuthorizationStatus == IDFAPlugin.Status.Authorized) LogEvent("user_att_opt_in");
        };
        App.Current.Preferences.Set("IABTCF_EnableAdvertiserConsentMode", 1);
        App.Current.Preferences.Save();
        settings.ConfigUpdated += UpdateAllowlist;
        // Called directly as well, because settings that are already present need not raise
        // ConfigUpdated again.
        UpdateAllowlist();

        try
        {
            // Returning here leaves isAvailable false, so events stay dropped, while the finally
            // block still releases those waiting.
            if (!await Service.CheckDependencies()) return;
            Service.SetCollectionEnabled(true);
            Service.SetUserId(SDK.GameServer.ExternalId);
            // Set last, so no event goes out before collection is on and the user id is known.
            isAvailable = true;
        }
        finally
        {
            check.TrySetResult();
        }
    }

    /// <summary>Settings without a list leave the last one in force.</summary>
    void UpdateAllowlist() => allowlist = settings.Config?.EventAllowlist ?? allowlist;

    void LogEvent(string name, Dictionary<string, object?>? payload = null)
    {
        // The comparison with false lets names through while there is no list. The list is checked
        // with the name as given, before adaptation, so "my event" must be listed with its space.
        if (!isAvailable || allowlist?.Contains(name) == false) return;
        logger.Verbose?.Log($"Logging Firebase event: {name}");
        var parameters = new Dictionary<string, object>();
        foreach (var (key, value) in payload ?? [])
        {
            // Values that convert to null are left out and the rest of the event is still sent; a
            // decimal is one such value.
            if (ConvertToFirebaseParameter(value) is { } parameter) parameters[key] = parameter;
        }

        Service.LogEvent(AdaptEventName(name), parameters);
    }

    /// <summary>
    /// Revenue is cast to double because a decimal would be dropped when the parameters are
    /// converted.
    /// </summary>
    static Dictionary<string, object?> CreateAdRevenuePayload(AdRevenueData data) => new()
    {
        ["ad_platform"] = data.AdProviderName,
        ["ad_source"] = data.NetworkName,
        ["ad_unit_name"] = data.AdUnitId,
        ["ad_format"] = data.AdFormat,
        ["value"] = (double)data.Revenue,
        ["currency"] = "USD",
    };
}
