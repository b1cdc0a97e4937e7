/*
 * Translates the metric names in the remote settings into Metric values, which Telemetry then
 * hands to every collector.
 */
using Halvark.Logging;

namespace Halvark;

/// <summary>The names that the remote settings use for metrics.</summary>
static class MetricAliases
{
    /// <summary>
    /// The keys are matched exactly, case included, and may differ from the enum's names: "Battery"
    /// stands for BatteryConsumption.
    /// </summary>
    static readonly Dictionary<string, Metric> Table = new()
    {
        ["FirstLoadTime"] = Metric.FirstLoadTime,
        ["SubsequentLoadTime"] = Metric.SubsequentLoadTime,
        ["FrameStability"] = Metric.FrameStability,
        ["FrameStabilityAverage"] = Metric.FrameAverage,
        ["RuntimeMemory"] = Metric.RuntimeMemory,
        ["ThermalState"] = Metric.ThermalState,
        ["Battery"] = Metric.BatteryConsumption,
        ["ResumeTime"] = Metric.ResumeTime,
        ["AppInstallSize"] = Metric.AppInstallSize,
        ["DataDownloadVolume"] = Metric.DataDownloadVolume,
    };

    /// <summary>Unknown names are skipped.</summary>
    public static IReadOnlyList<Metric> ParseToMetrics(IReadOnlyList<string?> aliases, ILogger logger)
    {
        // A dictionary throws on a null key, so a null name is replaced before the lookup.
        // Duplicates stay in the list; the set in MetricCollector absorbs them.
        var metrics = aliases.Select(alias => Table.GetValueOrDefault(alias ?? "")).Where(metric => metric != Metric.Undefined).ToList();
        // One warning covers all the names that were dropped: three names with one unknown give 2
        // < 3.
        if (metrics.Count < aliases.Count)
            logger.Warning?.Log("Mismatch detected: Some of the parameters do not match the metric configured names. "
                + "Check that the names of the metrics provided are present in PredefinedMetricsConfig.");
        return metrics;
    }
}
