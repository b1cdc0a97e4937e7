using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>Tells a size on disk once, in the first run of the installation.</summary>
/// <param name="delay">Seconds after which there is something to measure.</param>
sealed class DiskSizeCollector(MetricReporter reporter, ILogger logger, Metric metric, double delay, Func<Task<long>> kilobytes)
    : MetricCollector(reporter, metric)
{
    bool isStarted;

    protected override void SetEnabled(bool enable)
    {
        if (!enable || isStarted || !SDK.Stats.FirstStartup) return;
        isStarted = true;
        Measure().Forget();
    }

    async Task Measure()
    {
        await Wait.GameSeconds(delay);
        try
        {
            Report(metric, await kilobytes());
        }
        catch (Exception e)
        {
            logger.Error?.Log($"Failed to report {metric}: {e.Message}");
        }
    }
}
