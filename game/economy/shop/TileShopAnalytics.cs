/*
 * Builds the parts that shop events have in common: the screen the player came from, the balances,
 * and the counts and ids of rewards. It holds no state; the balance methods write into the
 * caller's dictionary and replace entries with the same key. Balances are read at the moment of
 * the call, so it depends on the caller's timing whether a new reward is already in them.
 */
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>What all events of the shop tell.</summary>
public static class TileShopAnalytics
{
    const string BalanceType = "HC";

    /// <summary>The place that the player came to the shop from; null for any that is not told apart.</summary>
    public static string? GetAnalyticsSourceScreenName(INavigation? navigation) =>
        navigation?.Stack.Reverse().Select(NameOf).FirstOrDefault(name => name != null);

    public static void AddInventoryBalanceToPayload(IInventory inventory, Dictionary<string, object?> payload)
    {
        payload["balance_type"] = BalanceType;
        AddBalances(inventory, payload);
    }

    /// <summary>
    /// Leaves out the balance type, for payloads that set it themselves, as the one for purchases
    /// does.
    /// </summary>
    public static void AddBalances(IInventory inventory, Dictionary<string, object?> payload)
    {
        payload["balance"] = CountOf(inventory, InventoryItemIds.Coins);
        foreach (var kind in PowerUpKinds.All) payload[kind.BalanceKey] = CountOf(inventory, kind.Id);
    }

    /// <summary>Of the first reward of this type.</summary>
    public static int GetRewardCountFromRewards(IEnumerable<UserReward> rewards, string rewardType) =>
        (int)Math.Clamp(rewards.FirstOrDefault(reward => reward.Reward?.RewardType == rewardType)?.Reward?.Quantity ?? 0, 0, int.MaxValue);

    /// <summary>
    /// Ids keep the order of the rewards, separated by commas; no rewards give an empty text.
    /// </summary>
    public static string BuildRewardId(IEnumerable<UserReward> rewards) => string.Join(',', rewards.Select(reward => AnalyticsText.Of(reward.Id)));

    static string CountOf(IInventory inventory, string itemId) => AnalyticsText.Of(inventory.GetItemCount(itemId));

    /// <summary>
    /// Null makes the search for the source screen go on to the next one in the stack, so a screen
    /// that is missing here is passed over, not reported as unknown.
    /// </summary>
    static string? NameOf(UIScreenWithoutIntent screen) => screen switch
    {
        GameScreen => TileGameAnalytics.GameScreenName,
        HomeScreen => TileGameAnalytics.MapName,
        ResultScreen result => result.GetCompletionResult() == GameCompletionResult.Victory
            ? TileGameScreenNames.GameEndWinOptions
            : TileGameScreenNames.GameEndLoseOptions,
        ScrapbookScreen => TileGameScreenNames.Scrapbook,
        PopupSelectBooster => "Pre_Game_Booster_Select",
        PopupBoosterShop => "Pre_Game_Booster_Purchase",
        _ => null,
    };
}
