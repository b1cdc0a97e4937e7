/*
 * Works through a list of pending rewards that the derived class supplies: each is turned into
 * items, shown if wanted, added to the inventory and only then taken off the list and saved. The
 * derived class decides through its filter which entries count, and does the saving and logging.
 * Showing a reward awaits the player, and the list can change meanwhile, so GiveRewards checks it
 * again after such waits. ShowRewards uses the same screen but leaves the inventory alone.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Gives rewards that were earned before, one level after the other. What it was closed over stays pending.</summary>
/// <typeparam name="TPendingReward">A reward that waits, with what its queue must know of it.</typeparam>
/// <typeparam name="TFilter">Which of the waiting ones are asked for.</typeparam>
/// <typeparam name="TAnimationParamsProvider">Knows from where in the scene rewards come.</typeparam>
public abstract class BaseRewards<TPendingReward, TFilter, TAnimationParamsProvider>(
    IInventory inventory, Records records, NavigationContainer navigationContainer, RewardProcessor rewardProcessor)
    where TPendingReward : class, IPendingReward
    where TAnimationParamsProvider : class
{
    /// <summary>None between two scenes.</summary>
    protected TAnimationParamsProvider? AnimationParamsProvider { get; private set; }

    protected IInventory Inventory => inventory;

    protected Records Records => records;

    /// <summary>Once the program ends there is none: the rewards stay pending, and nothing went wrong.</summary>
    INavigation Navigation => navigationContainer.SceneNavigation ?? throw new OperationCanceledException("There is no scene to show rewards in.");

    public void RegisterRewardsAnimationParamsProvider(TAnimationParamsProvider provider) => AnimationParamsProvider = provider;

    /// <summary>
    /// Clears whichever provider is registered, so a scene that leaves must do this before the next
    /// one registers its own.
    /// </summary>
    public void UnregisterRewardsAnimationParamsProvider() => AnimationParamsProvider = null;

    protected abstract void SavePendingRewards();

    protected abstract void LogChestOpened(RewardResultData rewardResult, TPendingReward pendingReward, string screenName);

    protected abstract void LogRewardResultItem(ItemData item, TPendingReward pendingReward, string screenName);

    /// <summary>
    /// Skipping leaves the reward waiting and goes on to the next one, while aborting ends the
    /// whole run. ShowRewards asks only this one.
    /// </summary>
    protected abstract bool ShouldSkipReward(TFilter filter, TPendingReward pendingReward);

    protected abstract bool ShouldAbortGivingRewards(TFilter filter, TPendingReward pendingReward);

    protected abstract void UpdateMaxLevelNumberRewarded(int levelNumber);

    protected async Task GiveRewards(
        bool showRewardsScreen,
        TFilter filter,
        List<TPendingReward> pendingRewards,
        RewardScreenAnimationParams? animationParams,
        string screenName,
        Func<TPendingReward, Task>? onBeforeShowingRewardsScreen = null)
    {
        // The loop does not advance by itself. A skipped entry moves i on, while a removed one
        // lets the next entry slide into the same index.
        for (var i = 0; i < pendingRewards.Count;)
        {
            var pending = pendingRewards[i];
            if (ShouldAbortGivingRewards(filter, pending)) return;
            if (ShouldSkipReward(filter, pending))
            {
                i++;
                continue;
            }

            if (RewardProcessor.GetRewardResult(pending.Reward) is not { } result)
            {
                // Neither the reward nor the configured default can be used, so the entry is
                // dropped for good instead of coming up at each run.
                RemovePendingReward(pendingRewards, i);
                continue;
            }

            // Compared by reference, because pending rewards may be records: two equal rewards of
            // one level would otherwise count as one.
            var given = new HashSet<TPendingReward>(ReferenceEqualityComparer.Instance) { pending };
            if (showRewardsScreen)
            {
                // Whoever has seen it must not lose it, even if the program is killed then.
                await App.Current.Preferences.WhenSaved();
                if (onBeforeShowingRewardsScreen != null) await onBeforeShowingRewardsScreen(pending);
                if (!AreWaiting()) continue;
                // The others of the level are collected after the wait, from the list as it is
                // now. Without a screen nothing is merged, and each entry is given by itself.
                given.UnionWith(pendingRewards.Skip(i + 1).Where(other => other.Level == pending.Level));
                MergePendingRewards(pendingRewards, i + 1, pending, result);
            }

            // Filtering follows merging, so the default steps in only when nothing is left of the
            // whole level, not for each reward that was emptied.
            result = GiveDefaultRewardIfNoRewardsGiven(result, screenName);
            if (showRewardsScreen)
            {
                await ShowReward(animationParams, result, pending, screenName);
                if (!AreWaiting()) continue;
            }

            // The program may end at any time: the items and the list without them reach the disk together.
            AddRewardToInventory(result, pending, screenName);
            // Nothing is awaited between the last check and the save, so the method does not yield
            // while items are added but their entries still wait.
            pendingRewards.RemoveAll(given.Contains);
            SavePendingRewards();
            UpdateMaxLevelNumberRewarded(pending.Level);

            // Somebody else may have given them during the show.
            bool AreWaiting()
            {
                var areWaiting = given.IsSubsetOf(pendingRewards);
                // Indexes may be stale once entries are gone, so the callers' continue starts over
                // at the front with whatever is left.
                if (!areWaiting) i = 0;
                return areWaiting;
            }
        }
    }

    /// <summary>Shows them once more, and gives nothing.</summary>
    protected async Task ShowRewards(
        TFilter filter, List<TPendingReward> pendingRewards, RewardScreenAnimationParams? animationParams, string screenName)
    {
        // Each entry gets a screen of its own, without merging or filtering. A removal at index 2
        // sets i back to 1, so that the increment lands on the entry that moved up to 2.
        for (var i = 0; i < pendingRewards.Count; i++)
        {
            var pending = pendingRewards[i];
            if (ShouldSkipReward(filter, pending)) continue;
            if (RewardProcessor.GetRewardResult(pending.Reward) is { } result) await ShowReward(animationParams, result, pending, screenName);
            else RemovePendingReward(pendingRewards, i--);
        }
    }

    protected virtual void MergePendingRewards(List<TPendingReward> pendingRewards, int mergeIndex, TPendingReward pendingReward, RewardResultData rewardResult)
    {
        // Later entries come first among those merged. One that yields no result adds nothing
        // here, but GiveRewards still takes it off the list with the others.
        var sameLevel = pendingRewards.Skip(mergeIndex).Where(other => other.Level == pendingReward.Level).Reverse();
        RewardProcessor.Merge(rewardResult, sameLevel.Select(other => RewardProcessor.GetRewardResult(other.Reward)).OfType<RewardResultData>());
    }

    RewardResultData GiveDefaultRewardIfNoRewardsGiven(RewardResultData result, string screenName) =>
        RewardProcessor.GiveDefaultRewardsIfNoRewardsGiven(screenName, rewardProcessor.FilterCoinsRewards(rewardProcessor.FilterBoosterRewards(result)));

    async Task ShowReward(RewardScreenAnimationParams? animationParams, RewardResultData result, TPendingReward pendingReward, string screenName)
    {
        // Without a scene this throws the cancellation, which ends GiveRewards before anything is
        // added or removed.
        var screen = Navigation.Push<RewardsScreen, RewardsScreenIntent>(new() { RewardResultData = result, AnimationParams = animationParams });
        LogChestOpened(result, pendingReward, screenName);
        await screen.CloseAnimationTask;
    }

    void AddRewardToInventory(RewardResultData result, TPendingReward pendingReward, string screenName)
    {
        foreach (var item in result.Items)
        {
            // Added before logging, since the logged count is the one the player has afterwards.
            inventory.Add(item.Id!, item.Count);
            if (item.Id != InventoryItemIds.Coins) LogRewardResultItem(item, pendingReward, screenName);
            else
            {
                TileGameAnalytics.LogCurrencyTransaction(
                    screenName, item.Count, "chest", records.LastLevelPlayedNumber, records.LastPlayedGameType, inventory.GetItemCount(item.Id), itemType: null);
            }
        }
    }

    void RemovePendingReward(List<TPendingReward> pendingRewards, int index)
    {
        pendingRewards.RemoveAt(index);
        SavePendingRewards();
    }
}
