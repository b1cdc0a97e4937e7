/*
 * Connects the teleporting state of the played game with the mechanics: player taps raise its
 * count, and its request for a teleport is passed on.
 */
using Engine;

namespace Tiles;

/// <summary>Counts the player's taps and teleports when they are due.</summary>
public sealed class LevelTypeGameRuleSetTeleporting(
    GameEvents gameEvents,
    AppEvents appEvents,
    IPlayedGame playedGame,
    TeleportingTilesMechanics teleportingTilesMechanics) : LevelTypeGameRuleSetBase(gameEvents, appEvents)
{
    /// <summary>
    /// Looked up anew on each use from the played game, not from the Game of the base class.
    /// </summary>
    TeleportingTiles? TeleportingTiles => playedGame.Game?.GameModeStates.TeleportingTiles;

    protected override void SubscribeToGameEvents()
    {
        if (TeleportingTiles is not { } teleportingTiles)
        {
            Log.Error("GameModeStates.TeleportingTiles is null! Probably teleporting tiles schema is missing.");
            // Nothing is attached in this case, and unsubscribing later is harmless, as removing
            // an absent handler has no effect.
            return;
        }

        teleportingTiles.TeleportRequested += () => teleportingTilesMechanics.Teleport(teleportingTiles);
        // A missing order is only logged; taps are still counted.
        if (playedGame.Level?.CustomDataTeleportingTiles is { } customData) teleportingTiles.OrderedPositions = customData.PositionsOrder;
        else Log.Error("Teleporting tiles level custom data is missing!");
        AppEvents.TileMovedToHand += OnTileMovedToHand;
    }

    protected override void UnsubscribeFromGameEvents() => AppEvents.TileMovedToHand -= OnTileMovedToHand;

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer)
    {
        // Tiles that reach the hand in another way do not bring the next teleport closer.
        if (tappedByPlayer) TeleportingTiles?.IncrementTapsCount();
    }
}
