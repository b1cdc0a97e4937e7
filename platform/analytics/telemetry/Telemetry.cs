/*
 * Builds the collectors and switches them and the traces on or off as the remote settings say.
 * Initialize applies the settings once and then again on every update; each time ApplySettings
 * decides whether telemetry is on and gives every collector the list of wanted metrics. The public
 * trace methods and NotifyGameIsPlayable do nothing but log an error until Initialize has
 * succeeded. After that, TraceReporter still drops traces while telemetry is off.
 */
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>
/// Measures how the program runs on this device and reports it, if the remote settings ask for it. Chance decides once in a run
/// whether it takes part.
/// </summary>
public sealed class Telemetry
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Telemetry");
    /// <summary>
    /// Drawn once and kept, so repeated updates with the same rate give the same answer. A value of
    /// 0.4 stays out at a rate of 0.25 and joins when the rate rises to 0.5.
    /// </summary>
    readonly float activationRateValue = App.Current.Random.NextSingle();
    readonly TraceReporter traces = new();
    readonly LoadTimeCollector loadTime;
    /// <summary>
    /// Includes loadTime, which has a field of its own because NotifyGameIsPlayable must reach it
    /// directly.
    /// </summary>
    readonly IReadOnlyList<MetricCollector> collectors;
    readonly bool isLowEndDevice;
    bool isInitialized;

    /// <param name="analytics">Null: the platform's own.</param>
    public Telemetry(IAnalytics? analytics = null)
    {
        // One reporter and one TraceReporter are shared by all collectors, so switching the traces
        // off here also stops those of the measured durations.
        var reporter = new MetricReporter(analytics ?? SDK.GetModule<IAnalytics>()!, traces, logger);
        isLowEndDevice = LowEndDeviceHelper.IsThisALowEndDevice(logger);
        loadTime = new(reporter, logger);
        collectors =
        [
            loadTime,
            new FPSCollector(reporter, logger),
            new RuntimeMemoryCollector(reporter),
            new ThermalStateCollector(reporter),
            new BatteryCollector(reporter),
            new ResumeTimeCollector(reporter),
            new DiskSizeCollector(reporter, logger, Metric.AppInstallSize, 0, InstallSizeHelper.GetInstallSizeKb),
            new DiskSizeCollector(reporter, logger, Metric.DataDownloadVolume, 60, InstallSizeHelper.GetDownloadedContentSizeKb),
        ];
    }

    public void Initialize()
    {
        if (isInitialized)
        {
            logger.Warning?.Log("Telemetry is already initialized.");
            return;
        }

        logger.Verbose?.Log("Initialize Telemetry");
        try
        {
            // If this throws, there is no subscription and isInitialized stays false, so
            // Initialize can be called again.
            ApplySettings();
            SDK.RemoteConfig.Updated += ApplySettings;
            isInitialized = true;
        }
        catch (Exception e)
        {
            // The game can be played without it.
            logger.Error?.Log($"Initialization error: {e}");
        }
    }

    /// <summary>To be called whenever a screen opens on which the player can do something. The first time counts.</summary>
    public void NotifyGameIsPlayable()
    {
        // A call before Initialize is refused and its time is not kept; a later call has to supply
        // it.
        if (IsReady(nameof(NotifyGameIsPlayable))) loadTime.ReportLoadTime(StartupTime.GetTimeFromStartup());
    }

    public void StartTrace(string traceName)
    {
        if (IsReady(nameof(StartTrace))) traces.Start(traceName);
    }

    public void StopTrace(string traceName)
    {
        if (IsReady(nameof(StopTrace))) traces.Stop(traceName);
    }

    public void SetAttribute(string traceName, string attribute, string value)
    {
        if (IsReady(nameof(SetAttribute))) traces.SetAttribute(traceName, attribute, value);
    }

    public void SetMetric(string traceName, string metric, long value)
    {
        if (IsReady(nameof(SetMetric))) traces.SetMetric(traceName, metric, value);
    }

    bool IsReady(string operation)
    {
        if (!isInitialized) logger.Error?.Log($"Cannot invoke Telemetry.{operation} before Telemetry is initialized.");
        return isInitialized;
    }

    void ApplySettings()
    {
        var settings = SDK.RemoteConfig.Get<TelemetryConfig>(TelemetryConfig.Key);
        // Missing settings mean off.
        var isEnabled = settings != null && IsEnabledBy(settings);
        // Must come before the collectors are set up: LoadTimeCollector may send a load time it
        // has kept as soon as it is enabled, and the trace for it would be dropped if traces were
        // still off.
        traces.SetEnabled(isEnabled);
        // An empty list disables every collector, which is how telemetry is turned off during a
        // run. Enabled settings without a list of metrics leave only the game's own traces
        // working.
        var metrics = isEnabled ? MetricAliases.ParseToMetrics(settings!.EnabledMetrics ?? [], logger) : [];
        foreach (var collector in collectors) collector.Setup(metrics);
    }

    bool IsEnabledBy(TelemetryConfig settings)
    {
        if (!settings.Enabled) return false;
        if (isLowEndDevice && !settings.LowEndDevicesEnabled)
        {
            logger.Verbose?.Log("Telemetry Initialization discarded due to LowEndDevice rules");
            return false;
        }

        // The limit is included, so the default rate of 1 lets every run take part.
        if (activationRateValue <= settings.ActivationRate) return true;
        logger.Verbose?.Log($"Telemetry Initialization discarded due to activation rate of {settings.ActivationRate}");
        return false;
    }
}
