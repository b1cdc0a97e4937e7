namespace Tiles;

/// <summary>Leads from the names that others have for items to those of the inventory.</summary>
public static class InventoryHelper
{
    /// <summary>The term of the item's name.</summary>
    public static string InventoryItemIDToLocalisationKey(string itemId) => $"Items/{itemId}";

    /// <summary>Null for what is no item, such as a chest.</summary>
    public static string? RewardTypeToInventoryId(string? rewardType) => rewardType switch
    {
        RewardTypes.Coins => InventoryItemIds.Coins,
        RewardTypes.TileTransformBooster => InventoryItemIds.TileTransformBooster,
        RewardTypes.TileDestructionBooster => InventoryItemIds.TileDestructionBooster,
        _ => PowerUpKinds.All.FirstOrDefault(kind => kind.RewardType == rewardType)?.Id,
    };

    /// <summary>Null for what is never a reward.</summary>
    public static string? InventoryIdToRewardType(string itemId) => itemId switch
    {
        InventoryItemIds.Coins => RewardTypes.Coins,
        InventoryItemIds.TileTransformBooster => RewardTypes.TileTransformBooster,
        InventoryItemIds.TileDestructionBooster => RewardTypes.TileDestructionBooster,
        _ => PowerUpKinds.Find(itemId)?.RewardType,
    };
}
