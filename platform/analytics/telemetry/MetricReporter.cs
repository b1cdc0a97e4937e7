/*
 * Turns a metric into the event name that analytics expects and, for durations, into a named trace
 * as well. Collectors reach it through MetricCollector, which has already checked that the metric
 * is enabled. Numbers and texts share one Send, while traces go through the TraceReporter that
 * Telemetry also uses for the game's own traces.
 */
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>Sends what was measured: as events, and durations also as traces.</summary>
sealed class MetricReporter(IAnalytics analytics, TraceReporter traces, ILogger logger)
{
    /// <summary>
    /// Send looks names up with the indexer, which throws for a missing key, so a metric needs an
    /// entry here before a collector reports it.
    /// </summary>
    static readonly Dictionary<Metric, string> Events = new()
    {
        [Metric.FirstLoadTime] = EventNames.FirstLoadTimeEvent,
        [Metric.SubsequentLoadTime] = EventNames.SubsequentLoadTimeEvent,
        [Metric.FrameStability] = EventNames.FPSStabilityEvent,
        [Metric.FrameAverage] = EventNames.FPSAverageEvent,
        [Metric.RuntimeMemory] = EventNames.RuntimeMemoryUseEvent,
        [Metric.ThermalState] = EventNames.ThermalStateEvent,
        [Metric.BatteryConsumption] = EventNames.BatteryConsumptionEvent,
        [Metric.ResumeTime] = EventNames.GameResumeTimeEvent,
        [Metric.AppInstallSize] = EventNames.InstallStorageSizeEvent,
        [Metric.DataDownloadVolume] = EventNames.DataDownloadVolumeEvent,
    };

    /// <summary>
    /// Needed for each metric passed to ReportDuration, which sends an event and a trace.
    /// </summary>
    static readonly Dictionary<Metric, string> TraceNames = new()
    {
        [Metric.FirstLoadTime] = "[KVQ] First Load Time",
        [Metric.SubsequentLoadTime] = "[KVQ] 1+ Load Time",
        [Metric.ResumeTime] = "[KVQ] Game Resume Time",
    };

    public void Report(Metric metric, float value) => Send(metric, null, value);

    public void Report(Metric metric, string value) => Send(metric, value, 0);

    /// <summary>A trace of this length, which begins now: what it stands for is over.</summary>
    public async Task ReportTrace(Metric metric, int milliseconds)
    {
        logger.Verbose?.Log($"ReportTrace: {metric} Duration: {milliseconds}");
        var name = TraceNames[metric];
        traces.Start(name);
        // Dividing by 1000.0 keeps the fraction: 1500 ms wait 1.5 s, not 1 s.
        await Wait.Seconds(milliseconds / 1000.0);
        traces.Stop(name);
    }

    void Send(Metric metric, string? text, float value)
    {
        logger.Verbose?.Log($"ReportEvent: {metric} Value: {text ?? (object)value}");
        analytics.SendTelemetryEvent(Events[metric], text, value);
    }
}
