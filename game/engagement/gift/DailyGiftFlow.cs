/*
 * Turns the payload of an opened notification into rewards, stores them, shows the gift screen
 * once the scene is ready, and adds them to the inventory when the show ends. The field rewards
 * mirrors the stored list and flow holds the running show; together they decide whether a new gift
 * gets a show or is added directly. Initialize has to run first, as it gives what an earlier run
 * left and subscribes to the events.
 */
using System.Globalization;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>
/// Hands over the gift of an opened notification. It is noted before it is shown, so that a closed program keeps nothing
/// from the player: then it comes at the next start, without the show.
/// </summary>
public sealed class DailyGiftFlow(
    SceneLoaderState sceneLoaderState,
    IInventory inventory,
    AppEvents appEvents,
    NavigationContainer navigationContainer,
    IRecords records,
    ITileGameAdManager adManager,
    EconomyConfig economyConfig) : IInitializable, IDisposable
{
    const string DailyGiftPendingRewardsKey = "tiles_daily_gift_pending_rewards";
    const string BlockReason = "dailyGift_in_progress";
    const double PollSeconds = 0.1;

    /// <summary>
    /// Starts out completed, so waiting for FlowFinishedTask without a gift ends at once.
    /// </summary>
    Task flow = Task.CompletedTask;
    List<Reward>? rewards;
    bool hasRenderedFirstScreen;

    public bool IsFlowInProgress => !flow.IsCompleted;

    /// <summary>Completes when no gift is on the screen any more.</summary>
    public Task FlowFinishedTask => flow;

    bool CanShow => hasRenderedFirstScreen && !sceneLoaderState.IsDuringTransition && sceneLoaderState.ActiveScene != null && !adManager.IsShowingAd;

    public void Initialize()
    {
        rewards = PreferencesEx.GetObject<List<Reward?>>(DailyGiftPendingRewardsKey)?.OfType<Reward>().ToList();
        // Comes before the subscription, which may bring a notification at once: with old rewards
        // still pending, its gift would be added without a show.
        GiveRewards();
        appEvents.FirstScreenRendered += OnFirstScreenRendered;
        SDK.PushNotifications.OnPushNotificationOpened += OnPushNotificationOpened;
    }

    public void Dispose()
    {
        appEvents.FirstScreenRendered -= OnFirstScreenRendered;
        SDK.PushNotifications.OnPushNotificationOpened -= OnPushNotificationOpened;
    }

    /// <summary>Once: a second call finds nothing left.</summary>
    public void GiveRewards()
    {
        // Taken out first, because SavePendingRewards(null) resets the field; it is null when
        // nothing was pending.
        var given = rewards;
        SavePendingRewards(null);
        Give(given ?? []);
    }

    /// <summary>Only items that are in play, in whole numbers written as text.</summary>
    List<Reward> GenerateRewards(Dictionary<string, object> payload) =>
    [
        .. from id in InventoryItemIds.DailyGiftRewardsIds
           where payload.ContainsKey(id) && !IsDisabled(id) && int.TryParse(payload[id] as string, NumberStyles.Integer, CultureInfo.InvariantCulture, out _)
           let amount = int.Parse((string)payload[id], CultureInfo.InvariantCulture)
           where amount > 0
           select new Reward { RewardType = InventoryHelper.InventoryIdToRewardType(id), Quantity = amount },
    ];

    /// <summary>
    /// Coins have their own switch. A booster without an unlock config counts as disabled, and an
    /// id that is neither coins nor a booster passes.
    /// </summary>
    bool IsDisabled(string id) => id == InventoryItemIds.Coins
        ? !economyConfig.CoinsConfig.Enable
        : InventoryItemIds.BoosterIds.Contains(id) && TileGameConfig.BoostersConfig.GetUnlockConfig(id) is not { Enabled: true };

    void OnFirstScreenRendered() => hasRenderedFirstScreen = true;

    public void OnPushNotificationOpened(NotificationData notification)
    {
        // Each subscription hears of the last notification once more.
        var opened = new PreferenceValueString("tiles_daily_gift_last_notification");
        if (opened.Value == notification.NotificationId) return;
        // For a known id in play, "5" becomes a reward of 5, while "0", "-2", "2.5" or a number
        // that is not text is left out.
        var gift = GenerateRewards(notification.Payload);
        if (gift.Count == 0) return;
        // Noted only when there is a gift, and before it is handed over, so a repeat of the same
        // id stops at the check above.
        opened.Value = notification.NotificationId;
        // There is no second show: the new gift goes straight to the inventory, and the pending
        // one keeps its place.
        if (rewards != null || IsFlowInProgress)
        {
            Give(gift);
            return;
        }

        SavePendingRewards(gift);
        flow = ShowDailyGiftFlow(gift).OrGoOn();
    }

    async Task ShowDailyGiftFlow(List<Reward> gift)
    {
        await App.Current.Preferences.WhenSaved();
        // Waits 0.1 seconds even if the screen is free already, then checks again every 0.1
        // seconds without a time limit.
        do await Wait.Seconds(PollSeconds);
        while (!CanShow);

        // Blocked only after the waiting, so the player can move about until the gift appears.
        navigationContainer.BlockAllNavigations(true, BlockReason);
        try
        {
            await navigationContainer.DailyGiftNavigation.Push<DailyGiftScreen, DailyGiftScreenIntent>(new(RewardProcessor.GetRecursiveRewardResult(gift))).CloseTask;
        }
        finally
        {
            // Also when the show has failed.
            GiveRewards();
            navigationContainer.BlockAllNavigations(false, BlockReason);
        }
    }

    void Give(IEnumerable<Reward> given)
    {
        foreach (var item in RewardProcessor.GetRecursiveRewardResult(given).Items)
        {
            inventory.Add(item.Id!, item.Count);
            DailyGiftAnalytics.LogReceived(item.Id!, item.Count, inventory.GetItemCount(item.Id!), records.LastLevelPlayedNumber, records.LastPlayedGameType);
        }
    }

    /// <summary>
    /// Field and stored copy change together here; null means that nothing is pending.
    /// </summary>
    void SavePendingRewards(List<Reward>? pending)
    {
        rewards = pending;
        PreferencesEx.SetObject(DailyGiftPendingRewardsKey, pending);
        App.Current.Preferences.Save();
    }
}
