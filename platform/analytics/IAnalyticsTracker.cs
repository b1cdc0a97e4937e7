namespace Halvark;

/// <summary>A place that events go to.</summary>
public interface IAnalyticsTracker
{
    void LogEvent(Event e);
}
