/*
 * Names the triggers that LiveOpsManager fires from the play statistics.
 */
namespace Tiles;

public static class LiveOpsTriggers
{
    public const string GameStart = "game_start";
    /// <summary>
    /// Fired when the session's count of map openings changes.
    /// </summary>
    public const string GameView = "saga_view";
}
