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
    public bool HasPending => pending != null && LastEventInteractedWith?.Id == pending.LiveOpsEventId;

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
        while (HasPending && LastEventInteractedWith is { ActiveGoal: { } goal } paying)
        {
            var amount = Math.Min(pending!.RemainingAmountToCollect, goal.Missing);
            var isCompleted = amount == goal.Missing;
            if (progressBar != null) await progressBar.UpdateProgress(amount, isCompleted).OrGoOn();
            using var coinBars = services.Blocks.CoinBalanceUpdateBlock.Hold(CoinUpdateBlockReason);
            var reward = isCompleted ? GiveReward(goal) : null;
            Claim(amount, paying);
            if (reward != null && progressBar != null) await Show(reward, progressBar, coinBars.Dispose).OrGoOn();
        }
    }

    void OnNewMaxLevel(int previous, int level)
    {
        if (CollectedAmount > 0 && LastEventInteractedWith is { State: not LiveOpsEventState.Completed } earning) Note(CollectedAmount, earning, level);
    }

    /// <summary>What the amount brings. Full goals are passed without any.</summary>
    void Note(int amount, LiveOpsEventModel earning, int level)
    {
        amount = Math.Min(amount, earning.Remaining);
        var earned = new LiveOpsPendingRewardsData { LiveOpsEventId = earning.Id, RemainingAmountToCollect = amount };
        foreach (var goal in earning.Goals.Skip(earning.ActiveGoalIndex).TakeWhile(goal => goal.Missing <= amount))
        {
            amount -= goal.Missing;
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
        eventsManager.FillGoal(amount, claiming);
        if (pending == null) return;
        pending.RemainingAmountToCollect -= amount;
        var isPaid = claiming.State == LiveOpsEventState.Completed || (pending.RemainingAmountToCollect <= 0 && claiming.ActiveGoal is not { Missing: 0 });
        Keep(isPaid ? null : pending);
    }

    void GivePendingLiveOpsRewards()
    {
        pending = PreferencesEx.GetObject<LiveOpsPendingRewardsData>(key);
        // Prizes that are paid without their progress would be paid again when the event is back.
        if (pending != null && eventsManager.MayReturn(pending.LiveOpsEventId)) return;
        GivePending();
        if (eventsManager.ActiveUnlockedEvent is not { ActiveGoal.Missing: 0 } full) return;
        // The server has lowered its target.
        Note(0, full, services.Records.LastLevelPlayedNumber);
        GivePending();
    }

    void GivePending()
    {
        if (pending == null) return;
        for (var i = pending.PendingRewards.Count - 1; i >= 0; i--)
        {
            var entry = pending.PendingRewards[i];
            Remove(i);
            if (entry?.Reward is { } reward)
                AddRewardToInventory(reward, services.Records.LastLevelPlayedNumber, services.Records.LastPlayedGameType, entry.GameTypeFlow, TileGameAnalytics.AppStartName);
        }

        if (eventsManager.GetEventById(pending.LiveOpsEventId) is { } earning) eventsManager.ClaimCollected(pending.RemainingAmountToCollect, earning);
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
