namespace Halvark;

/// <summary>Hears of events that were sent, and may send others.</summary>
public interface IAnalyticsPostprocessor
{
    void ProcessEvent(AnalyticsEvent e, IAnalytics analytics);
}
