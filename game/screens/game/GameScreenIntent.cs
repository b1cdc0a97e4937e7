/*
 * Plain settable data about a game, of which only Game and GameType must be given at construction.
 */
using Engine;

namespace Tiles;

public sealed class GameScreenIntent
{
    public required IGame Game { get; set; }

    public required string GameType { get; set; }

    public Sprite? BackgroundSprite { get; set; }

    public bool IsTutorial { get; set; }
}
