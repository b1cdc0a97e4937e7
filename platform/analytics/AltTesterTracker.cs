namespace Halvark;

/// <summary>Keeps all events as JSON texts, for a test that reads them.</summary>
sealed class AltTesterTracker : IAnalyticsTracker
{
    List<string> loggedEvents = [];

    public void LogEvent(Event e) => loggedEvents.Add(JSON.Serialize(e));

    /// <summary>Those since the last question.</summary>
    public IReadOnlyList<string> GetLoggedEvents()
    {
        var events = loggedEvents;
        loggedEvents = [];
        return events;
    }
}
