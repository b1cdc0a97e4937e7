namespace Halvark;

/// <summary>Nobody takes these events yet.</summary>
sealed class AnalyticsPipeline : IAnalytics
{
    public void Init() { }

    public void SendEvent(AnalyticsEvent e) { }
}
