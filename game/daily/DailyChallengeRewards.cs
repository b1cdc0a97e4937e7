using Engine;
using Halvark;

namespace Tiles;

/// <summary>What the pictures of scrapbooks have earned, until the player has it.</summary>
public sealed class DailyChallengeRewards(IInventory inventory, Records records, NavigationContainer navigationContainer, RewardProcessor rewardProcessor)
    : BaseRewards<PendingDcRewardData, DailyChallengeRewards.FilterValues, IDailyChallengeRewardsAnimationParamsProvider>(
        inventory, records, navigationContainer, rewardProcessor)
{
    const string PendingRewardsKey = "pending_daily_challenge_rewards_v2";

    /// <summary>There the segments were counted from 1.</summary>
    const string LegacyPendingRewardsKey = "pending_daily_challenge_rewards";

    /// <summary>Without those whose segment is not won, since the program ended between the two: it will be won again.</summary>
    readonly List<PendingDcRewardData> pendingRewards = Load().FindAll(pending => ScrapbookProgressData.IsCompleted(pending.ScrapbookId, pending.SegmentIndex));

    public bool HasPendingRewards => pendingRewards.Count > 0;

    public void EnqueueRewards(int scrapbookId, int segmentIndex, IReadOnlyCollection<Reward>? rewards, string gameTypeFlow, bool isForSingleSegment)
    {
        if (rewards is not { Count: > 0 }) return;
        pendingRewards.AddRange(rewards.Select(reward => new PendingDcRewardData(scrapbookId, segmentIndex, reward, gameTypeFlow, isForSingleSegment)));
        SavePendingRewards();
    }

    /// <summary>The last segment that was won has earned something that waits.</summary>
    public bool HasCurrentRewards(Scrapbook scrapbook) =>
        pendingRewards.Exists(pending => pending.ScrapbookId == scrapbook.Id && pending.SegmentIndex == scrapbook.MaxWonSegmentIndex);

    /// <summary>Gives all but what the last segment of the scrapbook has earned, without a show.</summary>
    /// <param name="scrapbook">Null: everything.</param>
    public void GiveExpiredRewards(Scrapbook? scrapbook)
    {
        var filter = new FilterValues(ExcludeCurrent: true, scrapbook?.Id ?? -1, scrapbook?.MaxWonSegmentIndex ?? -1);
        GiveRewards(showRewardsScreen: false, filter, pendingRewards, null, TileGameScreenNames.Scrapbook).Forget();
    }

    /// <summary>With a show, unless several pictures have earned something.</summary>
    /// <param name="pictureViews">Of all pictures of the scrapbook.</param>
    public Task GiveCurrentRewards(Scrapbook scrapbook, IReadOnlyList<DailyChallengePicture> pictureViews)
    {
        var own = pendingRewards.FindAll(pending => pending.ScrapbookId == scrapbook.Id);
        if (own.Count == 0) return Task.CompletedTask;
        var (pictureIndex, segmentInPicture) = scrapbook.GetSegmentInfo(own[0].SegmentIndex);
        var isShown = own.TrueForAll(pending => scrapbook.GetPictureIndexForSegment(pending.SegmentIndex) == pictureIndex);
        var picture = pictureViews[pictureIndex];
        return GiveRewards(
            isShown,
            new(ExcludeCurrent: false, scrapbook.Id, own[0].SegmentIndex),
            pendingRewards,
            isShown ? GetAnimationParams(picture, own[0]) : null,
            TileGameScreenNames.Scrapbook,
            pending => OnBeforeShowingRewardsScreen(pending, picture, segmentInPicture));
    }

    protected override void SavePendingRewards()
    {
        PreferencesEx.SetObject(PendingRewardsKey, pendingRewards);
        App.Current.Preferences.Save();
    }

    protected override void LogChestOpened(RewardResultData rewardResult, PendingDcRewardData pendingReward, string screenName) =>
        TileGameAnalytics.LogChestAnimationShown(pendingReward.SegmentIndex, pendingReward.ScrapbookId, rewardResult.Items, screenName, isDailyChallenge: true);

    protected override void LogRewardResultItem(ItemData item, PendingDcRewardData pendingReward, string screenName) =>
        TileGameAnalytics.LogRewardItemReceivedDailyChallenge(item, pendingReward.SegmentIndex + 1, Inventory.GetItemCount(item.Id!));

    protected override bool ShouldSkipReward(FilterValues filter, PendingDcRewardData pendingReward) =>
        filter.ExcludeCurrent == (pendingReward.ScrapbookId == filter.ScrapbookId && pendingReward.SegmentIndex == filter.SegmentIndex);

    protected override bool ShouldAbortGivingRewards(FilterValues filter, PendingDcRewardData pendingReward) => false;

    /// <summary>Segments are no levels of the map.</summary>
    protected override void UpdateMaxLevelNumberRewarded(int levelNumber) { }

    static async Task OnBeforeShowingRewardsScreen(PendingDcRewardData pending, DailyChallengePicture picture, int segmentInPicture)
    {
        if (pending.IsForSingleSegment) await picture.TriggerSegmentRewardEffect(segmentInPicture);
        picture.SetBackpackVisible(false);
    }

    static List<PendingDcRewardData> Load()
    {
        if (Read(PendingRewardsKey) is { } rewards) return rewards;
        var old = Read(LegacyPendingRewardsKey) ?? [];
        List<PendingDcRewardData> moved = [.. old.Select(pending => pending with { SegmentIndex = pending.SegmentIndex - 1 })];

        // At once, so that the old list is never given twice.
        PreferencesEx.SetObject(PendingRewardsKey, moved);
        return moved;

        static List<PendingDcRewardData>? Read(string key) => PreferencesEx.GetObject<List<PendingDcRewardData?>>(key)?.OfType<PendingDcRewardData>().Where(pending => pending.Reward != null).ToList();
    }

    RewardScreenAnimationParams GetAnimationParams(DailyChallengePicture picture, PendingDcRewardData pending) =>
        AnimationParamsProvider?.GetRewardScreenAnimationParams(picture, pending) ?? throw new InvalidOperationException("There is no scene to show rewards in.");

    /// <param name="ExcludeCurrent">All but the rewards of this segment, instead of only those.</param>
    public readonly record struct FilterValues(bool ExcludeCurrent, int ScrapbookId, int SegmentIndex);
}
