/*
 * Joins the analytics of the single level types. GetLevelTypesData takes a snapshot of a running
 * game, and the payload methods choose a handler by the level type in the stored data. A level
 * type without a handler adds nothing to the payload.
 */
using Halvark;

namespace Tiles;

/// <summary>Hands a game's events to the analytics of its level type.</summary>
public static class LevelTypesAnalytics
{
    /// <summary>
    /// One instance serves all games, which works because the handlers keep no state of their own.
    /// </summary>
    static readonly Dictionary<string, ILevelTypeAnalytics> Types = new()
    {
        [LevelType.Goals] = new GoalsAnalytics(),
        [LevelType.Match4] = new Match4Analytics(),
        [LevelType.TeleportingTiles] = new TeleportingTilesAnalytics(),
    };

    /// <summary>
    /// Each getter checks the level type itself and returns null for a type that is not its own.
    /// </summary>
    public static LevelTypesData GetLevelTypesData(IGame game) => new()
    {
        LevelType = game.LevelType,
        GoalsStateData = GoalsAnalytics.GetGoalsStateData(game),
        Match4StateData = Match4Analytics.GetMatch4StateData(game),
        TeleportingTilesStateData = TeleportingTilesAnalytics.GetTeleportingTilesStateData(game),
    };

    public static void UpdateGameStartPayload(GameStateData game, Dictionary<string, object?> payload) => Of(game)?.UpdateGameStartPayload(game, payload);

    public static void UpdateGameMidPayload(GameStateData game, Dictionary<string, object?> payload) => Of(game)?.UpdateGameMidPayload(game, payload);

    public static void UpdateGameEndPayload(GameEndReason reason, GameStateData game, Dictionary<string, object?> payload) =>
        Of(game)?.UpdateGameEndPayload(reason, game, payload);

    /// <summary>
    /// A dictionary lookup throws on a null key, so a missing level type is replaced before it.
    /// </summary>
    static ILevelTypeAnalytics? Of(GameStateData game) => Types.GetValueOrDefault(game.GetLevelTypeBackwardCompatible() ?? "");
}
