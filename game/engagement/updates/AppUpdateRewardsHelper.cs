/*
 * Turns each reward into items, passes them through the filters for coins and boosters, and adds
 * what remains to the inventory, with a log entry for each item.
 */
using Halvark;

namespace Tiles;

/// <summary>Gives the player what an update has brought.</summary>
public sealed class AppUpdateRewardsHelper(IInventory inventory, IRecords records, RewardProcessor rewardProcessor)
{
    public void GivePendingRewards(IEnumerable<Reward> rewards, string screenName)
    {
        // A reward that yields no result drops out here and does not reach the default step.
        foreach (var result in rewards.Select(RewardProcessor.GetRewardResult).OfType<RewardResultData>())
        {
            // The default step sees what both filters left of this one reward, not of the whole
            // list.
            var inPlay = rewardProcessor.FilterBoosterRewards(rewardProcessor.FilterCoinsRewards(result));
            foreach (var item in RewardProcessor.GiveDefaultRewardsIfNoRewardsGiven(screenName, inPlay).Items) Add(item, screenName);
        }
    }

    void Add(ItemData item, string screenName)
    {
        inventory.Add(item.Id!, item.Count);
        // Read after the item was added, so the logged balance is the new one.
        var (level, gameType, balance) = (records.LastLevelPlayedNumber, records.LastPlayedGameType, inventory.GetItemCount(item.Id!));
        if (item.Id == InventoryItemIds.Coins) TileGameAnalytics.LogCurrencyTransaction(screenName, item.Count, "update_reward", level, gameType, balance, null);
        else TileGameAnalytics.LogRewardItemReceivedByAppUpdate(new(item.Id!, item.Count, balance, "", screenName) { LevelNumber = level, GameType = gameType });
    }
}
