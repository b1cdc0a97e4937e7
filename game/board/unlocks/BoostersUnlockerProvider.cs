/*
 * Finds the unlocker that has the same Type as a booster; callers must expect null.
 */
namespace Tiles;

public sealed class BoostersUnlockerProvider(IBoosterUnlocker[] unlockers)
    : AbilityProvider<IBoosterUnlocker>(unlockers, unlocker => unlocker.Type)
{
    public IReadOnlyList<IBoosterUnlocker> AllUnlockers => All;

    public IBoosterUnlocker? Get(IBooster booster) => Get(booster.Type);
}
