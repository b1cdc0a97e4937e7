using Engine;

namespace Halvark;

/// <summary>
/// Numbers the events of an installation, whichever way they go to the server. Ids are reserved ahead: after the program was killed
/// some are left out, and none is given twice.
/// </summary>
sealed class EventIdProvider
{
    const string CounterKey = "KVQ_Analytics_EventCounter";

    readonly Preferences preferences = App.Current.Preferences;
    int last, reserved;
    int ahead = 500;

    public EventIdProvider()
    {
        last = preferences.Get(CounterKey, 0);
        Reserve();
        App.Current.Quitting += GiveBack;
    }

    /// <summary>Ends when the disk knows of the ids that come next: what gets one before that may share it with an event of the next run.</summary>
    public static Task FirstAreReserved() => App.Share<EventIdProvider>().preferences.WhenSaved();

    public static int GetEventId() => App.Share<EventIdProvider>().Next();

    int Next()
    {
        // Long before they are used up, for the same reason.
        if (++last + ahead / 2 > reserved) Reserve();
        return last;
    }

    void GiveBack()
    {
        ahead = 0;
        Reserve();
    }

    void Reserve()
    {
        preferences.Set(CounterKey, reserved = last + ahead);
        preferences.Save();
    }
}
