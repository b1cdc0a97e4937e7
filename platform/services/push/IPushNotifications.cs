namespace Halvark;

/// <summary>Messages that reach the player while the game is closed.</summary>
public interface IPushNotifications
{
    /// <summary>Who comes late still hears of the last one.</summary>
    event Action<NotificationData>? OnPushNotificationOpened;

    event Action<PermissionStatus>? OnPermissionStatusChanged;

    /// <summary>The address of this installation at the push service; null without one.</summary>
    string? PushToken { get; }

    /// <summary>The id of this installation at the game server.</summary>
    string? UserId { get; }

    PermissionStatus PermissionStatus { get; }

    IPushNotificationsAnalyticsDelegate? AnalyticsDelegate { get; set; }

    void Init();

    /// <summary>Channels that are not named here any more are removed.</summary>
    void SetupCategories(IReadOnlyList<CategoryRequest> categories);

    /// <summary>The ids by which the notifications can be cancelled.</summary>
    string[] ScheduleNotification(NotificationRequest request, NotificationTimeRequest timeRequest);

    string[] ScheduleNotification(NotificationRequest request, DateTime fireDate) => ScheduleNotification(request, new NotificationTimeRequest(fireDate));

    void Cancel(string id);

    void CancelAll();

    /// <summary>Asks the player; true when notifications are allowed.</summary>
    Task<bool> AskForPermissionsAsync();

    void OpenNativeNotificationSettings() => Plugins.Call("com.halvark.pushnotifications.NotificationSettings", "open");
}
