namespace Tiles;

/// <summary>The kinds of rewards. Some differ from the ids of the inventory.</summary>
public static class RewardTypes
{
    public const string Chest = "chest";
    public const string PowerUpMagicMatch = "power_up_match";
    public const string PowerUpShuffle = "power_up_shuffle";
    public const string PowerUpUndo = "power_up_undo";
    public const string Coins = "coins";
    public const string TileTransformBooster = "booster_transform";
    public const string TileDestructionBooster = "booster_destruct";

    /// <summary>Their order is fixed: a stored index may stand for a type.</summary>
    public static IReadOnlyList<string> AllRewardTypes { get; } =
        [Coins, Chest, PowerUpShuffle, PowerUpUndo, PowerUpMagicMatch, TileTransformBooster, TileDestructionBooster];

    public static IReadOnlyList<string> WatchAdRewardTypes { get; } =
        [Coins, PowerUpShuffle, PowerUpUndo, PowerUpMagicMatch, TileTransformBooster, TileDestructionBooster];

    public static IReadOnlyList<string> BoosterRewardTypes { get; } = [TileTransformBooster, TileDestructionBooster];
}
