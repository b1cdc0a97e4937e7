using Engine;

namespace Tiles;

/// <summary>What stands on a button that leads on from the end of a game.</summary>
public sealed record WaySign(string Name, string Term, Sprite Picture, Color Color)
{
    public static readonly WaySign Map = new("Map", "result_screen_loss/map", Art.Map, Inks.Brown);
    public static readonly WaySign Scrapbook = new("Scrapbook", "daily_challenge/scrapbook_default_title", Art.Calendar, Color.White);
    public static readonly WaySign Replay = new("Replay", "result_screen_loss/replay", Art.Replay, Inks.Brown);
}
