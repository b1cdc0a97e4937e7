/*
 * Registers the booster services as singles. The loop gives each id in BoosterConstants.Boosters
 * its own unlocker, but a new booster class still needs a line of its own here.
 */
using Engine;

namespace Tiles;

public sealed class BoostersInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<BoostersProvider>();
        container.Single<TileTransformBooster>().As<IBooster>();
        container.Single<TileDestructionBooster>().As<IBooster>();
        container.Single<BoostersAnalytics>().As<BoostersAnalytics, IInitializable>();
        foreach (var id in BoosterConstants.Boosters) container.Single<BoosterUnlocker>().As<IBoosterUnlocker>().With(id);
        container.Single<BoostersUnlockerProvider>();
        container.Single<PregameBoosterApplier>();
    }
}
