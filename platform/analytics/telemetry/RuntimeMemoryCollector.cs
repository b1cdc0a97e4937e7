/*
 * Reports the memory in use once a minute, at most six times.
 */
namespace Halvark;

/// <summary>Megabytes that the program takes.</summary>
sealed class RuntimeMemoryCollector(MetricReporter reporter) : PeriodicCollector(reporter, 60, 6, Metric.RuntimeMemory)
{
    /// <summary>
    /// Shifting by 20 divides by 1,048,576 and drops the fraction.
    /// </summary>
    protected override void Report() => Report(Metric.RuntimeMemory, Device.Current.UsedMemory >> 20);
}
