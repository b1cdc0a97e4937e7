namespace Halvark;

/// <summary>Measures again and again while the game runs, and stops after a number of reports.</summary>
/// <param name="interval">Seconds. Time in the background does not count.</param>
abstract class PeriodicCollector(MetricReporter reporter, float interval, int maxReports, params IReadOnlyList<Metric> metrics)
    : MetricCollector(reporter, metrics)
{
    float time;
    int reports;
    bool isEnabled;

    protected override void SetEnabled(bool enable)
    {
        enable &= reports < maxReports;
        if (enable == isEnabled) return;
        isEnabled = enable;
        if (enable)
        {
            Start();
            SDK.LifecycleHelper.OnUpdate += HandleFrame;
        }
        else
        {
            SDK.LifecycleHelper.OnUpdate -= HandleFrame;
        }
    }

    protected virtual void Start() { }

    protected virtual void Measure(float frameTime) { }

    /// <summary>An interval in which there was nothing to measure counts as none.</summary>
    protected virtual bool HasMeasured() => true;

    protected abstract void Report();

    void HandleFrame(float frameTime)
    {
        Measure(frameTime);
        time += frameTime;
        if (time < interval) return;
        time -= interval;
        if (!HasMeasured()) return;
        Report();
        if (++reports >= maxReports) SetEnabled(false);
    }
}
