/*
 * Asks the Android plugin for the thermal status every ten seconds and reports its name when it
 * differs from the last one seen.
 */
namespace Halvark;

/// <summary>Tells when the device gets hotter or cooler.</summary>
sealed class ThermalStateCollector(MetricReporter reporter) : PeriodicCollector(reporter, 10, int.MaxValue, Metric.ThermalState)
{
    /// <summary>
    /// Starting from Unknown, the first known state is reported, while a device that gives no
    /// status reports nothing.
    /// </summary>
    ThermalState last = ThermalState.Unknown;

    protected override void Report()
    {
        // Null and numbers not listed become Unknown.
        var state = Plugins.Call<int?>("com.halvark.telemetry.AndroidThermalStatus", "getThermalStatus") switch
        {
            0 => ThermalState.Nominal,
            1 => ThermalState.Fair,
            2 => ThermalState.Serious,
            3 or 4 or 5 => ThermalState.Critical,
            _ => ThermalState.Unknown,
        };
        if (state == last) return;
        last = state;
        Report(Metric.ThermalState, state.ToString());
    }
}
