namespace Halvark.Tests;

/// <summary>Keeps what the trackers get.</summary>
sealed class RecordingTracker : List<Event>, IAnalyticsTracker
{
    public IEnumerable<string> Names => this.Select(e => e.Name);

    public void LogEvent(Event e) => Add(e);
}
