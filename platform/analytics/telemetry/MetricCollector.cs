namespace Halvark;

/// <summary>Measures one side of the running program. It may measure more than was asked for; the rest is not reported.</summary>
abstract class MetricCollector(MetricReporter reporter, params IReadOnlyList<Metric> collectableMetrics)
{
    readonly HashSet<Metric> enabledMetrics = [];

    public void Setup(IReadOnlyList<Metric> metricsToCollect)
    {
        enabledMetrics.Clear();
        enabledMetrics.UnionWith(metricsToCollect.Where(collectableMetrics.Contains));
        SetEnabled(enabledMetrics.Count > 0);
    }

    /// <summary>Called for every change of the settings, whether it changes this or not.</summary>
    protected abstract void SetEnabled(bool enable);

    protected void Report(Metric metric, float value)
    {
        if (enabledMetrics.Contains(metric)) reporter.Report(metric, value);
    }

    protected void Report(Metric metric, string value)
    {
        if (enabledMetrics.Contains(metric)) reporter.Report(metric, value);
    }

    protected void ReportDuration(Metric metric, int milliseconds)
    {
        if (!enabledMetrics.Contains(metric)) return;
        reporter.Report(metric, milliseconds);
        Engine.Tasks.Forget(reporter.ReportTrace(metric, milliseconds));
    }
}
