/*
 * Turns the session helper's three events into analytics events. The constructor subscribes a
 * handler to each, and from then on the helper drives the class. Handlers read the helper's values
 * at the moment they run, build a payload and pass it to LogSession, which adds the session
 * number, the last screen and the subgame.
 */
using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>Logs when sessions begin, go on and end.</summary>
sealed class AnalyticsSessionTracker
{
    /// <summary>The first sessions of an installation have an event of their own, too.</summary>
    const int NumberedSessions = 4;

    readonly Analytics analytics;
    readonly AnalyticsSessionHelper session;

    public AnalyticsSessionTracker(Analytics analytics)
    {
        (this.analytics, session) = (analytics, analytics.SessionHelper);
        session.SessionStarted += LogStart;
        session.SessionResumed += () => LogSession(AnalyticEvents.SessionResume, new() { ["state"] = State, ["break_length"] = session.SessionLastBreakLength });
        session.SessionEnded += LogEnd;
    }

    string State => session.IsFreshStart ? "fresh" : "background";

    void LogStart()
    {
        var number = AnalyticsSessionHelper.SessionNumber;
        var payload = new Dictionary<string, object?> { ["state"] = State, ["count"] = number };
        // Fills the same dictionary, so it has to run before the payload is logged.
        AddMemory(payload);
        LogSession(AnalyticEvents.SessionStart, payload);
        // Session 4 still logs SessionStart_4 as well; session 5 logs only the general event.
        if (number <= NumberedSessions) analytics.LogEvent($"SessionStart_{number}");
    }

    /// <summary>Told at the next start or return, but it was over when the game was last seen running.</summary>
    void LogEnd()
    {
        // From start to end with breaks included: 600 s with 120 s of breaks gives a time of
        // 600000 ms and a session_length of 480 s.
        var length = session.SessionEndTime - session.SessionStartTime;
        LogSession(AnalyticEvents.SessionEnd, new()
        {
            ["count"] = AnalyticsSessionHelper.SessionNumber,
            ["time"] = length.TotalMilliseconds,
            ["session_length"] = length.TotalSeconds - session.SessionTotalBreakLength,
        }, session.SessionEndTime);
    }

    void LogSession(string name, Dictionary<string, object?> payload, DateTime? time = null) => analytics.LogEvent(new Event
    {
        Name = name,
        ArgumentType = "count",
        ArgumentValue = AnalyticsSessionHelper.SessionNumber.ToString(CultureInfo.InvariantCulture),
        ScreenName = analytics.LastShownScreenName,
        Subgame = analytics.Subgame,
        Payload = payload,
        Time = time,
    });

    static void AddMemory(Dictionary<string, object?> payload)
    {
        // A failure here costs only the memory fields not yet written; the session start is still
        // logged.
        try
        {
            var memory = MemoryPlugin.GetMemoryInfo();
            payload["memory_total"] = memory.TotalMemoryMb;
            payload["memory_available"] = memory.AvailableMemoryMb;
            payload["memory_is_low"] = memory.IsLowMemory;
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
