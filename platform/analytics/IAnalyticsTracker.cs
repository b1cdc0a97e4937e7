namespace Halvark;

/// <summary>A place that events go to.</summary>
public interface IAnalyticsTracker
{
    /// <summary>One that throws gets no events.</summary>
    void Init() { }

    void LogEvent(Event e);
}
