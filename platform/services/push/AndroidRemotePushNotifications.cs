/*
 * Connects the game to a native plugin that receives remote messages and the push token. The
 * plugin calls back by name with strings, which become events here. Init wires the callbacks, asks
 * for the token and then looks for the message that opened the game, so listeners must be attached
 * before it. Later openings are found when focus returns. Without a plugin object, the calls to it
 * are skipped.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>Messages that the maker sends to the device, and the token by which he reaches it.</summary>
public sealed class AndroidRemotePushNotifications(AndroidPushNotificationsPermissions pushNotificationsPermissions)
{
    const string PushTokenPrefsKey = "KVQ_AndroidRemotePushNotifications_PushToken";
    const string ClassName = "com.halvark.pushnotifications.NotificationManager";
    const string ReceiverName = "NotificationManagerCallbacksBehaviour";
    const int MaxRequestTokenAttempts = 3;
    const double RetrySeconds = 3;

    Plugin? notificationManager;
    /// <summary>
    /// The id last reported as opened, since the plugin may return the same intent again at a later
    /// focus.
    /// </summary>
    int lastNotificationId;
    int requestTokenAttempts;

    public event Action<NotificationData>? OnPushNotificationOpened;

    public event Action<NotificationData>? OnPushNotificationReceived;

    public event Action<string>? OnPushTokenChanged;

    /// <summary>Null before the first one. An empty token would be registered as one.</summary>
    public string? PushToken
    {
        get => App.Current.Preferences.Get(PushTokenPrefsKey, null);
        private set => App.Current.Preferences.Set(PushTokenPrefsKey, value ?? "");
    }

    public string? UserId { get; private set; }

    public void Init()
    {
        UserId = SDK.GameServer.InstallId;
        notificationManager = Plugins.Call<Plugin>(ClassName, "getInstance");
        notificationManager?.Call("onApplicationFocus", true);
        Plugins.Listen(ReceiverName, "OnMessageReceived", HandleMessageReceived);
        Plugins.Listen(ReceiverName, "OnTokenReceived", HandleTokenReceived);
        Plugins.Listen(ReceiverName, "OnTokenFailedToReceive", _ => HandleTokenFailedToReceive().Forget());
        // Asked only after the callbacks are in place, so that neither a token nor a failure is
        // missed.
        notificationManager?.Call("requestToken");
        PushNotificationsLifecycleHelper.Instance.OnFocusChanged += OnApplicationFocus;
        CheckPushWasOpened();
    }

    static NotificationData Convert(string json)
    {
        // These values stand for whatever could not be read. Text that is not JSON gives id "-1"
        // with neither channel nor payload, and is still reported.
        var (id, channel, payload) = (-1, (string?)null, (Dictionary<string, object>?)null);
        try
        {
            var push = JObject.Parse(json);
            id = push.Value<int>("notification_id");
            channel = push.Value<string>("channel_id");
            // Only the object under "a" within "data" becomes the payload. For
            // {"notification_id":7,"data":{"a":{"x":1}}} the id is "7" and the payload holds x.
            // Without such an object the payload is null.
            payload = (push["data"] as JObject)?["a"] is JObject content ? JSON.Convert<Dictionary<string, object>>(content) : null;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            PushLogger.LogError($"Failed to deserialize notification intent data. Probably it contains wrong json string.Intent data: {json}");
        }

        return new(FormattableString.Invariant($"{id}"), channel, payload);
    }

    void OnApplicationFocus(bool isFocused)
    {
        notificationManager?.Call("onApplicationFocus", isFocused);
        if (isFocused) CheckPushWasOpened();
    }

    void CheckPushWasOpened()
    {
        if (notificationManager?.Call<string>("getLastNotificationIntent") is not { } json) return;
        var notification = Convert(json);
        // Convert wrote this id from an int in the invariant culture, so it parses back.
        var id = int.Parse(notification.NotificationId, CultureInfo.InvariantCulture);
        if (id == lastNotificationId) return;
        lastNotificationId = id;
        OnPushNotificationOpened?.Invoke(notification);
    }

    void HandleMessageReceived(string json)
    {
        // A message that arrives while the status is not Authorized is dropped, also when the game
        // has not asked yet. Opened messages do not pass this check.
        if (pushNotificationsPermissions.PermissionStatus is var status && status != PermissionStatus.Authorized)
        {
            PushLogger.Log($"Skipping OnPushNotificationReceived, permission status: {status}");
            return;
        }

        OnPushNotificationReceived?.Invoke(Convert(json));
    }

    void HandleTokenReceived(string token)
    {
        // Stored before the event, so a listener that reads PushToken finds the new one.
        PushToken = token;
        OnPushTokenChanged?.Invoke(token);
    }

    async Task HandleTokenFailedToReceive()
    {
        if (requestTokenAttempts >= MaxRequestTokenAttempts) return;
        // The wait grows with each failure: 3, 6, then 9 seconds. A fourth failure ends it, after
        // four requests including the one from Init. The count is not set back when a token
        // arrives.
        await Wait.Seconds(RetrySeconds * ++requestTokenAttempts);
        notificationManager?.Call("requestToken");
    }
}
