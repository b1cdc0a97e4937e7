/*
 * Starts the AppsFlyer service and passes events and purchases to it. Init checks the config, sets
 * the service up in a fixed order, and registers this object as the receiver of its callbacks.
 * Conversion data comes back through ConversionDataSuccess, which logs it once per installation,
 * stores a changed source or campaign in preferences and raises an event for listeners. The
 * attribution properties read those same preferences, so they keep their values between runs.
 */
using System.Globalization;
using Engine;
using Halvark.Logging;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>The connection to AppsFlyer: starts it, remembers where the player came from and sends events.</summary>
public sealed class AppsFlyerManager : IAttribution, IAppsFlyerReceiver
{
    const string MediaSourceKey = "KVQ_AppsFlyer_MediaSource";
    const string CampaignKey = "KVQ_AppsFlyer_Campaign";
    const string RawAttributionDataKey = "KVQ_AppsFlyer_RawAttributionData";
    const string ConversionEventSentKey = "KVQ_AppsFlyer_ConversionEventSent";
    const string Failed = "Failed to initialize.";
    const string Advice = "Please go to content/AppsFlyerConfig.json and configure";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "AppsFlyer");

    public event Action<Dictionary<string, object?>?>? OnConversionDataReceived;

    public event Action<Dictionary<string, object?>>? OnAppOpenAttribution;

    public event Action<Dictionary<string, object?>>? OnDeepLinkActivated;

    public string MediaSource => Preferences.Get(MediaSourceKey, "")!;

    public string Campaign => Preferences.Get(CampaignKey, "")!;

    public JObject? RawAttributionData => PreferencesEx.GetObject<JObject>(RawAttributionDataKey);

    /// <summary>For a game that has such an event of its own.</summary>
    public bool DisablePlatformGcProEvent { get; set; }

    /// <summary>Tells the service of players who are worth most.</summary>
    internal GcProEvent GcPro => field ??= new();

    /// <summary>
    /// Null when no config could be loaded, in which case Init logs an error and stops.
    /// </summary>
    internal AppsFlyerConfig? Config { get; set; } = JSON.DeserializeFromResources<AppsFlyerConfig>("AppsFlyerConfig", optional: true);

    static Preferences Preferences => App.Current.Preferences;

    static IAppsFlyer Service => PartnerServices.Current.AppsFlyer;

    public void Init()
    {
        if (Config == null)
        {
            logger.Error?.Log($"{Failed} Failed to load config\n{Advice} settings");
            return;
        }

        if (Config.DevKey == "")
        {
            // Nothing is wrong: not every build has one.
            logger.Warning?.Log($"{Failed} Dev key is not set\n{Advice} correct dev key");
            return;
        }

        // Debug mode and user id are set before the service is initialised, and the waiting for
        // consent and the TCF setting before Start, since the service begins to report from Start
        // on.
        Service.SetDebugMode(Config.DebugEnabled);
        Service.SetCustomerUserId(SDK.GameServer.ExternalId);
        // Passing this object makes the service call the receiver methods below.
        Service.Initialise(Config.DevKey, Config.AppleAppId, this);
        Service.SubscribeToDeepLinks();
        Service.WaitForTrackingAuthorisation(SDK.RemoteConfig.GetIntWithExplicitDefaultValue("appsflyer_att_timeout", 60));
        Service.SetTcfDataCollection(false);
        Service.Start();
        IDFAHelper.ForceRefreshed += () => SendEvent("user_att_opt_in", new Dictionary<string, string>());
        Service.StartAdRevenue();
        // Not awaited, so the steps after it do not wait for the push token.
        RegisterUninstall().Forget();
        GcPro.Init();
        // Added after its own Init, so it is set up before it sees its first event.
        SDK.Analytics.AddEventProcessor(GcPro);
    }

    public string? GetAppsFlyerId() => Service.GetId();

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string> values)
    {
        logger.Info?.Log($"Send event: \"{eventName}\"");
        Service.SendEvent(eventName, values);
    }

    public void SendPurchaseEvent(string currencyIsoCode, decimal revenue, string? contentType = null)
    {
        // The invariant culture keeps the decimal point: 4.99 is sent as 4.99 even where the
        // player's language writes 4,99.
        var values = new Dictionary<string, string> { ["af_currency"] = currencyIsoCode, ["af_revenue"] = revenue.ToString(CultureInfo.InvariantCulture) };
        // A null or empty content type leaves the field out instead of sending it blank.
        if (!string.IsNullOrEmpty(contentType)) values["af_content_type"] = contentType;
        SendEvent("af_purchase", values);
    }

    /// <summary>
    /// Null data is logged and otherwise ignored, so the stored attribution stays and listeners
    /// hear nothing.
    /// </summary>
    public void ConversionDataSuccess(Dictionary<string, object?>? data)
    {
        logger.Info?.Log("ConversionDataSuccess\n" + (data == null ? "NULL" : string.Concat(data.Select(entry => $"{entry.Key} -> {entry.Value}\n"))));
        if (data == null) return;

        var (source, campaign) = (Text("media_source"), Text("campaign"));
        // The flag lives in preferences and is set before logging, so the event is not repeated on
        // later runs or if logging throws.
        if (!PreferencesEx.GetBool(ConversionEventSentKey))
        {
            PreferencesEx.SetBool(ConversionEventSentKey, true);
            SDK.Analytics.LogEvent(
                AnalyticEvents.AppsFlyerConversionData, new() { ["source"] = source, ["campaign"] = campaign, ["site_id"] = Text("af_siteid") });
        }

        // A change in either value is enough. Other fields are stored along with them but do not
        // count as a change themselves.
        if (source != MediaSource || campaign != Campaign)
        {
            logger.Info?.Log($"Attribution data changed \"{MediaSource}\" -> \"{source}\", \"{Campaign}\" -> \"{campaign}\"");
            // All three values are written before ForceReinit, so a read made during it finds the
            // new attribution.
            Preferences.Set(MediaSourceKey, source);
            Preferences.Set(CampaignKey, campaign);
            PreferencesEx.SetObject(RawAttributionDataKey, data);
            SDK.GameServer.ForceReinit();
        }

        // Listeners hear of each non-null result, changed or not.
        OnConversionDataReceived?.SafeInvoke(data);

        // A missing key and a null value both become an empty string, which matches the default of
        // the stored values it is compared with.
        string Text(string key) => Convert.ToString(data.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";
    }

    /// <summary>
    /// Only passed on to listeners; nothing is stored here or in DeepLinking.
    /// </summary>
    public void AppOpenAttribution(Dictionary<string, object?> data) => OnAppOpenAttribution?.SafeInvoke(data);

    public void DeepLinking(Dictionary<string, object?> link) => OnDeepLinkActivated?.SafeInvoke(link);

    static async Task RegisterUninstall()
    {
        // With no push token, uninstall tracking is left unset.
        if (await PushTokenUtils.GetAndroidPushToken(10) is { } token) Service.SetUninstallToken(token);
    }
}
