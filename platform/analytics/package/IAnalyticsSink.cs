namespace Halvark;

/// <summary>A place that events of the <see cref="AnalyticsPipeline"/> go to.</summary>
public interface IAnalyticsSink
{
    void Initialize() { }

    void SendEvent(AnalyticsEvent e);
}
