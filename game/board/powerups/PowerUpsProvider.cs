namespace Tiles;

public sealed class PowerUpsProvider(IPowerUp[] powerUps) : AbilityProvider<IPowerUp>(powerUps, powerUp => powerUp.Type)
{
    public IPowerUp? GetPowerUp(string id) => Get(id);
}
