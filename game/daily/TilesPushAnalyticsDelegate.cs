/*
 * Adds an occasion to the analytics of received and opened notifications. Initialize subscribes to
 * scene and focus events and sets this object as the push service's delegate. The handlers keep
 * two strings up to date, and the log overrides pass the matching one to LogNotification.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Also tells what the player was doing when a notification came or was opened.</summary>
public sealed class TilesPushAnalyticsDelegate(ISceneLoader sceneLoader, AppEvents appEvents, IAppLifecycleHelper appLifecycleHelper, IPushNotifications pushNotifications)
    : DefaultAnalyticsDelegate, IInitializable, IDisposable
{
    const string AppClosed = "app_closed";
    const string AppInBackground = "app_in_background";
    const string AppOpenPlaying = "app_open_playing";
    const string AppOpenNotPlaying = "app_open_not_playing";

    /// <summary>
    /// Holds until focus is first lost; nothing sets it back to this value afterwards.
    /// </summary>
    string openedOccasion = AppClosed;
    string receivedOccasion = AppOpenNotPlaying;

    public void Initialize()
    {
        appEvents.NewSceneLoaded += OnNewSceneLoaded;
        appLifecycleHelper.OnApplicationFocusEvent += OnApplicationFocus;
        pushNotifications.AnalyticsDelegate = this;
    }

    public void Dispose()
    {
        appEvents.NewSceneLoaded -= OnNewSceneLoaded;
        appLifecycleHelper.OnApplicationFocusEvent -= OnApplicationFocus;
    }

    public override void LogNotificationReceived(Dictionary<string, object> payload) => LogNotification("PushNotification_Received", payload, receivedOccasion);

    public override void LogNotificationOpened(Dictionary<string, object> payload) => LogNotification("PushNotification_Opened", payload, openedOccasion);

    /// <summary>The loader names the new scene only when its first screen is there.</summary>
    void OnNewSceneLoaded(string sceneName) => UpdateReceivedOccasion(sceneName);

    void OnApplicationFocus(bool hasFocus)
    {
        // Gaining focus leaves openedOccasion alone, so an opening that is logged after the return
        // still says app_in_background.
        if (hasFocus) UpdateReceivedOccasion(sceneLoader.ActiveScene);
        else openedOccasion = AppInBackground;
    }

    void UpdateReceivedOccasion(string? scene) => receivedOccasion = scene == TileGameScenes.GameScene ? AppOpenPlaying : AppOpenNotPlaying;
}
