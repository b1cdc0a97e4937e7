/*
 * Reports the power-ups as enabled at all times, whatever the game's state.
 */
namespace Tiles;

public sealed class MapPowerUpHelper : IPowerUpHelper
{
    public bool Enabled => true;
}
