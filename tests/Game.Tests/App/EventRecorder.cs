using Halvark;

namespace Tiles.Tests;

/// <summary>What is told to the analytics.</summary>
sealed class EventRecorder : List<Event>, IAnalyticsTracker
{
    public void LogEvent(Event e) => Add(e);
}
