/*
 * Finds a booster by its Type, through the shared AbilityProvider base.
 */
namespace Tiles;

public sealed class BoostersProvider(IBooster[] boosters) : AbilityProvider<IBooster>(boosters, booster => booster.Type)
{
    public IReadOnlyList<IBooster> AllBoosters => All;
}
