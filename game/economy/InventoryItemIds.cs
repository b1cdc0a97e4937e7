namespace Tiles;

public static class InventoryItemIds
{
    public const string PowerUpUndo = "powerup_undo";
    public const string PowerUpMagicMatch = "powerup_magicmatch";
    public const string PowerUpShuffle = "powerup_shuffle";
    public const string Revive = "item_revive";
    public const string Coins = "coins";
    public const string TileTransformBooster = "booster_transform";
    public const string TileDestructionBooster = "booster_destruction";

    public static readonly IReadOnlyList<string> Ids =
        [PowerUpUndo, PowerUpMagicMatch, PowerUpShuffle, Revive, Coins, TileTransformBooster, TileDestructionBooster];

    public static readonly IReadOnlyList<string> BoosterIds = [TileTransformBooster, TileDestructionBooster];
}
