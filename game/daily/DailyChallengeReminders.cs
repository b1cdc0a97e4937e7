/*
 * Schedules the day's reminders when the application loses focus, and cancels them when focus
 * returns or the game starts anew. The scrapbook is chosen afresh at each loss of focus, and its
 * progress decides which reminders are still worth sending.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Reminds the player of the daily challenge while the game is in the background, wherever it was left.</summary>
public sealed class DailyChallengeReminders(
    IDailyChallengeModel dailyChallengeModel, NotificationService notificationService, Records records, IAppLifecycleHelper appLifecycleHelper, IDateTimeProvider clock)
    : IInitializable, IDisposable
{
    const int MaxNotificationDays = 14;

    static DailyChallengeConfig Config => TileGameConfig.DailyChallengeConfig;

    /// <summary>
    /// An unlocked player is reminded even when the config is disabled; a locked one needs it
    /// enabled and the level reached.
    /// </summary>
    bool ShouldShowNotifications => dailyChallengeModel.IsUnlocked || Config.Enabled && DailyChallengeUnlocker.IsUnlockLevelReached(records);

    public void Initialize()
    {
        appLifecycleHelper.OnApplicationFocusEvent += OnApplicationFocus;
        notificationService.CancelDailyChallengeNotifications();
    }

    public void Dispose() => appLifecycleHelper.OnApplicationFocusEvent -= OnApplicationFocus;

    void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus)
        {
            notificationService.CancelDailyChallengeNotifications();
            return;
        }

        if (!ShouldShowNotifications) return;
        dailyChallengeModel.UpdateCurrentScrapbook();
        // A player who reached the level but has not unlocked yet has no current scrapbook, so the
        // running one is taken.
        TryScheduleNotificationsForScrapbook(dailyChallengeModel.CurrentScrapbook ?? dailyChallengeModel.GetClosestScrapbook(clock.CurrentDateTime));
    }

    void TryScheduleNotificationsForScrapbook(Scrapbook? scrapbook)
    {
        if (scrapbook is not { AllSegmentsPassed: false, ProgressStateData: var progress }) return;
        // Days counts whole days only, so one is added for the rest: 2 days and 5 hours give 3,
        // and 5 hours give 1.
        var showCount = scrapbook.TimeRemaining.Days + 1;
        if (showCount > MaxNotificationDays)
        {
            Log.Info($"Trying to schedule notifications for more than {MaxNotificationDays} days, clamping to {MaxNotificationDays}");
            showCount = MaxNotificationDays;
        }

        if (progress.GetTodayAttemptCount() < 1) notificationService.ScheduleDayStartReminder(scrapbook, showCount);
        if (progress.GetSegmentsCompletedTodayCount() < Config.SegmentsCountFree) notificationService.ScheduleDayEndReminder(scrapbook, showCount);
    }
}
