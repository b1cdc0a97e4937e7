using Engine;

namespace Halvark;

/// <summary>What the platform counts about this installation.</summary>
public sealed class SDKStats
{
    const string InstallDateKey = "KVQ_Application_InstallDate";
    const string AppStartCountKey = "KVQ_Application_AppStartCount";
    const string AppVersionKey = "KVQ_AppVersion";

    /// <summary>UTC.</summary>
    public DateTime InstallDate => PreferencesEx.GetDateTime(InstallDateKey);

    public int AppStartCount
    {
        get => App.Current.Preferences.Get(AppStartCountKey, 0);
        private set => App.Current.Preferences.Set(AppStartCountKey, value);
    }

    public bool FirstStartup => AppStartCount == 1;

    public int SessionCount => AnalyticsSessionHelper.SessionNumber;

    public string AppVersion => Device.Current.AppVersion;

    /// <summary>The version that ran before this start; the same one when nothing was updated.</summary>
    public string PrevAppVersion { get; private set; } = Device.Current.AppVersion;

    /// <summary>Seconds of the current session.</summary>
    public float SessionLength(bool includeBackgroundTime) => SDK.Analytics.SessionHelper.GetSessionLength(includeBackgroundTime);

    /// <summary>Seconds of all sessions.</summary>
    public float LifetimeSessionLength(bool includeBackgroundTime) => SDK.Analytics.SessionHelper.GetLifetimeSessionLength(includeBackgroundTime);

    public void Init()
    {
        var preferences = App.Current.Preferences;
        if (!preferences.Has(InstallDateKey)) PreferencesEx.SetDateTime(InstallDateKey, App.Current.Clock.GetUtcNow().UtcDateTime);

        // Installations that counted sessions before they counted starts go on from there.
        AppStartCount = (preferences.Has(AppStartCountKey) ? AppStartCount : SessionCount) + 1;

        PreferencesEx.RenameStringKey("AppVersion", AppVersionKey);
        PrevAppVersion = preferences.Get(AppVersionKey, AppVersion)!;
        preferences.Set(AppVersionKey, AppVersion);
    }
}
