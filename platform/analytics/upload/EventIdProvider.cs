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
        last = reserved = preferences.Get(CounterKey, 0);
        App.Current.Quitting += GiveBack;
    }

    public static int GetEventId() => App.Share<EventIdProvider>().Next();

    int Next()
    {
        if (++last > reserved) Reserve();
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
