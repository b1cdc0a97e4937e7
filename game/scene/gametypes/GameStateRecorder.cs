/*
 * Builds a fresh analytics snapshot in one step from the game, its board, the player's coins and
 * three values that the caller supplies.
 */
namespace Tiles;

/// <summary>What the records of all game types take from the running game.</summary>
static class GameStateRecorder
{
    /// <summary>
    /// GameType, LevelNumber, TileIconsCount and GameConfigId are among what is not set here, so
    /// GameType stays "Classic" until a caller changes it. The three dictionaries are copied, so a
    /// game that goes on does not alter the entries of a record already made.
    /// </summary>
    public static GameStateData Record(IGame game, string? levelHash, int gameDurationSecs, string? gameTypeFlow, IInventory inventory) => new()
    {
        State = game.State,
        LevelHash = levelHash,
        GameSeed = game.Board.Seed,
        IsSeedRestricted = game.Board.IsSeedRestricted,
        GameDurationSecs = gameDurationSecs,
        MovesCount = game.MovesCount,
        PowerUpsUsage = new(game.PowerUpsUsed),
        TimeToTap = game.TimeToTap,
        TimeToMatch = game.TimeToMatch,
        GameStartData = game.GameStartData,
        RewardedRevivesReceived = game.RewardedRevivesReceived,
        RewardedPowerUpsReceived = game.RewardedPowerUpsReceived,
        GameTypeFlow = gameTypeFlow,
        LevelTypesData = LevelTypesAnalytics.GetLevelTypesData(game),
        BoardDimensions = game.Board.Dimensions,
        BoardTileSize = game.Board.TileSize,
        CurrencyBalance = inventory.GetItemCount(InventoryItemIds.Coins),
        CurrencySpent = game.CurrencySpent,
        TransactionAnalyticsData = new(game.TransactionAnalyticsData),
        LiveOpsAnalyticsData = new(game.LiveOpsAnalyticsData),
    };
}
