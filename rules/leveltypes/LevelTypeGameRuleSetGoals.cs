/*
 * Lowers the goal of an icon when its tiles are matched or a tile is picked for destruction,
 * listening only between registering and unregistering.
 */
namespace Tiles;

/// <summary>Counts the goals down.</summary>
public sealed class LevelTypeGameRuleSetGoals(GameEvents gameEvents, AppEvents appEvents) : LevelTypeGameRuleSetBase(gameEvents, appEvents)
{
    protected override void SubscribeToGameEvents()
    {
        GameEvents.TilesMatched += OnTilesMatched;
        GameEvents.TileSelectedToDestroy += OnTileSelectedToDestroy;
    }

    protected override void UnsubscribeFromGameEvents()
    {
        GameEvents.TilesMatched -= OnTilesMatched;
        GameEvents.TileSelectedToDestroy -= OnTileSelectedToDestroy;
    }

    /// <summary>
    /// A match takes three off the goal of its icon, a destroyed tile one. Without a game or goals
    /// nothing happens.
    /// </summary>
    void OnTilesMatched(int tileIcon) => Game?.GameModeStates.Goals?.DecreaseGoalCount(tileIcon, TileSets.TilesPerMatch);

    void OnTileSelectedToDestroy(Tile tile) => Game?.GameModeStates.Goals?.DecreaseGoalCount(tile.TileIcon, 1);
}
