namespace Tiles;

/// <summary>What the player does to a tile view, and which of its movements have ended.</summary>
public interface ITileViewEvents
{
    event Action<Tile>? PointerDown;
    event Action<Tile>? PointerUp;
    event Action<Tile>? Click;
    event Action<Tile>? MoveToHandAnimationCompleted;
    event Action<Tile>? MoveToBoardAnimationCompleted;
    event Action? MoveToGoldenTilesCounterAnimationCompleted;
    event Action<Tile>? MatchAnimationCompleted;

    /// <summary>The tile may show its new icon.</summary>
    event Action<Tile>? MidShuffleAnimation;

    event Action<Tile>? ShuffleAnimationCompleted;
    event Action<Tile>? TeleportingAnimationCompleted;
    event Action<BaseTileView>? RearrangeAnimationCompleted;
}
