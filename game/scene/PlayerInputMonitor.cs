/*
 * Restarts one shared stopwatch whenever a game starts or stops, a power-up is clicked or a tile
 * goes to the hand. Others read the time from it or listen to the two events for the kind of
 * action. Tile moves are heard only between Initialize and Dispose.
 */
using Engine;

namespace Tiles;

/// <summary>Knows for how long the player has done nothing.</summary>
public sealed class PlayerInputMonitor : IInitializable, IDisposable
{
    readonly IStopwatchesContainer stopwatchesContainer;
    readonly AppEvents appEvents;

    public PlayerInputMonitor(
        IGameProcess gameProcess, PowerUpsProvider powerUpsProvider, IStopwatchesContainer stopwatchesContainer, AppEvents appEvents)
    {
        this.stopwatchesContainer = stopwatchesContainer;
        this.appEvents = appEvents;
        gameProcess.GameStarted += _ => RestartStopwatch();
        gameProcess.GameStopped += _ => RestartStopwatch();
        foreach (var powerUp in powerUpsProvider.AllPowerUps)
        {
            powerUp.Clicked += () =>
            {
                // Raised before the restart, so a listener can still read how long the player had
                // been idle; OnTileMovedToHand keeps the same order.
                PlayerClickedPowerUp?.Invoke(powerUp.Type);
                RestartStopwatch();
            };
        }
    }

    public event Action? PlayerMovedTile;
    public event Action<string>? PlayerClickedPowerUp;

    /// <summary>Seconds of play.</summary>
    public float TimeSinceLastInteraction => stopwatchesContainer.GetTime(StopwatchIds.PlayerInactive);

    public void Initialize() => appEvents.TileMovedToHand += OnTileMovedToHand;

    public void Dispose() => appEvents.TileMovedToHand -= OnTileMovedToHand;

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer)
    {
        // A tile that magic match moves is not the player's own move, so the idle time runs on.
        if (tile.IsMovedByMagicMatch) return;
        PlayerMovedTile?.Invoke();
        RestartStopwatch();
    }

    void RestartStopwatch() => stopwatchesContainer.RestartStopwatch(StopwatchIds.PlayerInactive);
}
