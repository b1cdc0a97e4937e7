using Halvark;

namespace Tiles;

public static class RewardExtensions
{
    /// <summary>What a broken reward becomes.</summary>
    public static Reward ClientDefaultReward { get; } =
        Chest(Item(RewardTypes.PowerUpMagicMatch, 5), Item(RewardTypes.PowerUpShuffle, 5), Item(RewardTypes.PowerUpUndo, 5));

    public static Reward EmptyChestDefaultReward { get; } = Chest(Item(RewardTypes.PowerUpMagicMatch, 2));

    public static Reward DefaultReward { get; } = Item(RewardTypes.PowerUpMagicMatch, 2);

    public static bool IsValid(this Reward reward) =>
        reward.Quantity >= 1
        && !string.IsNullOrWhiteSpace(reward.RewardType)
        && (reward.RewardType != RewardTypes.Chest || reward.Rewards is { Count: > 0 });

    static Reward Item(string type, int quantity) => new() { RewardType = type, Quantity = quantity };

    static Reward Chest(params List<Reward> content) => new() { RewardType = RewardTypes.Chest, Quantity = 1, Rewards = content };
}
