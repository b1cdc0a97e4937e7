/*
 * Adds to the checks of BasePowerUpReminder that the player has been idle for longer than the
 * configured time.
 */
namespace Tiles;

/// <summary>Helps a player who sees no move for long.</summary>
public sealed class ShuffleReminder(
    PowerUpsProvider powerUpsProvider,
    PowerUpsUnlockerProvider unlockerProvider,
    IRewardedVideoStateProvider rewardedVideoStateProvider,
    PlayerInputMonitor inputMonitor)
    : BasePowerUpReminder(PowerUpConstants.PowerUpShuffle, powerUpsProvider, unlockerProvider, rewardedVideoStateProvider)
{
    protected override bool CheckReminder()
    {
        var config = TileGameConfig.PowerUpCtaConfig.Shuffle;
        // Looks at no game itself: PowerUpReminders asks only while a game is active.
        return config.Enabled && inputMonitor.TimeSinceLastInteraction > config.NoInputDuration;
    }
}
