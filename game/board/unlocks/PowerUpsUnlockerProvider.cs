/*
 * Finds the unlocker that has the same Type as a power-up; callers must expect null.
 */
namespace Tiles;

public sealed class PowerUpsUnlockerProvider(IPowerUpUnlocker[] unlockers)
    : AbilityProvider<IPowerUpUnlocker>(unlockers, unlocker => unlocker.Type)
{
    public IReadOnlyList<IPowerUpUnlocker> AllUnlockers => All;

    public IPowerUpUnlocker? Get(IPowerUp powerUp) => Get(powerUp.Type);
}
