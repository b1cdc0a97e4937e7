using Engine;
using Halvark;

namespace Tiles;

/// <summary>The rewards of the map that were earned and are still to be given, and the levels that carry any.</summary>
public sealed class RewardsModel
{
    const string PendingRewardsKey = "tiles_rewards_pending";

    readonly PreferenceValueInt maxLevelNumberRewarded = new("tiles_max_level_rewarded", forceSave: true);

    /// <summary>Sorted by level. A level may be there twice: for itself, and for the end of its chapter.</summary>
    public List<LevelWithRewards> LevelsWithRewards { get; } = [];

    /// <summary>In the order in which they were earned.</summary>
    public List<PendingRewardData> PendingRewards { get; } = [.. PreferencesEx.GetObject<List<PendingRewardData?>>(PendingRewardsKey)?.OfType<PendingRewardData>().Where(pending => pending.Reward != null) ?? []];

    /// <summary>The highest level whose rewards were earned, not yet given.</summary>
    public int MaxLevelNumberRewarded { get => maxLevelNumberRewarded; set => maxLevelNumberRewarded.Value = value; }

    public bool ShouldGiveRewards(int levelNumber) => PendingRewards.Count > 0 && LevelsWithRewards.Exists(level => level.LevelNumber == levelNumber);

    public void SavePendingRewards()
    {
        PreferencesEx.SetObject(PendingRewardsKey, PendingRewards);
        App.Current.Preferences.Save();
    }
}
