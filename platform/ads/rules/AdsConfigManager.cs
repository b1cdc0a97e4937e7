using Halvark.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>Holds the settings of the adverts and follows their changes.</summary>
public sealed class AdsConfigManager(IProxy proxy)
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");

    /// <summary>Null before <see cref="Init"/>.</summary>
    public AdsConfig? Config { get; private set; }

    public void Init()
    {
        if (Config != null) return;
        proxy.RemoteConfig.Updated += UpdateConfig;
        UpdateConfig();
    }

    /// <summary>False when the settings name places for interstitials, and this is none of them.</summary>
    public bool PlacementEnabled(string placement) =>
        Config?.Placements is not { } placements || placements.ContainsKey(placement) || placement == Placements.AlwaysShow;

    /// <summary>Seconds until a slot whose units have all failed is tried again.</summary>
    public float GetRetryRequestTimeout(int retryCount, string adSlot)
    {
        var own = Config?.InterstitialAdSlots?.AdSlots?.GetValueOrDefault(adSlot)?.PeriodRefreshSettings
            ?? Config?.RewardedAdSlots?.AdSlots?.GetValueOrDefault(adSlot)?.PeriodRefreshSettings;
        var config = Config ?? new();
        var (period, increment, max) = own != null
            ? (own.Period, own.PeriodIncrementValue, own.PeriodMaxValue)
            : (config.RefreshPeriod, config.RefreshPeriodIncrementValue, config.RefreshPeriodMaxValue);
        return MathF.Min(period + increment * (retryCount - 1), max);
    }

    void UpdateConfig()
    {
        Config = proxy.RemoteConfig.AdsConfig ?? new();
        logger.Verbose?.Log($"AdsConfig:\n {WithoutKeys(Config)}");
    }

    /// <summary>The keys open accounts with ad networks and have no place in a log.</summary>
    internal static string WithoutKeys(AdsConfig config)
    {
        var tree = JObject.FromObject(config);
        foreach (var member in tree.Descendants().OfType<JProperty>())
        {
            if (member.Value.Type == JTokenType.String && (member.Name.EndsWith("sdk_key") || member.Name.EndsWith("app_key") || member.Name == "account_id"))
                member.Value = "***";
        }

        return tree.ToString(Formatting.Indented);
    }
}
