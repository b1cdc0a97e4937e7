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

    /// <summary>One for each event, the last one first. Those of an event that is not offered for now wait for it.</summary>
    readonly List<LiveOpsPendingRewardsData> pending = [];

    /// <summary>What the last game has earned.</summary>
    public abstract int CollectedAmount { get; }

    /// <summary>The last game has earned something that was not paid yet.</summary>
    public bool HasPending => PendingOf(LastEventInteractedWith) != null;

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
        while (LastEventInteractedWith is { ActiveGoal: { } goal } paying && PendingOf(paying) is { } earned)
        {
            var amount = Math.Min(earned.RemainingAmountToCollect, goal.Missing);
            var isCompleted = amount == goal.Missing;
            if (progressBar != null) await progressBar.UpdateProgress(amount, isCompleted).OrGoOn();
            using var coinBars = services.Blocks.CoinBalanceUpdateBlock.Hold(CoinUpdateBlockReason);
            var reward = isCompleted ? GiveReward(goal, earned) : null;
            Claim(amount, paying, earned);
            if (reward == null || progressBar == null) continue;
            await App.Current.Preferences.WhenSaved();
            await Show(reward, progressBar, coinBars.Dispose).OrGoOn();
        }
    }

    LiveOpsPendingRewardsData? PendingOf(LiveOpsEventModel? earning) => pending.Find(earned => earned.LiveOpsEventId == earning?.Id);

    void OnNewMaxLevel(int previous, int level)
    {
        if (CollectedAmount > 0 && LastEventInteractedWith is { State: not LiveOpsEventState.Completed } earning) Note(CollectedAmount, earning, level);
    }

    /// <summary>What the amount brings. Full goals are passed without any.</summary>
    LiveOpsPendingRewardsData Note(int amount, LiveOpsEventModel earning, int level)
    {
        if (PendingOf(earning) is { } unpaid) Give(unpaid);
        amount = Math.Min(amount, earning.Remaining);
        var earned = new LiveOpsPendingRewardsData { LiveOpsEventId = earning.Id, RemainingAmountToCollect = amount, CollectedBefore = earning.Collected };
        foreach (var goal in earning.Goals.Skip(earning.ActiveGoalIndex).TakeWhile(goal => goal.Missing <= amount))
        {
            amount -= goal.Missing;
            if (goal.Reward is { } reward) earned.PendingRewards.Add(ItemContentConverter.ToPendingReward(reward, level, services.GameModel.TypeFlowHelper?.GameTypeFlow ?? ""));
        }

        pending.Insert(0, earned);
        Save();
        return earned;
    }

    /// <summary>The player has it before it is shown: nothing that fails in there can take it away.</summary>
    Reward? GiveReward(LiveOpsGoalModel goal, LiveOpsPendingRewardsData earned)
    {
        if (goal.Reward is not { } item) return null;
        var reward = services.RewardProcessor.GetFilteredReward(ItemContentConverter.ToReward(item), RewardExtensions.DefaultReward, RewardExtensions.EmptyChestDefaultReward);
        var (level, flow) = (services.GameModel.LevelNumber, services.GameModel.TypeFlowHelper?.GameTypeFlow);
        if (earned.PendingRewards.Count > 0) earned.PendingRewards.RemoveAt(0);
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

    void Claim(int amount, LiveOpsEventModel claiming, LiveOpsPendingRewardsData earned)
    {
        eventsManager.FillGoal(amount, claiming);
        earned.RemainingAmountToCollect -= amount;
        earned.CollectedBefore = claiming.Collected;
        if (claiming.State == LiveOpsEventState.Completed || (earned.RemainingAmountToCollect <= 0 && claiming.ActiveGoal is not { Missing: 0 })) pending.Remove(earned);
        Save();
    }

    void GivePendingLiveOpsRewards()
    {
        if (PreferencesEx.GetObject<LiveOpsPendingRewardsData>(key) is { } stored) pending.AddRange([stored, .. (stored.Earlier ?? []).OfType<LiveOpsPendingRewardsData>()]);
        // Prizes that are paid without their progress would be paid again when the event is back.
        foreach (var earned in pending.FindAll(earned => !eventsManager.MayReturn(earned.LiveOpsEventId))) Give(earned);
        // The server has lowered its target.
        if (eventsManager.ActiveUnlockedEvent is { ActiveGoal.Missing: 0 } full) Give(Note(0, full, services.Records.LastLevelPlayedNumber));
    }

    /// <summary>Without a show.</summary>
    void Give(LiveOpsPendingRewardsData earned)
    {
        while (earned.PendingRewards is [var entry, ..])
        {
            earned.PendingRewards.RemoveAt(0);
            if (entry?.Reward is { } reward)
                AddRewardToInventory(reward, services.Records.LastLevelPlayedNumber, services.Records.LastPlayedGameType, entry.GameTypeFlow, TileGameAnalytics.AppStartName);
        }

        // The program may have ended when the progress was saved already, and the prize was not.
        if (eventsManager.GetEventById(earned.LiveOpsEventId) is { } earning)
        {
            var claimed = earning.Collected - (earned.CollectedBefore ?? earning.Collected);
            eventsManager.ClaimCollected((int)Math.Clamp(earned.RemainingAmountToCollect - claimed, 0, int.MaxValue), earning);
        }

        pending.Remove(earned);
        Save();
    }

    void Save()
    {
        for (var i = 0; i < pending.Count; i++) pending[i].Earlier = i == 0 && pending.Count > 1 ? [.. pending.Skip(1)] : null;
        PreferencesEx.SetObject(key, pending.FirstOrDefault());
        App.Current.Preferences.Save();
    }
}
