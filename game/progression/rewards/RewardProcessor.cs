/*
 * Converts rewards from the configuration or the server into a RewardResultData and removes coins
 * and boosters that are switched off. GetRewardResult goes through FillRewardResult, which handles
 * a plain item directly and calls itself through FillChestReward for the contents of a chest. The
 * filters for results work on finished items, while GetFilteredRewards and GetFilteredReward work
 * on the rewards before conversion. Filters change the objects they are given, so callers must not
 * pass in what has to stay whole.
 */
using Engine;
using Halvark;
using Picture = Halvark.ProgressionEvents.ProgressionEventLevel<Tiles.ScrapbookEventLevelConfig>;

namespace Tiles;

/// <summary>Turns rewards into items, and takes out what is not in play.</summary>
public sealed class RewardProcessor(EconomyConfig economyConfig)
{
    static BoostersConfig BoostersConfig => TileGameConfig.BoostersConfig;

    /// <summary>The default reward when this one is faulty, and null when that is faulty, too.</summary>
    public static RewardResultData? GetRewardResult(Reward reward)
    {
        foreach (var candidate in (Reward[])[reward, TileGameConfig.DefaultReward])
        {
            // Each candidate starts with an empty result, so what a faulty reward had already
            // filled in does not mix with the default.
            var result = new RewardResultData();
            if (FillRewardResult(candidate, result)) return result;
        }

        return null;
    }

    /// <summary>False when the reward is faulty; the result may then hold a part of it.</summary>
    public static bool FillRewardResult(Reward reward, RewardResultData result)
    {
        if (reward.RewardType == RewardTypes.Chest) return FillChestReward(reward, result);
        if (InventoryHelper.RewardTypeToInventoryId(reward.RewardType) is { } id) return FillReward(reward, result, id);
        Log.Error($"It's not possible to handle reward of type {reward.RewardType}");
        return false;
    }

    public static bool FillReward(Reward reward, RewardResultData result, string inventoryPowerUpId)
    {
        if (reward.Quantity < 1)
        {
            Log.Error($"It's not possible to give power up reward with count {reward.Quantity}. Count must be greater than zero.");
            return false;
        }

        result.Add(inventoryPowerUpId, reward.Quantity);
        return true;
    }

    public static bool FillChestReward(Reward reward, RewardResultData result)
    {
        // Set before the content is checked, so even a faulty chest leaves the mark.
        result.IsChest = true;
        if (reward.Rewards is not { Count: > 0 } content)
        {
            Log.Error("Chest reward has no content. Can't give any reward from chest.");
            return false;
        }

        // A chest with a quantity below one is no fault, it just adds nothing. A plain item with
        // such a quantity is faulty.
        if (reward.Quantity < 1) return true;

        var one = new RewardResultData();
        // Stops at the first faulty item. Three chests of 2 shuffles and 1 undo give 6 and 3; if
        // the undo is faulty, the 2 shuffles are added once and the result is false.
        var isWhole = content.TrueForAll(item => FillRewardResult(item, one));
        // The cap keeps the product below within a long; Add then limits the sum to int.
        var chests = isWhole ? Math.Min(reward.Quantity, int.MaxValue) : 1;
        foreach (var item in one.Items) result.Add(item.Id, item.Count * chests);
        return isWhole;
    }

    /// <summary>
    /// Carries over items but not IsChest, which stays as it was in the result.
    /// </summary>
    public static void Merge(RewardResultData result, IEnumerable<RewardResultData> mergeWith)
    {
        foreach (var item in mergeWith.SelectMany(other => other.Items)) result.Add(item.Id, item.Count);
    }

    /// <summary>Never a chest: what chests hold is given as if it came without them.</summary>
    public static RewardResultData GetRecursiveRewardResult(Reward reward)
    {
        var result = new RewardResultData();
        // Each flattened entry is converted by itself, so a faulty one, such as an empty chest,
        // becomes the configured default while the others stay.
        Merge(result, reward.GetRecursiveRewards([]).ConvertAll(GetRewardResult).OfType<RewardResultData>());
        return result;
    }

