namespace Halvark.Ads;

/// <summary>All that the adverts need of the platform.</summary>
public interface IProxy
{
    /// <summary>A new session of play has begun.</summary>
    event Action? SessionStarted;

    /// <summary>Paused or resumed; on a resume with the length of the pause in seconds.</summary>
    event Action<bool, float>? ApplicationPaused;

    IAppInfoProxy AppInfo { get; }

    IRemoteConfigProxy RemoteConfig { get; }

    IAnalytics Analytics { get; }

    IIDFAProxy IDFA { get; }

    void SetCrashMetadata(string key, string? value);

    void TrackAdRevenue(decimal revenue, string currencyCode, string mediation, string networkName, string adUnitId, string adType);

    /// <summary>The path of the file, or null when it could not be had.</summary>
    Task<string?> DownloadFile(string url);

    /// <summary>Hears of every event of the platform's own analytics.</summary>
    void RegisterPlatformAnalyticsProcessor(AnalyticsEventHandler handler);
}
