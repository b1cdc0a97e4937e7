/*
 * Converts catalogue items to Reward objects, one by one, as a list or wrapped as pending rewards,
 * and maps item types to the reward states of event goals. Chests are the special case: their
 * content is JSON in the item's payload, which ReadChest unpacks.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Turns items of the live-ops catalogue into rewards of the game.</summary>
public static class ItemContentConverter
{
    /// <summary>A chest whose content cannot be read is a chest without content.</summary>
    public static Reward ToReward(ItemContent itemContent) => new()
    {
        RewardType = itemContent.ItemType,
        Quantity = itemContent.Quantity,
        Rewards = itemContent.ItemType == RewardTypes.Chest ? ReadChest(itemContent) : null,
    };

    public static PendingRewardData ToPendingReward(ItemContent itemContent, int levelNumber, string gameTypeFlow) =>
        new(levelNumber, ToReward(itemContent), gameTypeFlow);

    public static List<Reward> ToRewardsList(IEnumerable<ItemContent> itemContents) => [.. itemContents.Select(ToReward)];

    public static LiveOpsEventGoalRewardedStates ToLiveOpsEventGoalRewardedStates(ItemContent itemContent) =>
        ToLiveOpsEventGoalRewardedStates(itemContent.ItemType);

    /// <summary>
    /// A type that matches no case and no power-up kind ends as Coins, without a log entry. A new
    /// item type therefore needs a case here or an entry in PowerUpKinds.All to get a state of its
    /// own.
    /// </summary>
    public static LiveOpsEventGoalRewardedStates ToLiveOpsEventGoalRewardedStates(string? itemType) => itemType switch
    {
        RewardTypes.Chest => LiveOpsEventGoalRewardedStates.Chest,
        RewardTypes.TileTransformBooster => LiveOpsEventGoalRewardedStates.BoosterTransform,
        RewardTypes.TileDestructionBooster => LiveOpsEventGoalRewardedStates.BoosterDestruction,
        _ => PowerUpKinds.All.FirstOrDefault(kind => kind.RewardType == itemType)?.GoalRewardedState ?? LiveOpsEventGoalRewardedStates.Coins,
    };

    /// <summary>
    /// An empty payload and broken JSON are logged and give null, so one bad chest does not stop
    /// ToRewardsList from converting the other items.
    /// </summary>
    static List<Reward>? ReadChest(ItemContent chest)
    {
        try
        {
            if (!string.IsNullOrEmpty(chest.Payload)) return JSON.Deserialize<ItemContentPayloadData>(chest.Payload)?.Rewards;
            Log.Exception(new FormatException($"Invalid payload on ItemContent chest. ItemContent uuid: {chest.Uuid}"));
        }
        catch (JsonException e)
        {
            Log.Exception(e);
        }

        return null;
    }
}
