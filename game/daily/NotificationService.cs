/*
 * Schedules two reminders that repeat daily through the push service, and passes on the
 * notifications that the player opens. Initialize subscribes to the push service and sets up both
 * categories. The two public schedule methods work out a first time from the config and leave the
 * rest to Schedule. The category id doubles as the mark by which IsDailyChallengeCallback
 * recognises an opened reminder.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Reminds the player of the daily challenge, once each day: in the morning, and before the day ends.</summary>
public sealed class NotificationService(IPushNotifications pushNotifications) : IInitializable
{
    const string NewChallengeReminder = "dc_new_challenge_reminder";
    const string CurrentChallengeReminder = "dc_current_challenge_reminder";
    const string CategoryName = "Daily Challenge";
    const string AppStartSource = "App_Start";

    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>The player has opened one while the game runs.</summary>
    public event Action<NotificationData>? NotificationClickDetected;

    /// <summary>The first one that was opened in this run.</summary>
    public NotificationData? LaunchTriggerCallback { get; private set; }

    static DailyChallengeConfig Config => TileGameConfig.DailyChallengeConfig;

    /// <summary>By the device's clock, which the notifications follow.</summary>
    static DateTime Now => App.Current.Clock.GetLocalNow().DateTime;

    /// <summary>
    /// A null notification, or one without a category, matches neither id and gives false.
    /// </summary>
    public static bool IsDailyChallengeCallback(NotificationData? notificationData) =>
        notificationData?.CategoryId is NewChallengeReminder or CurrentChallengeReminder;

    public void Initialize()
    {
        pushNotifications.OnPushNotificationOpened += OnNotificationOpened;
        pushNotifications.SetupCategories([Category(CurrentChallengeReminder), Category(NewChallengeReminder)]);
    }

    /// <param name="showCount">On so many days, this one included.</param>
    public void ScheduleDayStartReminder(Scrapbook scrapbook, int showCount) =>
        Schedule(NewChallengeReminder, Config.NewChallengeUnlockedNotification, Now.Date.AddSeconds(Config.NewChallengeUnlockedNotification.Seconds), showCount, scrapbook);

    /// <summary>
    /// Counted back from the coming midnight: with Seconds at 7200 the first time is 22:00 today.
    /// </summary>
    public void ScheduleDayEndReminder(Scrapbook scrapbook, int showCount) =>
        Schedule(CurrentChallengeReminder, Config.CurrentChallengeEndsNotifications, (Now.Date + Day).AddSeconds(-Config.CurrentChallengeEndsNotifications.Seconds), showCount, scrapbook);

    public void CancelDailyChallengeNotifications() => pushNotifications.CancelAll();

    static CategoryRequest Category(string id) => new(id) { CategoryName = CategoryName, CategoryDescription = CategoryName };

    static string Translate(string? key, string? fallbackKey) => TileGameLocalization.GetTranslationWithFallbackKey(key ?? "", fallbackKey ?? "") ?? "";

    void OnNotificationOpened(NotificationData notification)
    {
        // Only the first notification is kept, while the event is raised for each one. The
        // property is set before the subscribers run, so they can already read it.
        LaunchTriggerCallback ??= notification;
        NotificationClickDetected?.Invoke(notification);
    }

    void Schedule(string category, TimedNotificationConfig config, DateTime firstTime, int showCount, Scrapbook scrapbook)
    {
        if (!config.IsEnabled) return;
        // Days whose time has passed are skipped and use up the count: at 10:00, a 9:00 reminder
        // with showCount 3 starts tomorrow and is shown twice. With showCount 1 nothing is left,
        // and no request is made.
        for (; firstTime <= Now && showCount > 0; showCount--) firstTime += Day;
        if (showCount <= 0) return;

        var request = new NotificationRequest(
            category, Translate(config.TitleLocalizationKey, config.TitleLocalizationKeyFallback), Translate(config.BodyLocalizationKey, config.BodyLocalizationKeyFallback))
        {
            Subtitle = Translate(config.SubtitleLocalizationKey, config.SubtitleLocalizationKeyFallback),
            Payload = new() { ["notification_type"] = scrapbook.Id },
        };
        pushNotifications.ScheduleNotification(request, new NotificationTimeRequest(firstTime, Day, showCount));
        TileGameAnalytics.LogDailyChallengeNotificationScheduled(category, AppStartSource, scrapbook.Id);
    }
}
