using Engine;

namespace Tiles;

/// <summary>How the kinds of events look.</summary>
static class EventLook
{
    static readonly Sprite GoldTile = Sprite.Svg("art/icons/goldtile", 160, 160);
    static readonly Sprite Train = Sprite.Svg("art/icons/train", 160, 160);

    public static Sprite Icon(string eventType) => eventType == LiveOpsEventTypes.GoldenTileEventTypeKey ? GoldTile : Train;

    /// <summary>The text of this event for a place, such as its title.</summary>
    public static string Term(string eventType, string place) => $"events/{eventType}/{place}";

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
