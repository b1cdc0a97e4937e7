using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Leads a player who opens a reminder to the daily challenge.</summary>
public sealed class OpenedReminders(
    NotificationService notificationService,
    DailyChallenge dailyChallenge,
    IDailyChallengeModel dailyChallengeModel,
    DailyGiftFlow dailyGiftFlow,
    AppUpdatesFlow appUpdatesFlow,
    Blocks blocks,
    INavigation navigation,
    INavigationHelper navigationHelper) : IDisposable
{
    const string BlockReason = "notification_callback";
    const string AppStartSource = "App_Start";

    readonly CancellationTokenSource sceneLeft = new();

    CommonBlock AllButtonsBlock => blocks.NavigationButtonBlocks.AllNavigationButtonsBlock;

    /// <summary>True when the game was started by a reminder, and begins with the daily challenge. A gift or an update that must be made needs the map.</summary>
    public bool TryStart()
    {
        if (notificationService.LaunchTriggerCallback is not { } notification || !NotificationService.IsDailyChallengeCallback(notification)) return false;
        if (!dailyChallengeModel.IsUnlocked || dailyGiftFlow.IsFlowInProgress || appUpdatesFlow.IsForceUpdate) return false;
        dailyChallenge.AppStart().Forget();
        LogOpened(notification);
        return true;
    }

    /// <summary>From now on for those that are opened while the game runs.</summary>
    public void Watch() => notificationService.NotificationClickDetected += OnNotificationClickDetected;

    public void Dispose()
    {
        notificationService.NotificationClickDetected -= OnNotificationClickDetected;
        sceneLeft.Cancel();
    }

    static void LogOpened(NotificationData notification) =>
        TileGameAnalytics.LogDailyChallengeNotificationOpened(notification.CategoryId!, AppStartSource, notification.Payload);

    void OnNotificationClickDetected(NotificationData notification)
    {
        if (NotificationService.IsDailyChallengeCallback(notification)) ShowDailyChallenge(notification).Forget();
    }

    async Task ShowDailyChallenge(NotificationData notification)
    {
        await dailyGiftFlow.FlowFinishedTask;
        // Like a button: what the map is just showing would go on behind the scrapbook, or over it.
        await Wait.Until(() => !AllButtonsBlock.IsBlocked, sceneLeft.Token);
        using (AllButtonsBlock.Hold(BlockReason))
        using (blocks.MapCameraBlock.Hold(BlockReason))
        {
            if (dailyChallengeModel.IsUnlocked && !navigation.IsAnyScreenOpen(typeof(ScrapbookScreen))) await navigationHelper.ShowDailyChallengesScreen(-1).OrGoOn();
        }

        LogOpened(notification);
    }
}
