/*
 * Asks the reminders on each tick and has the chosen power-up show itself. The start and stop of a
 * game set the one that Tick works for, and a stopwatch keeps the reminders apart. The type shown
 * last is remembered until the player moves a tile, clicks another power-up or the game stops, so
 * that a click on it can be logged as following the reminder.
 */
using Engine;

namespace Tiles;

/// <summary>Points an idle player to one power-up at a time, and again after a pause.</summary>
public sealed class PowerUpReminders : ITickable
{
    readonly IPowerUpReminder[] powerUpReminders;
    readonly IStopwatchesContainer stopwatchesContainer;
    readonly Blocks blocks;
    IGame? game;
    bool hasCooldown;
    string? relevantRemindedPowerUp;

    public PowerUpReminders(
        IGameProcess gameProcess,
        IPowerUpReminder[] powerUpReminders,
        PlayerInputMonitor inputMonitor,
        IStopwatchesContainer stopwatchesContainer,
        Blocks blocks)
    {
        this.powerUpReminders = powerUpReminders;
        this.stopwatchesContainer = stopwatchesContainer;
        this.blocks = blocks;
        gameProcess.GameStarted += OnGameStarted;
        gameProcess.GameStopped += OnGameStopped;
        inputMonitor.PlayerMovedTile += () => relevantRemindedPowerUp = null;
        inputMonitor.PlayerClickedPowerUp += OnPlayerClickedPowerUp;
    }

    float CooldownElapsed => stopwatchesContainer.GetTime(StopwatchIds.PowerUpReminderCooldown);

    public void Tick()
    {
        if (game is not { IsActive: true } || blocks.PowerUpReminderBlock.IsBlocked) return;
        // The pause applies only after a reminder in this game, since OnGameStarted clears the
        // flag. With a Cooldown of 30, an elapsed time of 29 still waits and 30 goes on.
        if (hasCooldown && CooldownElapsed < TileGameConfig.PowerUpCtaConfig.Cooldown) return;
        // The first reminder in the array that agrees wins, and those after it are not asked in
        // this tick.
        if (Array.Find(powerUpReminders, reminder => reminder.PerformReminderCheck()) is not { PowerUp: var powerUp }) return;

        powerUp.RequestReminder();
        relevantRemindedPowerUp = powerUp.Type;
        TileGameAnalytics.LogPowerUpReminderShown(powerUp.Type);
        stopwatchesContainer.RestartStopwatch(StopwatchIds.PowerUpReminderCooldown);
        hasCooldown = true;
    }

    void OnGameStarted(IGame startedGame)
    {
        game = startedGame;
        hasCooldown = false;
    }

    void OnGameStopped(IGame stoppedGame)
    {
        game = null;
        relevantRemindedPowerUp = null;
    }

    void OnPlayerClickedPowerUp(string powerUp)
    {
        // The type is kept after a match, so further clicks on the same power-up are logged too.
        if (powerUp == relevantRemindedPowerUp) TileGameAnalytics.LogPowerUpUsedAfterReminder(powerUp);
        else relevantRemindedPowerUp = null;
    }
}
