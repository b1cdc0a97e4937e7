/*
 * Keeps the rewards of won levels in the model until they are handed over. Initialize builds the
 * list of levels that carry rewards and renews it when chapters load; EnqueueRewards reads it to
 * decide whether a chapter pays at a level. GiveRewards and ShowRewards pass the model's pending
 * list to the base class, which calls back here for filtering, saving and logging.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Gives what the levels of the map and the ends of its chapters have earned.</summary>
public sealed class Rewards(
    RewardsModel model,
    ITileGameChapterLevelManager chapterLevelManager,
    IInventory inventory,
    Records records,
    NavigationContainer navigationContainer,
    RewardProcessor rewardProcessor)
    : BaseRewards<PendingRewardData, Rewards.FilterValues, IRewardsAnimationParamsProvider>(inventory, records, navigationContainer, rewardProcessor), IInitializable
{
    public RewardsModel Model => model;

    public void Initialize()
    {
        // Run once directly, since the chapters may be loaded before anybody subscribes.
        UpdateLevelsWithRewards();
        chapterLevelManager.ChaptersConfigLoaded += UpdateLevelsWithRewards;
    }

    /// <summary>Puts the rewards of a won level aside. Each level earns them once.</summary>
    public void EnqueueRewards(int levelNumber, string gameTypeFlow)
    {
        // The highest level enqueued so far is the mark: at 12, winning 12 or 7 again adds
        // nothing, and 13 does. After a jump to 15, levels 13 and 14 earn nothing more.
        if (model.MaxLevelNumberRewarded >= levelNumber) return;
        var ofLevel = chapterLevelManager.GetLevelConfig(levelNumber)?.Rewards ?? [];
        // Records compare by value, so a new one finds the entry that UpdateLevelsWithRewards
        // made.
        var ofChapter = model.LevelsWithRewards.Contains(new(levelNumber, IsChapterReward: true))
            ? chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber)?.Rewards ?? []
            : [];
        PendingRewardData[] earned = [.. ofLevel.Concat(ofChapter).OfType<Reward>().Select(reward => new PendingRewardData(levelNumber, reward, gameTypeFlow))];
        if (earned.Length > 0)
        {
            // Appended at the end, which keeps the list in the order of levels that
            // ShouldAbortGivingRewards relies on.
            model.PendingRewards.AddRange(earned);
            model.SavePendingRewards();
        }

        // Set after the rewards are saved, and also for a level without any.
        model.MaxLevelNumberRewarded = levelNumber;
    }

    /// <summary>Completes when the player has them.</summary>
    public Task GiveRewards(int level, bool showRewardsScreen, string screenName)
    {
        // A level outside the chapters gets its rewards without a screen.
        showRewardsScreen &= chapterLevelManager.ChaptersConfig?.GetChapter(level) != null;
        // Asked for only when there is a screen, because GetAnimationParams throws without a
        // registered provider. It throws to the caller directly, not through the task.
        var animationParams = showRewardsScreen ? GetAnimationParams(level) : null;
        return GiveRewards(showRewardsScreen, new(level), model.PendingRewards, animationParams, screenName);
    }

    /// <summary>Shows them once more, and gives nothing.</summary>
    public Task ShowRewards(int level, string screenName) => ShowRewards(new(level), model.PendingRewards, GetAnimationParams(level), screenName);

    protected override void SavePendingRewards() => model.SavePendingRewards();

    protected override void LogChestOpened(RewardResultData rewardResult, PendingRewardData pendingReward, string screenName)
    {
        var chapterId = chapterLevelManager.ChaptersConfig?.GetChapter(pendingReward.Level)?.Id ?? -1;
        TileGameAnalytics.LogChestAnimationShown(pendingReward.Level, chapterId, rewardResult.Items, screenName, isDailyChallenge: false);
    }

    protected override void LogRewardResultItem(ItemData item, PendingRewardData pendingReward, string screenName)
    {
        var level = Records.LastLevelPlayedNumber;
        // The base class adds the item before it logs, so this count includes it.
        TileGameAnalytics.LogReceivePowerUpFromChest(new(item.Id!, item.Count, Inventory.GetItemCount(item.Id!), "chest", screenName)
        {
            LevelNumber = level,
            GameType = Records.LastPlayedGameType,
            IsRandomLevel = TileGameAnalytics.IsRandomLevel(pendingReward.GameTypeFlow),
            IsHardLevel = chapterLevelManager.ChaptersConfig?.GetChapterLevelConfig(level)?.IsHardVisualsLevel ?? false,
        });
    }

    /// <summary>They wait in the order of their levels: the oldest stand in front.</summary>
    protected override bool ShouldAbortGivingRewards(FilterValues filter, PendingRewardData pendingReward) => pendingReward.Level != filter.Level;

    /// <summary>
    /// GiveRewards tests the same condition for aborting first, so this one matters to ShowRewards.
    /// With 5, 5 and 6 waiting, giving 5 stops at the 6, while showing 6 passes over both 5s.
    /// </summary>
    protected override bool ShouldSkipReward(FilterValues filter, PendingRewardData pendingReward) => pendingReward.Level != filter.Level;

    /// <summary>
    /// Marks what was given, while EnqueueRewards sets the model's number as soon as a reward is
    /// earned.
    /// </summary>
    protected override void UpdateMaxLevelNumberRewarded(int levelNumber) => Records.MaxLevelNumberRewarded = levelNumber;

    RewardScreenAnimationParams GetAnimationParams(int level) =>
        AnimationParamsProvider?.GetRewardScreenAnimationParams(level) ?? throw new InvalidOperationException("There is no scene to show rewards in.");

    void UpdateLevelsWithRewards()
    {
        var levels = model.LevelsWithRewards;
        // The list is refilled in place, and without a config it stays empty.
        levels.Clear();
        if (chapterLevelManager.ChaptersConfig is not { } config) return;
        // A chapter's reward belongs to its last level. If that level has rewards of its own, it
        // can stand in the list twice.
        levels.AddRange(config.Chapters!.Where(chapter => chapter.HasRewards).Select(chapter => new LevelWithRewards(chapter.LevelNumberFinish, IsChapterReward: true)));
        levels.AddRange(chapterLevelManager.GetLevelsWithRewards());
        // Compares level numbers alone, and the sort is not stable, so the order of two entries
        // for one level is open.
        levels.Sort();
    }

    public readonly record struct FilterValues(int Level);
}
