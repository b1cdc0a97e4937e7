/*
 * Identifies a measurement on its way from the settings through the collectors to MetricReporter.
 */
namespace Halvark;

public enum Metric
{
    /// <summary>
    /// Must stay 0, the default that a failed lookup in MetricAliases returns.
    /// </summary>
    Undefined = 0,
    FirstLoadTime = 1,
    SubsequentLoadTime = 2,
    FrameStability = 3,
    FrameAverage = 4,
    RuntimeMemory = 5,
    ThermalState = 6,
    BatteryConsumption = 7,
    ResumeTime = 8,
    DownloadFrequency = 9,
    DataDownloadVolume = 10,
    AppInstallSize = 11,
    InstallDownloadSize = 12,
}
