using Engine;
using Halvark.Ads;
using Halvark.Logging;

namespace Halvark;

/// <summary>The way to all services of the platform. They can be used before <see cref="Init"/> has started them.</summary>
public static class SDK
{
    public static SDKStats Stats => Core.Stats;

    public static RemoteConfig RemoteConfig => Core.RemoteConfig;

    public static Analytics Analytics => Core.Analytics;

    public static AppsFlyerManager AppsFlyer => Core.AppsFlyer;

    public static IAdjustManager Adjust
    {
        get => Core.Adjust;
        set => Core.Adjust = value;
    }

    public static RevenueTracker RevenueTracker => Core.RevenueTracker;

    public static AdRevenueTracker AdRevenueTracker => Core.AdRevenueTracker;

    public static RewardsManager Rewards => Core.Rewards;

    public static GameServer GameServer => Core.GameServer;

    public static DataRegulationsManager DataRegulations => Core.DataRegulations;

    public static IAppLifecycleHelper LifecycleHelper
    {
        get => Core.LifecycleHelper;
        set => Core.LifecycleHelper = value;
    }

    public static SceneObject? SceneObject => Core.SceneObject;

    public static bool Initialized => Core.Initialized;

    public static ILogger Logger => LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag);

    public static IAdManager Ads
    {
        get => GetModule<IAdManager>()!;
        set => SetModule(value);
    }

    public static IPushNotifications PushNotifications
    {
        get => GetModule<IPushNotifications>()!;
        set => SetModule(value);
    }

    public static BaseInApps InApps
    {
        get => Core.InApps;
        set => Core.InApps = value;
    }

    public static AssetBundleManager AssetBundles
    {
        get => Core.AssetBundles;
        set => Core.AssetBundles = value;
    }

    static SDKCore Core => App.Share<SDKCore>();

    /// <summary>The module that was set for this interface, else the platform's own; null when it has none.</summary>
    public static T? GetModule<T>() where T : class
    {
        if (Core.GetModule<T>() is { } module) return module;
        var made = CreateDefaultModule(typeof(T)) as T;
        if (made != null) SetModule(made);
        return made;
    }

    public static void SetModule<T>(T module) where T : class => Core.SetModule(module);

    /// <summary>Starts the services and modules in their order. Nothing here waits: what takes time goes on by itself.</summary>
    public static void Init()
    {
        if (Initialized)
        {
            Logger.Error?.Log("Already initialized");
            return;
        }

        SetLogLevel();
        Logger.Info?.Log("Init");
        Core.Initialized = true;
        Core.InitSceneObject();
        Storage.Init();

        var (ads, pipeline, push) = (Ads, GetModule<IAnalytics>()!, PushNotifications);
        foreach (var module in new object[] { ads, pipeline, push }.OfType<ISDKModule>()) module.DependenciesReady();

        InitModule(Stats, Stats.Init);
        InitModule(Analytics, Analytics.Init);
        InitModule(GameServer, GameServer.Init);
        InitModule(Rewards, Rewards.Init);
        InitModule(ads);
        InitModule(pipeline, pipeline.Init);
        InitModule(push, push.Init);
        InitModule(InApps, InApps.Init);
        InitModule(AssetBundles, AssetBundles.Init);

        LogStart();
        SetDefaultCrashMetadata().Forget();
    }

    /// <summary>A fact that helps whoever reads the log after a crash.</summary>
    public static void SetCrashMetadata(string key, string? value) => Logger.Info?.Log($"{key}: {value}");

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

    static object? CreateDefaultModule(Type type) =>
        type == typeof(IAdManager) ? new AdManager(new PlatformProxy())
        : type == typeof(IAnalytics) ? AnalyticsPipeline.WithDefaults()
        : type == typeof(IPushNotifications) ? new PushNotifications()
        : null;

    static void SetLogLevel()
    {
        if (RemoteConfig.GetString("debug/log_level") is not { Length: > 0 } level) return;
        LoggerFactory.Default.Settings.LogLevel = level switch
        {
            "verbose" => Logging.LogLevel.Verbose,
            "info" => Logging.LogLevel.Info,
            "warning" => Logging.LogLevel.Warning,
            _ => Logging.LogLevel.Error,
        };
        Logger.Info?.Log($"Custom log level \"{level}\"");
    }

    /// <summary>A module that fails is logged and does not keep the next ones from starting.</summary>
    static void InitModule(object module, Action? init = null)
    {
        if (module is ISDKModule { AutoInit: false }) return;
        Logger.Info?.Log($"Starting {module.GetType().Name}");
        try
        {
            if (module is ISDKModule own) own.Init().Forget();
            else init?.Invoke();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    /// <summary>What the analytics learn from a start. Some answers take their time, and none holds up the next.</summary>
    static void LogStart()
    {
        Action log = Analytics.LogStartupTime;
        log += Analytics.LogIfAppFirstStartup;
        log += () => Analytics.LogAdTrackingStatus().Forget();
        log += Analytics.LogIfAppUpdated;
        log += () => Analytics.LogAndroidInstallData().Forget();
        log += Analytics.LogAndroidCarrierData;
        log += Analytics.LogAndroidDeviceData;
        log += () => Analytics.LogUserIds().Forget();
        log.SafeInvoke();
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
