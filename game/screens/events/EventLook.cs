using Engine;

namespace Tiles;

/// <summary>What events of all kinds show alike.</summary>
static class EventLook
{
    /// <summary>The text of an event for a place, such as "title".</summary>
    public static string Text(LiveOpsEventKind kind, string place) => App.Current.Language.Translate(kind.Term(place)) ?? "";

    /// <summary>What the player will get for a goal, and how much of it: 0 for a chest. Null for a goal without a prize.</summary>
    public static (Sprite Picture, int Count)? Prize(LiveOpsGoalModel goal, RewardProcessor rewardProcessor)
    {
        if (goal.Reward is not { } item) return null;
        var reward = rewardProcessor.GetFilteredReward(ItemContentConverter.ToReward(item), RewardExtensions.DefaultReward, RewardExtensions.EmptyChestDefaultReward);
        if (RewardProcessor.GetRewardResult(reward) is not { Items: [var first, ..] } prize) return null;
        new LiveOpsRewardsClamper().ClampRewards(prize);
        return prize.IsChest ? (Art.Chest, 0) : (Art.Item(first.Id), first.Count);
    }
}
