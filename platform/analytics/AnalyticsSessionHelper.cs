using Engine;

namespace Halvark;

/// <summary>
/// Counts sessions. A session goes on after a short break and ends with a long one; while the game runs, the time is
/// written down every second, so that the next start knows how long the break was.
/// </summary>
public sealed class AnalyticsSessionHelper
{
    const double SessionTimeout = 300;
    const string NumberKey = "KVQ_SessionNumber";
    const string StartTimeKey = "KVQ_SessionStartTime";
    const string EndTimeKey = "KVQ_SessionEndTime";
    const string TotalBreakKey = "KVQ_Session_TotalBreakLength";
    const string LifetimeKey = "KVQ_Session_LifetimeSessionLength";
    const string LifetimeBreakKey = "KVQ_Session_LifetimeBreakLength";

    /// <summary>Its time stamp tells the same as the end time, and costs no write to the disk: a killed program has saved no preferences.</summary>
    readonly string seenFile = Path.Combine(App.Current.Files.DataFolder, "last_seen");

    public event Action? SessionStarted;

    /// <summary>Raised while the values still tell of the session that ends.</summary>
    public event Action? SessionEnded;

    public event Action? SessionResumed;

    /// <summary>1 for the first session ever.</summary>
    public static int SessionNumber
    {
        get => Preferences.Get(NumberKey, 0);
        private set => Preferences.Set(NumberKey, value);
    }

    /// <summary>UTC, as the next two.</summary>
    public DateTime SessionStartTime => PreferencesEx.GetDateTime(StartTimeKey);

    /// <summary>When the game was last seen running.</summary>
    public DateTime SessionEndTime
    {
        get => PreferencesEx.GetDateTime(EndTimeKey);
        private set
        {
            PreferencesEx.SetDateTime(EndTimeKey, value);
            Stamp(value);
        }
    }

    public float SessionTotalBreakLength => Preferences.Get(TotalBreakKey, 0f);

    public float SessionLastBreakLength { get; private set; }

    /// <summary>The program has just been started, not brought back.</summary>
    public bool IsFreshStart { get; private set; }

    static Preferences Preferences => App.Current.Preferences;

    double SecondsAway => (Now - SessionEndTime).TotalSeconds;

    static DateTime Now => App.Current.Clock.GetUtcNow().UtcDateTime;

    public void Init()
    {
        SDK.LifecycleHelper.OnApplicationPauseEvent += (paused, _) =>
        {
            if (!paused) CheckForSessionRestart();
        };
        if (Preferences.Has(EndTimeKey) && File.GetLastWriteTimeUtc(seenFile) is var seen && seen > SessionEndTime) SessionEndTime = seen;
        CheckForSessionRestart(freshStart: true);
        KeepEndTime().Forget();
    }

    public float GetSessionLength(bool includeBackgroundTime) =>
        (float)(Now - SessionStartTime).TotalSeconds - (includeBackgroundTime ? 0 : SessionTotalBreakLength);

    public float GetLifetimeSessionLength(bool includeBackgroundTime) =>
        Preferences.Get(LifetimeKey, 0f) + GetSessionLength(includeBackgroundTime) - (includeBackgroundTime ? 0 : Preferences.Get(LifetimeBreakKey, 0f));

    /// <summary>Ends the session and begins the next, as a long break would.</summary>
    public void DebugForceSessionRestart() => CheckForSessionRestart(force: true);

    /// <summary>Also when the clock was ahead: nobody knows for how long the player was away.</summary>
    static bool IsTimeout(double seconds) => Math.Abs(seconds) > SessionTimeout;

    async Task KeepEndTime()
    {
        while (true)
        {
            await Wait.Seconds(1);

            // A computer that sleeps pauses nothing, and yet the player was away.
            if (IsTimeout(SecondsAway)) CheckForSessionRestart();
            else SessionEndTime = Now;
        }
    }

    void CheckForSessionRestart(bool freshStart = false, bool force = false)
    {
        IsFreshStart = freshStart;
        var gap = SecondsAway;
        if (!Preferences.Has(EndTimeKey))
        {
            StartSession();
        }
        else if (force || IsTimeout(gap))
        {
            Preferences.Set(LifetimeKey, Preferences.Get(LifetimeKey, 0f) + (float)(SessionEndTime - SessionStartTime).TotalSeconds);
            Preferences.Set(LifetimeBreakKey, Preferences.Get(LifetimeBreakKey, 0f) + SessionTotalBreakLength);
            SessionEnded?.SafeInvoke();
            StartSession();
        }
        else
        {
            Preferences.Set(TotalBreakKey, SessionTotalBreakLength + (float)gap);
            SessionLastBreakLength = (float)gap;
            SessionResumed?.SafeInvoke();
        }

        SessionEndTime = Now;
    }

    void Stamp(DateTime time)
    {
        try
        {
            using var file = Files.Open(seenFile, FileMode.OpenOrCreate, bufferSize: 0);
            File.SetLastWriteTimeUtc(file.SafeFileHandle, time);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Then the break counts from the last save.
        }
    }

    void StartSession()
    {
        SessionNumber++;
        PreferencesEx.SetDateTime(StartTimeKey, Now);
        Preferences.Set(TotalBreakKey, 0f);
        SessionLastBreakLength = 0;
        SessionStarted?.SafeInvoke();
        Storage.Session.DeleteAll();
    }
}
