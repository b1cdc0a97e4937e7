using Engine;
using Halvark;

namespace Tiles;

/// <summary>
/// Pays what a new level earns in an event. It is noted in the moment of the win, and given goal by goal while the result
/// screen fills the event's bar; what a closed program kept from the player comes at the next start.
/// </summary>
public abstract class LiveOpsEventRewards(LiveOpsEventServices services, LiveOpsEventsManager eventsManager, LiveOpsEventAnalytics analytics, string eventTypeKey)
    : IInitializable, IDisposable
{
    const string CoinUpdateBlockReason = "event_prize";

    readonly LiveOpsRewardsClamper clamper = new();
    readonly string key = $"{eventTypeKey}_rewards_pending";
    LiveOpsPendingRewardsData? pending;

    /// <summary>What the last game has earned.</summary>
    public abstract int CollectedAmount { get; }

    /// <summary>The last game has earned something that was not paid yet.</summary>
    public bool HasPending => pending is { RemainingAmountToCollect: > 0 } && LastEventInteractedWith?.Id == pending.LiveOpsEventId;

    /// <summary>The event to which the last game belongs. It may have ended meanwhile.</summary>
    LiveOpsEventModel? LastEventInteractedWith => eventsManager.GetEventById(eventsManager.LastInteractedEventId);

    public void Initialize()
    {
        eventsManager.EventsLoaded += GivePendingLiveOpsRewards;
        services.Records.MaxLevelNumberWonChanged += OnNewMaxLevel;
    }

    public void Dispose()
    {
        eventsManager.EventsLoaded -= GivePendingLiveOpsRewards;
        services.Records.MaxLevelNumberWonChanged -= OnNewMaxLevel;
    }

    /// <param name="progressBar">Null: there is nothing to see, and the player gets all the same.</param>
    public async Task GiveRewardsWhileUpdatingProgressBar(ILiveOpsEventProgressBar? progressBar)
    {
        while (pending is { RemainingAmountToCollect: > 0 and var remaining } && LastEventInteractedWith is { ActiveGoal: { } goal } paying && paying.Id == pending.LiveOpsEventId)
        {
            var missing = Math.Max(0, goal.Target - goal.Collected);
            var isCompleted = remaining >= missing;
            if (progressBar != null) await progressBar.UpdateProgress(Math.Min(remaining, missing), isCompleted).OrGoOn();
            using var coinBars = services.Blocks.CoinBalanceUpdateBlock.Hold(CoinUpdateBlockReason);
            var reward = isCompleted ? GiveReward(goal) : null;
            Claim(Math.Min(remaining, missing), paying);
            if (paying.State == LiveOpsEventState.Completed) Keep(null);
            if (reward != null && progressBar != null) await Show(reward, progressBar, coinBars.Dispose).OrGoOn();
        }
    }

    void OnNewMaxLevel(int previous, int level)
    {
        if (LastEventInteractedWith is not { State: not LiveOpsEventState.Completed } earning) return;
        var amount = Math.Clamp(CollectedAmount, 0, earning.Remaining);
        if (amount == 0) return;
        var earned = new LiveOpsPendingRewardsData { LiveOpsEventId = earning.Id, RemainingAmountToCollect = amount };
        foreach (var goal in earning.Goals.Skip(earning.ActiveGoalIndex))
        {
            var missing = goal.Target - goal.Collected;
            if (amount < missing || amount == 0) break;
            amount -= missing;
            if (goal.Reward is { } reward) earned.PendingRewards.Add(ItemContentConverter.ToPendingReward(reward, level, services.GameModel.TypeFlowHelper?.GameTypeFlow ?? ""));
        }

        Keep(earned);
    }

    /// <summary>The player has it before it is shown: nothing that fails in there can take it away.</summary>
    Reward? GiveReward(LiveOpsGoalModel goal)
    {
        if (goal.Reward is not { } item) return null;
        var reward = services.RewardProcessor.GetFilteredReward(ItemContentConverter.ToReward(item), RewardExtensions.DefaultReward, RewardExtensions.EmptyChestDefaultReward);
        var (level, flow) = (services.GameModel.LevelNumber, services.GameModel.TypeFlowHelper?.GameTypeFlow);
        Remove(0);
        AddRewardToInventory(reward, level, services.GameModel.TypeHelper?.GameType, flow, TileGameAnalytics.GameScreenName);
        return reward;
    }

    Task Show(Reward reward, ILiveOpsEventProgressBar progressBar, Action releaseCoinBars)
    {
        if (services.Navigation.SceneNavigation is not { } navigation || RewardProcessor.GetRewardResult(reward) is not { Items: [var first, ..] } shown) return Task.CompletedTask;
        clamper.ClampRewards(shown);
        return shown.IsChest
            ? navigation.Push<RewardsScreen, RewardsScreenIntent>(new()
            {
                RewardResultData = shown,
                AnimationParams = progressBar.GetRewardScreenAnimationParams(),
                ReleaseCoinBars = releaseCoinBars,
            }).CloseTask
            : navigation.Push<LiveOpsEventRewardsScreen, LiveOpsEventRewardsScreenIntent>(new(first.Id!, first.Count, releaseCoinBars)).CloseTask;
    }

    void AddRewardToInventory(Reward reward, int level, string? gameType, string? gameTypeFlow, string screenName)
    {
        var given = RewardProcessor.GetRecursiveRewardResult(reward);
        clamper.ClampRewards(given);
        foreach (var item in given.Items.Where(item => item.Count > 0))
        {
            services.Inventory.Add(item.Id!, item.Count);
            var balance = services.Inventory.GetItemCount(item.Id!);
            if (item.Id == InventoryItemIds.Coins) analytics.LogCurrencyTransaction(screenName, item.Count, level, gameType, balance);
            else analytics.LogRewardResultItem(item, level, gameType, gameTypeFlow, screenName, balance);
        }
    }

    void Claim(int amount, LiveOpsEventModel claiming)
    {
        eventsManager.ClaimCollected(amount, claiming);
        if (pending == null) return;
        pending.RemainingAmountToCollect -= amount;
        Keep(pending);
    }

    void GivePendingLiveOpsRewards()
    {
        pending = PreferencesEx.GetObject<LiveOpsPendingRewardsData>(key);
        // Prizes that are paid without their progress would be paid again when the event is back.
        if (pending == null || eventsManager.MayReturn(pending.LiveOpsEventId)) return;
        var (earning, amount) = (LastEventInteractedWith, pending.PendingRewards.Count > 0 ? pending.RemainingAmountToCollect : 0);
        for (var i = pending.PendingRewards.Count - 1; i >= 0; i--)
        {
            var entry = pending.PendingRewards[i];
            Remove(i);
            if (entry?.Reward is { } reward)
                AddRewardToInventory(reward, services.Records.LastLevelPlayedNumber, services.Records.LastPlayedGameType, entry.GameTypeFlow, TileGameAnalytics.AppStartName);
        }

        if (earning != null && earning.Id == pending.LiveOpsEventId) eventsManager.ClaimCollected(amount, earning);
        Keep(null);
    }

    void Remove(int index)
    {
        if (pending == null || index >= pending.PendingRewards.Count) return;
        pending.PendingRewards.RemoveAt(index);
        Keep(pending);
    }

    void Keep(LiveOpsPendingRewardsData? data)
    {
        pending = data;
        PreferencesEx.SetObject(key, data);
        App.Current.Preferences.Save();
    }
}
