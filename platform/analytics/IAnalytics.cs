namespace Halvark;

/// <summary>The pipeline through which ads, telemetry and notices send their events.</summary>
public interface IAnalytics
{
    void Init();

    void SendEvent(AnalyticsEvent e);
}
