using Engine;

namespace Tiles;

public sealed class PowerUpsProvider(IPowerUp[] powerUps)
{
    readonly Dictionary<string, IPowerUp> powerUps = powerUps.ToDictionary(powerUp => powerUp.Type);

    public IPowerUp? GetPowerUp(string id)
    {
        if (powerUps.TryGetValue(id, out var powerUp)) return powerUp;
        Log.Error($"There is no IPowerUp of type {id}");
        return null;
    }
}
