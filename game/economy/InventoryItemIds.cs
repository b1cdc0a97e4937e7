/*
 * Names the items by the ids used for counts, prices and rewards, and groups them into lists.
 * Power-ups come from PowerUpKinds.All, so a kind added there joins Ids and DailyGiftRewardsIds,
 * while a new booster must be entered in each list by hand.
 */
namespace Tiles;

/// <summary>The ids of what the player can own. Prices stand under the same ids.</summary>
public static class InventoryItemIds
{
    public const string PowerUpUndo = PowerUpConstants.PowerUpUndo;
    public const string PowerUpMagicMatch = PowerUpConstants.PowerUpMagicMatch;
    public const string PowerUpShuffle = PowerUpConstants.PowerUpShuffle;
    /// <summary>
    /// The inventory is stored under these ids: changing one leaves the counts players already have
    /// under the old id.
    /// </summary>
    public const string Revive = "item_revive";
    public const string Coins = "coins";
    public const string TileTransformBooster = BoosterConstants.BoosterTransform;
    public const string TileDestructionBooster = BoosterConstants.BoosterDestruction;

    public static readonly IReadOnlyList<string> Ids =
        [.. PowerUpKinds.All.Select(kind => kind.Id), Revive, Coins, TileTransformBooster, TileDestructionBooster];

    public static readonly IReadOnlyList<string> BoosterIds = [TileTransformBooster, TileDestructionBooster];

    /// <summary>What a daily gift may hold.</summary>
    public static readonly IReadOnlyList<string> DailyGiftRewardsIds =
        [.. PowerUpKinds.All.Select(kind => kind.Id), Coins, TileTransformBooster, TileDestructionBooster];
}
