using Engine;

namespace Tiles;

/// <summary>What the player will get for a goal, and how much of it: 0 for a chest. Null for a goal without a prize.</summary>
static class EventPrize
{
    public static (Sprite Picture, int Count)? Of(LiveOpsGoalModel goal, RewardProcessor rewardProcessor)
    {
        if (goal.Reward is not { } item) return null;
        var reward = rewardProcessor.GetFilteredReward(ItemContentConverter.ToReward(item), RewardExtensions.DefaultReward, RewardExtensions.EmptyChestDefaultReward);
        if (RewardProcessor.GetRewardResult(reward) is not { Items: [var first, ..] } prize) return null;
        new LiveOpsRewardsClamper().ClampRewards(prize);
        return prize.IsChest ? (Art.Chest, 0) : (Art.Item(first.Id), first.Count);
    }
}
