using Engine;

namespace Tiles;

public sealed class PowerUpsUnlockerProvider(IPowerUpUnlocker[] unlockers)
{
    public IReadOnlyList<IPowerUpUnlocker> AllUnlockers => unlockers;

    public IPowerUpUnlocker? Get(IPowerUp powerUp) => Get(powerUp.Type);

    public IPowerUpUnlocker? Get(string type)
    {
        var unlocker = Array.Find(unlockers, unlocker => unlocker.Type == type);
        if (unlocker == null) Log.Error($"There is no IPowerUpUnlocker of type {type}");
        return unlocker;
    }
}
