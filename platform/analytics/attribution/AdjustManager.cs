/*
 * Starts the Adjust service from local settings and then works in two directions. Outgoing events
 * go through CreateAdjustEvent, which swaps the event's name for a token from the game server's
 * map, and then through Send; a name without a token is dropped. Incoming attribution reaches
 * HandleAttribution, which stores it in the preferences that MediaSource, Campaign and
 * RawAttributionData read. Init has to come before events, because it creates the token provider.
 */
using Engine;
using Halvark.Configs;
using Halvark.Logging;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>The connection to Adjust: starts it, remembers where the player came from and sends events.</summary>
sealed class AdjustManager : IAdjustManager
{
    const string MediaSourceKey = "KVQ_Adjust_MediaSource";
    const string CampaignKey = "KVQ_Adjust_Campaign";
    const string RawAttributionDataKey = "KVQ_Adjust_RawAttributionData";
    const string Failed = "Failed to initialize.";
    const string Advice = "Please go to content/AdjustConfig.json and configure";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Adjust");
    /// <summary>
    /// Completed by AskForId once the service has given the device id; until then callers of GetId
    /// keep waiting.
    /// </summary>
    readonly TaskCompletionSource<string> id = new();
    /// <summary>
    /// Null until Init has found an app token, so it also serves as the sign that events may be
    /// sent.
    /// </summary>
    InitSectionConfigProvider<AdjustGameServerConfig>? tokens;

    public event Action<Dictionary<string, object?>>? AttributionChanged;

    public string MediaSource => Preferences.Get(MediaSourceKey, "")!;

    public string Campaign => Preferences.Get(CampaignKey, "")!;

    public JObject? RawAttributionData => PreferencesEx.GetObject<JObject>(RawAttributionDataKey);

    internal AdjustConfig? Config { get; set; } = JSON.DeserializeFromResources<AdjustConfig>("AdjustConfig", optional: true);

    static Preferences Preferences => App.Current.Preferences;

    static IAdjust Service => PartnerServices.Current.Adjust;

    public Task Init()
    {
        logger.Info?.Log("Init");
        // The pattern fails for a null config as well as for an empty token; the warning below
        // tells the two apart.
        if (Config is not { AppToken: not "" })
        {
            logger.Warning?.Log($"{Failed} {(Config == null ? "Failed to load config" : "App token is not configured")}\n{Advice} settings");
            return Task.CompletedTask;
        }

        // Created before the handlers and the service, so that an event sent from a callback
        // already finds it.
        tokens = new("adjust_config", "resources://BuiltInConfigs/adjust_config");
        IDFAHelper.ForceRefreshed += () =>
        {
            if (IDFAPlugin.AuthorizationStatus == IDFAPlugin.Status.Authorized) SendEvent("user_att_opt_in");
        };
        Service.AddGlobalParameter("external_id", SDK.GameServer.ExternalId);
        // Empty optional ids are passed as null, so the service sees them as not given rather than
        // as blank values.
        Service.Initialise(new(Config.AppToken)
        {
            IsSandbox = Config.EnableSandboxEnvironment,
            ExternalDeviceId = SDK.GameServer.ExternalId,
            IsVerbose = Config.EnableVerboseLogs,
            SendsInBackground = true,
            TracksPreinstalls = true,
            AttributionChanged = HandleAttribution,
            ConsentWaitingInterval = SDK.RemoteConfig.GetIntWithExplicitDefaultValue("appsflyer_att_timeout", 60),
            FacebookAppId = Config.FacebookAppId == "" ? null : Config.FacebookAppId,
            DefaultTracker = Config.DefaultTracker == "" ? null : Config.DefaultTracker,
        });
        // Neither this nor the push token is awaited, so Init returns without waiting for them.
        AskForId().Forget();
        SetPushTokenForUninstallTracking().Forget();
        return Task.CompletedTask;
    }

    public Task<string> GetId() => id.Task;

    /// <summary>
    /// A given payload replaces the event's empty Parameters; without one they stay empty.
    /// </summary>
    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? payload = null)
    {
        if (CreateAdjustEvent(eventName) is { } e) Send(eventName, payload == null ? e : e with { Parameters = payload });
    }

    public void SendPurchaseEvent(string currencyIsoCode, decimal revenue, string transactionId)
    {
        const string Name = "iap_purchase";
        if (CreateAdjustEvent(Name) is { } e) Send(Name, e with { Revenue = (double)revenue, Currency = currencyIsoCode, DeduplicationId = transactionId });
    }

    public void SendAdRevenue(AdRevenueData data)
    {
        var source = data.AdProviderName switch
        {
            "max" => "applovin_max_sdk",
            "ironsource" => "ironsource_sdk",
            _ => "publisher_sdk",
        };
        // Ad revenue has a call of its own and needs no token from the map.
        Service.TrackAdRevenue(source, data.NetworkName, data.AdUnitId, data.AdFormat, (double)data.Revenue, "USD");
    }

    /// <summary>
    /// Gives null, and so drops the event, when Init has not got as far as the tokens, when the
    /// settings have no map, or when the name has no token in it.
    /// </summary>
    AdjustEvent? CreateAdjustEvent(string eventName)
    {
        // Not started: that was told once.
        if (tokens == null) return null;
        // Read again for each event, so settings that arrive later take effect without a restart.
        if (tokens.Config?.AndroidTokenRemap is not { } map)
        {
            logger.Warning?.Log("Token remap config is not configured");
            return null;
        }

        var token = map.GetValueOrDefault(eventName);
        logger.Verbose?.Log($"Token for event \"{eventName}\" -> \"{token}\"");
        // A name missing from the map and one mapped to an empty token are treated alike.
        return string.IsNullOrEmpty(token) ? null : new(token);
    }

    void Send(string eventName, AdjustEvent e)
    {
        logger.Info?.Log($"Send event: \"{eventName}\" -> \"{e.Token}\"");
        Service.TrackEvent(e);
    }

    void HandleAttribution(AdjustAttribution attribution)
    {
        var data = JObject.FromObject(attribution);
        var (source, campaign) = (attribution.Network ?? "", attribution.Campaign ?? "");
        // Only source and campaign decide whether anything is stored; a missing value counts as an
        // empty string. Repeated reports of the same pair therefore cause no new initialisation of
        // the game server.
        if (source != MediaSource || campaign != Campaign)
        {
            logger.Info?.Log($"Attribution data changed \"{MediaSource}\" -> \"{source}\", \"{Campaign}\" -> \"{campaign}\"");
            // Stored before ForceReinit, so that code reading the properties from there on sees
            // the new values.
            Preferences.Set(MediaSourceKey, source);
            Preferences.Set(CampaignKey, campaign);
            PreferencesEx.SetObject(RawAttributionDataKey, data);
            SDK.GameServer.ForceReinit();
        }

        // Raised for unchanged attribution too, unlike the storing above.
        AttributionChanged?.SafeInvoke(data.ToObject<Dictionary<string, object?>>()!);
    }

    async Task AskForId() => id.TrySetResult(await Service.GetDeviceId());

    static async Task SetPushTokenForUninstallTracking()
    {
        // Without a push token the service is simply not given one.
        if (await PushTokenUtils.GetAndroidPushToken(10) is { } token) Service.SetPushToken(token);
    }
}
