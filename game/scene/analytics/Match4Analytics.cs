/*
 * Counts the match-four tiles in the hand of a running game and later adds that count to mid and
 * end events, but not to start events.
 */
using Halvark;

namespace Tiles;

/// <summary>How many match-four tiles lie in the hand.</summary>
public sealed class Match4Analytics : ILevelTypeAnalytics
{
    /// <summary>
    /// Null means another level type; a hand without such tiles gives 0.
    /// </summary>
    public static Match4StateData? GetMatch4StateData(IGame game) =>
        game.LevelType == LevelType.Match4 ? new() { Match4TilesInHand = game.Hand.Tiles.Count(tile => tile.TileType == TileType.Match4) } : null;

    public void UpdateGameStartPayload(GameStateData game, Dictionary<string, object?> payload) { }

    public void UpdateGameMidPayload(GameStateData game, Dictionary<string, object?> payload)
    {
        // A won game gets no entry at all, not a zero.
        if (game.State != GameStates.Victory) payload["match_four_in_hand"] = AnalyticsText.OfCount(game.GetMatch4TilesInHandBackwardCompatible());
    }

    public void UpdateGameEndPayload(GameEndReason reason, GameStateData game, Dictionary<string, object?> payload) => UpdateGameMidPayload(game, payload);
}
