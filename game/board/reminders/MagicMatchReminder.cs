/*
 * Adds the conditions of Magic Match to the checks of BasePowerUpReminder: the player has been
 * idle for a while, and the game has gone far enough with enough tiles in the hand.
 */
namespace Tiles;

/// <summary>Helps a player who hesitates while the hand is filling up.</summary>
public sealed class MagicMatchReminder(
    PowerUpsProvider powerUpsProvider,
    PowerUpsUnlockerProvider unlockerProvider,
    IRewardedVideoStateProvider rewardedVideoStateProvider,
    IGameModel gameModel,
    PlayerInputMonitor inputMonitor)
    : BasePowerUpReminder(PowerUpConstants.PowerUpMagicMatch, powerUpsProvider, unlockerProvider, rewardedVideoStateProvider)
{
    protected override bool CheckReminder()
    {
        var config = TileGameConfig.PowerUpCtaConfig.MagicMatch;
        // The idle time must exceed its limit, while progress and hand may just reach theirs: with
        // MinTilesInHand at 5, five tiles are enough.
        return config.Enabled
            && inputMonitor.TimeSinceLastInteraction > config.NoInputDuration
            && gameModel.Game is { } game
            && game.Progress >= config.GameProgress
            && game.Hand.Tiles.Count >= config.MinTilesInHand;
    }
}
