using Engine;

namespace Halvark;

/// <summary>The part of the battery that was used, 0 while it is being charged.</summary>
sealed class BatteryCollector(MetricReporter reporter) : PeriodicCollector(reporter, 300, 6, Metric.BatteryConsumption)
{
    float lastLevel;

    protected override void Start() => lastLevel = Device.Current.Battery.Level;

    protected override void Report()
    {
        var battery = Device.Current.Battery;
        if (battery.Status == BatteryStatus.Unknown || battery.Level < 0) return;
        Report(Metric.BatteryConsumption, Math.Max(0, lastLevel - battery.Level));
        lastLevel = battery.Level;
    }
}
