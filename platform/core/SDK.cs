using Engine;
using Halvark.Logging;
using Log = Engine.Log;

namespace Halvark;

/// <summary>The way to all services of the platform. They can be used before <see cref="Init"/> has started them.</summary>
public static class SDK
{
    public static SDKStats Stats => Core.Stats;

    public static RemoteConfig RemoteConfig => Core.RemoteConfig;

    public static Analytics Analytics => Core.Analytics;

    public static AppsFlyerManager AppsFlyer => Core.AppsFlyer;

    public static AdjustManager Adjust => Core.Adjust;

    public static RevenueTracker RevenueTracker => Core.RevenueTracker;

    public static AdRevenueTracker AdRevenueTracker => Core.AdRevenueTracker;

    public static RewardsManager Rewards => Core.Rewards;

    public static GameServer GameServer => Core.GameServer;

    public static DataRegulationsManager DataRegulations => Core.DataRegulations;

    public static IAppLifecycleHelper LifecycleHelper => Core.LifecycleHelper;

    public static SceneObject? SceneObject => Core.SceneObject;

    public static bool Initialized => Core.Initialized;

    public static ILogger Logger => LoggerFactory.Default.GetLogger();

    public static IAdManager Ads
    {
        get => Core.GetModule<IAdManager>(() => new AdManager());
        set => Core.SetModule(value);
    }

    public static IAnalytics AnalyticsPipeline
    {
        get => Core.GetModule<IAnalytics>(() => new AnalyticsPipeline());
        set => Core.SetModule(value);
    }

    public static IPushNotifications PushNotifications
    {
        get => Core.GetModule<IPushNotifications>(() => new PushNotifications());
        set => Core.SetModule(value);
    }

    public static BaseInApps InApps
    {
        get => Core.GetModule<BaseInApps>(() => new InApps3());
        set => Core.SetModule(value);
    }

    public static AssetBundleManager AssetBundles
    {
        get => Core.GetModule(() => new AssetBundleManager());
        set => Core.SetModule(value);
    }

    static SDKCore Core => App.Share<SDKCore>();

    /// <summary>Starts the services and modules in their order. Nothing here waits: what takes time goes on by itself.</summary>
    public static void Init()
    {
        if (Initialized)
        {
            Logger.Error?.Log("[KVQSDK] Already initialized");
            return;
        }

        SetLogLevel();
        Logger.Info?.Log("[KVQSDK] Init");
        Core.Initialized = true;
        Core.InitSceneObject();
        Storage.Init();

        object[] modules = [Ads, AnalyticsPipeline, PushNotifications];
        foreach (var module in modules.OfType<ISDKModule>()) module.DependenciesReady();

        InitModule(Stats, Stats.Init);
        InitModule(Analytics, Analytics.Init);
        InitModule(GameServer, GameServer.Init);
        InitModule(Rewards, Rewards.Init);
        InitModule(Ads);
        InitModule(AnalyticsPipeline, AnalyticsPipeline.Init);
        InitModule(PushNotifications, PushNotifications.Init);
        InitModule(InApps, InApps.Init);
        InitModule(AssetBundles, AssetBundles.Init);

        LogStart().Forget();
        SetDefaultCrashMetadata().Forget();
    }

    /// <summary>A fact that helps whoever reads the log after a crash.</summary>
    public static void SetCrashMetadata(string key, string? value) => Log.Info($"[KVQSDK] {key}: {value}");

    /// <summary>Waits before another attempt. Cancelling ends the wait early, without an exception.</summary>
    public static async Task RetryCooldown(int seconds, int maxCooldown, CancellationTokenSource? cts = null)
    {
        try
        {
            await Wait.Seconds(Math.Min(seconds, maxCooldown), cts?.Token ?? default);
        }
        catch (OperationCanceledException)
        {
            // Someone does not want to wait any longer.
        }
    }

    static void SetLogLevel()
    {
        if (RemoteConfig.GetString("debug/log_level") is not { Length: > 0 } level) return;
        LoggerFactory.Default.Settings.LogLevel = level switch
        {
            "verbose" => LogLevel.Verbose,
            "info" => LogLevel.Info,
            "warning" => LogLevel.Warning,
            _ => LogLevel.Error,
        };
        Logger.Info?.Log($"[KVQSDK] Custom log level \"{level}\"");
    }

    /// <summary>A module that fails is logged and does not keep the next ones from starting.</summary>
    static void InitModule(object module, Action? init = null)
    {
        try
        {
            if (module is not ISDKModule own) init?.Invoke();
            else if (own.AutoInit) own.Init().Forget();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    /// <summary>What the analytics learn from a start. Some answers take their time, and none holds up the next.</summary>
    static async Task LogStart()
    {
        Analytics.LogStartupTime();
        Analytics.LogIfAppFirstStartup();
        var adTracking = Analytics.LogAdTrackingStatus();
        Analytics.LogIfAppUpdated();
        var installData = Analytics.LogAndroidInstallData();
        Analytics.LogAndroidCarrierData();
        Analytics.LogAndroidDeviceData();
        await Task.WhenAll(adTracking, installData);
    }

    static async Task SetDefaultCrashMetadata()
    {
        SetCrashMetadata("external_id", GameServer.ExternalId);
        SetCrashMetadata("idfv", Device.Current.UniqueIdentifier);
        SetCrashMetadata("total_disk_space", FileSystem.GetTotalDiskSpacePretty());
        SetCrashMetadata("free_disk_space", FileSystem.GetFreeDiskSpacePretty());
        SetCrashMetadata("idfa", await IDFAHelper.GetAsync());
    }
}
