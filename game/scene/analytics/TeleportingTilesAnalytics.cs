/*
 * Compares the teleporting tiles still in play with the number at the start. The snapshot is taken
 * from the running game, and the payload methods read it back from the stored data. Start events
 * get amount and mode, and mid events also the cleared count, which end events carry only after a
 * loss or an abandoned game.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>How many teleporting tiles a level has, and how many of them are cleared.</summary>
public sealed class TeleportingTilesAnalytics : ILevelTypeAnalytics
{
    public static TeleportingTilesStateData? GetTeleportingTilesStateData(IGame game)
    {
        if (game.LevelType != LevelType.TeleportingTiles) return null;
        var state = game.GameModeStates.TeleportingTiles;
        // Null when the mode state or its positions are missing; both counts then become empty
        // texts.
        var start = state?.OrderedPositions?.Count;
        // Tiles in the hand are not cleared yet, so they count as left. With 12 at the start, 3 on
        // the board and 1 in the hand, 12 - 4 = 8 are cleared.
        var left = game.Board.Concat(game.Hand.Tiles).Count(tile => tile.TileType == TileType.Teleporting);
        return new()
        {
            TeleportingMode = state?.TeleportingMode,
            TeleportingTilesAtTheStart = start is { } count ? AnalyticsText.Of(count) : "",
            TeleportingTilesCleared = start is { } all ? AnalyticsText.Of(all - left) : "",
        };
    }

    public void UpdateGameStartPayload(GameStateData game, Dictionary<string, object?> payload)
    {
        if (StateOf(game) is not { } state) return;
        payload["teleporting_amount"] = state.TeleportingTilesAtTheStart;
        payload["teleporting_mode"] = state.TeleportingMode;
    }

    public void UpdateGameMidPayload(GameStateData game, Dictionary<string, object?> payload)
    {
        UpdateGameStartPayload(game, payload);
        AddCleared(game, payload);
    }

    /// <summary>Whoever won has cleared them all.</summary>
    public void UpdateGameEndPayload(GameEndReason reason, GameStateData game, Dictionary<string, object?> payload)
    {
        UpdateGameStartPayload(game, payload);
        if (reason is GameEndReason.Lose or GameEndReason.Abandon) AddCleared(game, payload);
    }

    static void AddCleared(GameStateData game, Dictionary<string, object?> payload)
    {
        // A missing state is passed over silently, because UpdateGameStartPayload runs before this
        // and has logged it.
        if (game.LevelTypesData?.TeleportingTilesStateData is { } state) payload["teleporting_cleared"] = state.TeleportingTilesCleared;
    }

    static TeleportingTilesStateData? StateOf(GameStateData game)
    {
        if (game.LevelTypesData?.TeleportingTilesStateData is { } state) return state;
        Log.Error("Teleporting tiles level does not contain a valid game state data!");
        return null;
    }
}
