/*
 * Supplies fixed fallback rewards, checks rewards and pictures, and flattens nested chests into
 * plain quantities. GetRecursiveRewards hands the work to Collect, which walks down the contents
 * and multiplies quantities on the way.
 */
using Halvark;
using Picture = Halvark.ProgressionEvents.ProgressionEventLevel<Tiles.ScrapbookEventLevelConfig>;

namespace Tiles;

public static class RewardExtensions
{
    /// <summary>What a broken reward becomes.</summary>
    public static Reward ClientDefaultReward { get; } =
        Chest(Item(RewardTypes.PowerUpMagicMatch, 5), Item(RewardTypes.PowerUpShuffle, 5), Item(RewardTypes.PowerUpUndo, 5));

    /// <summary>
    /// Built once and shared by all who read it, so a change to its contents would last for the
    /// rest of the run.
    /// </summary>
    public static Reward EmptyChestDefaultReward { get; } = Chest(Item(RewardTypes.PowerUpMagicMatch, 2));

    public static Reward DefaultReward { get; } = Item(RewardTypes.PowerUpMagicMatch, 2);

    /// <summary>
    /// Looks one level deep: a chest needs content, but that content is not checked itself.
    /// </summary>
    public static bool IsValid(this Reward reward) =>
        reward.Quantity >= 1
        && !string.IsNullOrWhiteSpace(reward.RewardType)
        && (reward.RewardType != RewardTypes.Chest || reward.Rewards is { Count: > 0 });

    /// <summary>Adds what the reward holds in the end to the list, one entry for each kind.</summary>
    public static List<Reward> GetRecursiveRewards(this Reward reward, List<Reward> allRewards)
    {
        Collect(reward, 1, allRewards);
        return allRewards;
    }

    public static bool HasPictureReward(this Picture picture) => picture.Rewards is { Count: > 0 };

    /// <summary>
    /// Also true when there is no config, no segment list or an empty one.
    /// </summary>
    public static bool HasAllSegmentRewards(this Picture picture) => picture.Config?.Segments?.All(segment => segment.HasRewards) ?? true;

    /// <summary>The picture pays for each segment, not once for the whole.</summary>
    public static bool UsesSegmentRewards(this Picture picture) => !picture.HasPictureReward() && picture.HasAllSegmentRewards();

    static void Collect(Reward reward, long times, List<Reward> allRewards)
    {
        // Two chests that each hold 3 shuffles and 2 chests of 1 shuffle come to 2 * 3 + 2 * 2 * 1
        // = 10. Both factors stay within int, so the product fits a long.
        times = Limit(times * Limit(reward.Quantity));
        if (reward.Rewards is { Count: > 0 } content)
        {
            if (times < 1) return;
            foreach (var child in content) Collect(child, times, allRewards);
            return;
        }

        // A chest without content lands here as an entry of its own type. Quantities below one are
        // kept, too, so whoever reads the list can still find the reward faulty.
        var known = allRewards.Find(known => known.RewardType == reward.RewardType);
        if (known == null) allRewards.Add(new() { RewardType = reward.RewardType, Quantity = times });
        else known.Quantity = Limit(known.Quantity + times);
    }

    static long Limit(long quantity) => Math.Clamp(quantity, int.MinValue, int.MaxValue);

    static Reward Item(string type, int quantity) => new() { RewardType = type, Quantity = quantity };

    static Reward Chest(params List<Reward> content) => new() { RewardType = RewardTypes.Chest, Quantity = 1, Rewards = content };
}
