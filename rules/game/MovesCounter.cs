/*
 * Counts through two subscriptions: a tile moved to the hand adds one, a started game sets the
 * count back to zero.
 */
using Engine;

namespace Tiles;

/// <summary>Counts the player's taps since the game started.</summary>
public sealed class MovesCounter(AppEvents appEvents, IGameProcess gameProcess) : IInitializable, IDisposable
{
    public int MovesCount { get; private set; }

    /// <summary>
    /// Call once before the first game starts; a second call would count each tap twice.
    /// </summary>
    public void Initialize()
    {
        appEvents.TileMovedToHand += OnTileMovedToHand;
        gameProcess.GameStarted += OnGameStarted;
    }

    public void Dispose()
    {
        appEvents.TileMovedToHand -= OnTileMovedToHand;
        gameProcess.GameStarted -= OnGameStarted;
    }

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer)
    {
        // Tiles that reach the hand without a tap, for instance by a power-up, are not moves.
        if (tappedByPlayer) MovesCount++;
    }

    void OnGameStarted(IGame game) => MovesCount = 0;
}
