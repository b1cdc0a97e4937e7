namespace Halvark;

/// <summary>Without a notification service nothing is shown and nothing arrives.</summary>
public class PushNotifications : IPushNotifications
{
    public event Action<NotificationData>? OnPushNotificationOpened { add { } remove { } }

    public event Action<PermissionStatus>? OnPermissionStatusChanged { add { } remove { } }

    public string? PushToken => null;

    public string? UserId => SDK.GameServer.InstallId;

    public PermissionStatus PermissionStatus => PermissionStatus.NotDetermined;

    public IPushNotificationsAnalyticsDelegate? AnalyticsDelegate { get; set; }

    public void Init() { }

    public void SetupCategories(IReadOnlyList<CategoryRequest> categories) { }

    public string[] ScheduleNotification(NotificationRequest request, NotificationTimeRequest timeRequest) => [];

    public void Cancel(string id) { }

    public void CancelAll() { }

    public Task<bool> AskForPermissionsAsync() => Task.FromResult(false);
}
