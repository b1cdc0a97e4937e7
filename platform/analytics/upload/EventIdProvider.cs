using Engine;

namespace Halvark;

/// <summary>Numbers the events of an installation, whichever way they go to the server.</summary>
static class EventIdProvider
{
    const string CounterKey = "KVQ_Analytics_EventCounter";

    static int Last
    {
        get => App.Current.Preferences.Get(CounterKey, 0);
        set => App.Current.Preferences.Set(CounterKey, value);
    }

    public static int GetEventId() => ++Last;

    /// <summary>After the program was killed, events may be stored whose ids were not.</summary>
    public static void GoOnFrom(int id) => Last = Math.Max(Last, id);
}
