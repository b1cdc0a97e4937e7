/*
 * Joins the services for permission, local and remote notifications into one front for the game.
 * Init wires their events to the handlers here and then starts them; before that, or without a
 * config, no handler is attached and no token is sent. Changes of permission go to the game, and
 * Denied and Authorized also to analytics and the PushTokenSender. Local and remote notifications
 * share two handlers, so the game hears of an opened one through a single event.
 */
namespace Halvark;

/// <summary>
/// All notifications: those that the game schedules, those from afar, the player's permission, and the token by which the
/// maker reaches the device.
/// </summary>
public class PushNotifications : IPushNotifications
{
    readonly AndroidPushNotificationsPermissions pushNotificationsPermissions = new();
    readonly AndroidLocalNotifications localNotifications = new();
    readonly AndroidRemotePushNotifications remotePushNotifications;
    /// <summary>
    /// Not cleared after use, so a handler added later, or added again, gets the last opened
    /// notification once more.
    /// </summary>
    NotificationData? cachedOpenedNotificationData;
    Action<NotificationData>? onPushNotificationOpened;
    PushTokenSender? pushTokenSender;

    public PushNotifications() => remotePushNotifications = new(pushNotificationsPermissions);

    public event Action<NotificationData>? OnPushNotificationOpened
    {
        add
        {
            onPushNotificationOpened += value;
            if (cachedOpenedNotificationData is { } last) value?.Invoke(last);
        }
        remove => onPushNotificationOpened -= value;
    }

    public event Action<PermissionStatus>? OnPermissionStatusChanged;

    public string? PushToken => remotePushNotifications.PushToken;

    public string? UserId => remotePushNotifications.UserId;

    public PermissionStatus PermissionStatus => pushNotificationsPermissions.PermissionStatus;

    public IPushNotificationsAnalyticsDelegate? AnalyticsDelegate { get; set; } = new DefaultAnalyticsDelegate();

    public void Init()
    {
        if (JSON.DeserializeFromResources<PushNotificationsConfig>("PushNotificationsConfig", optional: true) is not { } config)
        {
            PushLogger.LogError("Failed to initialize. Failed to load config");
            return;
        }

        // Made before the handlers are attached, so that an event raised while the services below
        // start finds a sender.
        pushTokenSender = new(config);
        remotePushNotifications.OnPushTokenChanged += OnPushTokenChanged;
        pushNotificationsPermissions.PermissionStatusChanged += PermissionObserver;
        pushNotificationsPermissions.Init();
        // Switches only the callbacks; scheduling and cancelling go to localNotifications either
        // way.
        if (config.HandleLocalNotifications)
        {
            PushLogger.Log("Subscribe on local notifications callbacks");
            localNotifications.OnNotificationReceived += HandleNotificationReceived;
            localNotifications.OnNotificationOpened += HandleNotificationOpened;
        }

        localNotifications.Init();
        remotePushNotifications.OnPushNotificationReceived += HandleNotificationReceived;
        remotePushNotifications.OnPushNotificationOpened += HandleNotificationOpened;
        remotePushNotifications.Init();
        // The sender skips a pair equal to the last one, which starts as no token and
        // NotDetermined, so nothing goes out twice if a handler above has already sent it.
        pushTokenSender.SendPushToken(PushToken, PermissionStatus);
    }

    public void SetupCategories(IReadOnlyList<CategoryRequest> categories) => localNotifications.SetupCategories(categories);

    public string[] ScheduleNotification(NotificationRequest request, NotificationTimeRequest timeRequest) =>
        localNotifications.ScheduleNotification(request, timeRequest);

    public void Cancel(string id) => localNotifications.Cancel(id);

    public void CancelAll() => localNotifications.CancelAll();

    public async Task<bool> AskForPermissionsAsync()
    {
        PushLogger.Log("Request notification permission");
        // Only Authorized counts as a yes; Provisional gives false.
        return await pushNotificationsPermissions.RequestPermission() == PermissionStatus.Authorized;
    }

    void PermissionObserver(PermissionStatus status)
    {
        PushLogger.Log($"Permission status changed to {status}");
        OnPermissionStatusChanged?.Invoke(status);
        // Denied withdraws the token by sending null, Authorized sends the present one, and other
        // values reach only the event above.
        if (status == PermissionStatus.Denied)
        {
            AnalyticsDelegate?.LogPermissionDenied();
            pushTokenSender?.SendPushToken(null, status);
        }
        else if (status == PermissionStatus.Authorized)
        {
            AnalyticsDelegate?.LogPermissionAuthorized();
            pushTokenSender?.SendPushToken(PushToken, status);
        }
    }

    void OnPushTokenChanged(string token)
    {
        // While denied, a new token is held back; PermissionObserver sends the PushToken of that
        // moment once the status becomes Authorized.
        if (PermissionStatus != PermissionStatus.Denied) pushTokenSender?.SendPushToken(token, PermissionStatus);
    }

    void HandleNotificationReceived(NotificationData data)
    {
        if (PermissionStatus is not (PermissionStatus.Authorized or PermissionStatus.Provisional)) return;
        PushLogger.Log("Push Notification Received");
        AnalyticsDelegate?.LogNotificationReceived(data.Payload);
    }

    void HandleNotificationOpened(NotificationData data)
    {
        PushLogger.Log("Push Notification Opened.");
        AnalyticsDelegate?.LogNotificationOpened(data.Payload);
        // Kept before the event is raised, so that a handler added during it gets this one and not
        // the one before.
        cachedOpenedNotificationData = data;
        onPushNotificationOpened?.Invoke(data);
    }
}
