/*
 * Schedules and cancels local notifications through the system's notification center, and reports
 * those that arrive or are opened. Init subscribes to arrivals and focus changes, then looks at
 * once for a notification that was opened already, so listeners must be attached before it. The
 * ids that ScheduleNotification returns are the ones Cancel accepts. Where the platform has no
 * notification center, the calls to it are skipped.
 */
using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>Notifications that the game schedules itself, each in the channel of its category.</summary>
public sealed class AndroidLocalNotifications
{
    /// <summary>Messages from afar use it, so it is never deleted.</summary>
    const string DefaultRemoteChannelId = "fcm_fallback_notification_channel";

    const string LastRegisteredLocalCategoriesPrefsKey = "LastRegisteredLocalPushNotificationsCategories";

    /// <summary>The system shows messages from afar under this id.</summary>
    const int RemoteNotificationId = -1;

    /// <summary>
    /// The id last reported as opened. It keeps the same intent from being reported again at each
    /// return to the game.
    /// </summary>
    int previousNotificationId;

    public event Action<NotificationData>? OnNotificationOpened;

    public event Action<NotificationData>? OnNotificationReceived;

    static INotificationCenter? Center => NotificationCenter.Current.System;

    public void Init()
    {
        if (Center != null) Center.Received += HandleNotificationReceived;
        PushNotificationsLifecycleHelper.Instance.OnFocusChanged += OnApplicationFocus;
        CheckPushWasOpened();
    }

    public void SetupCategories(IReadOnlyList<CategoryRequest> categories)
    {
        // An empty list is refused, since going on would delete the channels of the previous call.
        if (categories.Count == 0)
        {
            PushLogger.LogError("You should specify at least one category");
            return;
        }

        var ids = categories.Select(category => category.CategoryId).ToList();
        foreach (var old in PreferencesEx.GetObject<List<string?>>(LastRegisteredLocalCategoriesPrefsKey) ?? [])
        {
            // If a and b were stored and b and c are asked for, a is deleted, b and c are
            // registered, and b and c are stored for next time.
            if (old != null && old != DefaultRemoteChannelId && !ids.Contains(old)) Center?.DeleteChannel(old);
        }

        foreach (var category in categories) Center?.RegisterChannel(category);
        PreferencesEx.SetObject(LastRegisteredLocalCategoriesPrefsKey, ids);
    }

    public string[] ScheduleNotification(NotificationRequest request, NotificationTimeRequest timeRequest)
    {
        // A repeating request becomes one notification that the system repeats, with one id.
        if (timeRequest.IsRepeatable) return [Send(timeRequest.FireDate, timeRequest.RepeatInterval)];
        // Otherwise each showing is a notification of its own. A ShowCount of 3 from 10:00 with an
        // interval of one hour gives 10:00, 11:00 and 12:00 and three ids, all needed to cancel
        // the lot. A count of 0 gives an empty array.
        return [.. Enumerable.Range(0, timeRequest.ShowCount).Select(i => Send(timeRequest.FireDate + i * timeRequest.RepeatInterval, null))];

        string Send(DateTime time, TimeSpan? repeat)
        {
            var id = NotificationUtils.GetRandomNotificationId();
            Center?.Send(new(id, request.CategoryId, request.Title, request.Body, time)
            {
                RepeatInterval = repeat,
                SmallIcon = request.SmallIconId,
                LargeIcon = request.LargeIconId,
                BadgeNumber = request.ShowBadge ? 1 : 0,
                IntentData = request.Payload == null ? null : JSON.Serialize(request.Payload),
            });
            // Culture-independent digits, as Cancel parses them back the same way.
            return FormattableString.Invariant($"{id}");
        }
    }

    public void Cancel(string id)
    {
        if (int.TryParse(id, CultureInfo.InvariantCulture, out var number)) Center?.Cancel(number);
        else
        {
            PushLogger.LogError(
                $"Failed to cancel notification with id '{id}'. Please use int parsable identifiers to cancel notifications on android");
        }
    }

    public void CancelAll() => Center?.CancelAll();

    static NotificationData Convert(NotificationIntent intent)
    {
        Dictionary<string, object>? payload = null;
        try
        {
            // Reads back the payload that was serialized into IntentData. If that fails, the
            // notification is still reported, with a null payload.
            if (!string.IsNullOrEmpty(intent.Data)) payload = JSON.Deserialize<Dictionary<string, object>>(intent.Data);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            PushLogger.LogError($"Failed to deserialize notification intent data. Probably it contains wrong json string.Intent data: {intent.Data}");
        }

        return new(FormattableString.Invariant($"{intent.Id}"), intent.ChannelId, payload);
    }

    void OnApplicationFocus(bool isFocused)
    {
        if (!isFocused) return;
        CheckPushWasOpened();
        Center?.CancelDisplayed(RemoteNotificationId);
    }

    void CheckPushWasOpened()
    {
        if (Center?.LastOpened is not { } intent || intent.Id == previousNotificationId) return;
        // Remembered before the listeners run, so a listener that throws does not get the same
        // notification again at the next focus.
        previousNotificationId = intent.Id;
        OnNotificationOpened?.Invoke(Convert(intent));
        // One that repeats has done its work.
        Center.Cancel(intent.Id);
    }

    void HandleNotificationReceived(NotificationIntent intent)
    {
        // One that has just been reported as opened is not reported as received as well.
        if (intent.Id != previousNotificationId) OnNotificationReceived?.Invoke(Convert(intent));
    }
}
