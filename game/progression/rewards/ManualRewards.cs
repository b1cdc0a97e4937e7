/*
 * Listens for rewards the server hands out and adds those with the manual source to the inventory.
 * The constructor subscribes, and from then on each event runs through RewardReceived: check, add,
 * consume, log. A reward that is turned away returns before it is consumed.
 */
using System.Globalization;
using Halvark;

namespace Tiles;

/// <summary>Gives the player what somebody at the server has granted by hand.</summary>
public sealed class ManualRewards
{
    const string ManualSource = "manual_reward";

    readonly IInventory inventory;
    readonly IGameModel gameModel;
    readonly Records records;
    readonly EconomyConfig economyConfig;

    public ManualRewards(IInventory inventory, IGameModel gameModel, Records records, EconomyConfig economyConfig)
    {
        (this.inventory, this.gameModel, this.records, this.economyConfig) = (inventory, gameModel, records, economyConfig);
        SDK.Rewards.RewardReceived += RewardReceived;
    }

    /// <summary>Coins wait at the server until there are any in the game.</summary>
    void RewardReceived(UserReward userReward)
    {
        if (userReward.Source != ManualSource || userReward.Reward is not { } reward) return;
        if (reward.RewardType == RewardTypes.Coins && !economyConfig.CoinsConfig.Enable) return;

        // A type without an inventory id is given as coins.
        var itemId = InventoryHelper.RewardTypeToInventoryId(reward.RewardType) ?? InventoryItemIds.Coins;
        // The inventory counts in int: 3,000,000,000 becomes 2,147,483,647, and a negative
        // quantity becomes 0.
        var count = (int)Math.Clamp(reward.Quantity, 0, int.MaxValue);
        inventory.Add(itemId, count);
        // Consumed after the items are added, so an exception while adding leaves the reward
        // unconsumed.
        SDK.Rewards.ConsumeRewards(userReward);
        LogManualReward(itemId, userReward.Id.ToString(CultureInfo.InvariantCulture), count);
    }

    void LogManualReward(string itemId, string rewardId, int amount)
    {
        // Read after the items were added, so it already includes them.
        var countAfter = inventory.GetItemCount(itemId);
        if (itemId == InventoryItemIds.Coins)
        {
            TileGameAnalytics.LogCurrencyTransaction(
                null, amount, ManualSource, records.LastLevelPlayedNumber, records.LastPlayedGameType, countAfter, null, rewardId);
            return;
        }

        // The state is asked for only while both a game and a level exist. Otherwise game is null,
        // and the hard level flag below is false.
        var game = gameModel is { Game: not null, Level: not null } ? gameModel.GetGameStateData() : null;
        TileGameAnalytics.LogPowerUpManuallyReceived(
            new(itemId, amount, countAfter, ManualSource, null)
            {
                LevelNumber = records.LastLevelPlayedNumber,
                GameType = records.LastPlayedGameType,
                IsRandomLevel = TileGameAnalytics.IsRandomLevel(game?.GameTypeFlow),
                IsHardLevel = game is { IsHardLevelVisuals: true },
                IsTutorial = gameModel.IsTutorialActive,
            },
            rewardId);
    }
}
