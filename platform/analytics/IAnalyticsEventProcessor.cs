namespace Halvark;

/// <summary>Sees every event before the trackers.</summary>
public interface IAnalyticsEventProcessor
{
    /// <summary>The event to pass on, changed or not.</summary>
    Event ProcessEvent(Event e);
}
