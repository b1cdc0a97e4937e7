/*
 * Reads the daily challenge config on each access, so a changed setting takes effect at once.
 */
namespace Tiles;

public sealed class DailyChallengePowerUpHelper : IPowerUpHelper
{
    public bool Enabled => !TileGameConfig.DailyChallengeConfig.PowerUpsDisabled;
}
