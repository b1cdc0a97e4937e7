using Engine;
using Halvark;

namespace Tiles;

/// <summary>What the player has paid for or watched an advert for, and does not have yet. Payments outlast the program.</summary>
public sealed class ShopRewards
{
    public const string PurchaseSource = "purchase";
    public const string WatchAdSource = "watch_ad";
    const string PurchasedItemsListKey = "purchased_items";

    readonly IInventory inventory;
    readonly List<UserReward> receivedRewards;

    public ShopRewards(IInventory inventory)
    {
        this.inventory = inventory;
        receivedRewards = [.. PreferencesEx.GetObject<List<UserReward?>>(PurchasedItemsListKey)?.OfType<UserReward>() ?? []];
        SDK.Rewards.RewardReceived += RewardReceived;
    }

    public bool HasRewards => receivedRewards.Count > 0;

    /// <summary>A copy.</summary>
    public List<UserReward> RewardsToReceive => [.. receivedRewards];

    public static string ItemIdOf(UserReward reward) => InventoryHelper.RewardTypeToInventoryId(reward.Reward?.RewardType) ?? InventoryItemIds.Coins;

    /// <summary>For what no server knows of.</summary>
    public void AddLocalReward(UserReward reward)
    {
        if (reward.Source != PurchaseSource) receivedRewards.Add(reward);
    }

    /// <summary>Gives everything to the player.</summary>
    public void ConsumePendingRewards()
    {
        while (receivedRewards is [var reward, ..])
        {
            receivedRewards.RemoveAt(0);

            // Reaches the disk together with the new count: killed in between, the player has the reward once.
            PreferencesEx.SetObject(PurchasedItemsListKey, receivedRewards);
            inventory.Add(ItemIdOf(reward), SaleRewardsConverter.GetRewardQuantity(reward));
            if (reward.Source != WatchAdSource) SDK.Rewards.ConsumeRewards(reward);
        }
    }

    /// <summary>The server offers a reward at every start of a session until it has heard that the player has it.</summary>
    void RewardReceived(UserReward reward)
    {
        if (reward.Source != PurchaseSource || receivedRewards.Exists(known => known.Id == reward.Id)) return;
        receivedRewards.Add(reward);
        PreferencesEx.SetObject(PurchasedItemsListKey, receivedRewards);
        App.Current.Preferences.Save();
    }
}
