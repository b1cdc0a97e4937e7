/*
 * Finds power-ups by their Type; callers must expect null from GetPowerUp.
 */
namespace Tiles;

public sealed class PowerUpsProvider(IPowerUp[] powerUps) : AbilityProvider<IPowerUp>(powerUps, powerUp => powerUp.Type)
{
    public IReadOnlyList<IPowerUp> AllPowerUps => All;

    public IPowerUp? GetPowerUp(string id) => Get(id);
}