    public static RewardResultData GetRecursiveRewardResult(IEnumerable<Reward> rewards)
    {
        var result = new RewardResultData();
        Merge(result, rewards.Select(GetRecursiveRewardResult));
        return result;
    }

    /// <summary>Whether a picture of a scrapbook pays anything, for the whole or for its segments.</summary>
    public static bool HasRewards(Picture picture)
    {
        // If even one segment lacks rewards, the segments count for nothing and the picture pays
        // only through its own rewards.
        IEnumerable<Reward> rewards = picture.HasPictureReward() ? picture.Rewards!
            : picture.HasAllSegmentRewards() ? picture.Config?.Segments?.SelectMany(segment => segment.Rewards!) ?? []
            : [];
        // A faulty reward counts as well, as long as the configured default can replace it.
        return rewards.Any(reward => GetRewardResult(reward) != null);
    }

    /// <summary>Nobody opens a chest for nothing.</summary>
    public static RewardResultData GiveDefaultRewardsIfNoRewardsGiven(string screenName, RewardResultData result)
    {
        if (result.Items.Count > 0) return result;
        // The default for an empty chest is itself a chest and sets IsChest; the one for the daily
        // gift is a plain item and leaves it.
        FillRewardResult(screenName == TileGameScreenNames.DailyGift ? RewardExtensions.DefaultReward : RewardExtensions.EmptyChestDefaultReward, result);
        return result;
    }

    public RewardResultData FilterCoinsRewards(RewardResultData result)
    {
        if (!economyConfig.CoinsConfig.Enable) result.Items.RemoveAll(item => item.Id == InventoryItemIds.Coins);
        return result;
    }

    /// <summary>A booster of which nothing is configured stays, as long as anything is.</summary>
    public RewardResultData FilterBoosterRewards(RewardResultData result)
    {
        // Without any unlock configs all boosters go. With some, only those explicitly disabled
        // go, and one without a config of its own stays.
        result.Items.RemoveAll(item => InventoryItemIds.BoosterIds.Contains(item.Id!)
            && (BoostersConfig.UnlockConfigs == null || BoostersConfig.GetUnlockConfig(item.Id!) is { Enabled: false }));
        return result;
    }

    /// <summary>
    /// Stricter than FilterBoosterRewards: a booster without a config of its own is filtered here.
    /// </summary>
    public bool IsRewardRequiredToBeFiltered(string? rewardType) => rewardType switch
    {
        RewardTypes.Coins => !economyConfig.CoinsConfig.Enable,
        RewardTypes.TileTransformBooster or RewardTypes.TileDestructionBooster =>
            BoostersConfig.GetUnlockConfig(InventoryHelper.RewardTypeToInventoryId(rewardType)!) is not { Enabled: true },
        _ => false,
    };

    /// <summary>Also takes the contents of the chests that are left.</summary>
    public List<Reward> GetFilteredRewards(IEnumerable<Reward> rewards)
    {
        // The list is new, but the rewards in it are the caller's, and their contents are replaced
        // below. A nested chest that loses all its content stays in the list, empty.
        List<Reward> filtered = [.. rewards.Where(reward => !IsRewardRequiredToBeFiltered(reward.RewardType))];
        foreach (var reward in filtered)
        {
            if (reward.Rewards is { Count: > 0 } content) reward.Rewards = GetFilteredRewards(content);
        }

        return filtered;
    }

    public Reward GetFilteredReward(Reward reward, Reward defaultReward, Reward defaultChestReward)
    {
        if (IsRewardRequiredToBeFiltered(reward.RewardType)) return defaultReward;
        if (reward.RewardType != RewardTypes.Chest) return reward;
        if (reward.Rewards is { Count: > 0 } content) reward.Rewards = GetFilteredRewards(content);
        // With coins disabled, a chest of nothing but coins ends up empty and is exchanged for the
        // default chest.
        return reward.Rewards is { Count: > 0 } ? reward : defaultChestReward;
    }
}
