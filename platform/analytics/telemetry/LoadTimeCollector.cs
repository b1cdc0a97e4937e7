using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>The time from the start of the program until it can be played. It is kept until the settings ask for it.</summary>
sealed class LoadTimeCollector(MetricReporter reporter, ILogger logger) : MetricCollector(reporter, Metric.FirstLoadTime, Metric.SubsequentLoadTime)
{
    const long LongestMilliseconds = 300_000;

    int? measured;
    bool isEnabled, isSent;

    /// <summary>Only the first call counts.</summary>
    public void ReportLoadTime(long milliseconds)
    {
        if (measured != null) return;
        if (milliseconds is < 0 or > LongestMilliseconds)
        {
            logger.Warning?.Log($"Invalid startup time: {milliseconds}ms, using realtimeSinceStartup as fallback");
            milliseconds = (long)(App.Current.Clock.Time * 1000);
        }

        measured = (int)milliseconds;
        Send();
    }

    protected override void SetEnabled(bool enable)
    {
        isEnabled = enable;
        Send();
    }

    void Send()
    {
        if (!isEnabled || isSent || measured is not { } milliseconds) return;
        isSent = true;
        ReportDuration(SDK.Stats.FirstStartup ? Metric.FirstLoadTime : Metric.SubsequentLoadTime, milliseconds);
    }
}
