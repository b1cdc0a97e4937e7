/*
 * Registers the debug helpers, the boosters cheats and the tab models, each as a single instance.
 * The tab models go in under the shared contract IDebugViewModel, but the boosters model goes in
 * under IDebugSubviewModel, so a request for the tabs does not bring it.
 */
using Engine;

namespace Tiles;

/// <summary>What testers need in every scene.</summary>
public sealed class DebugInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<DebugHelper>();
        container.Single<DebugInputProcessingHelper>();
        container.Single<BoostersCheats>();
        container.Single<DebugSubviewBoostersModel>().As<IDebugSubviewModel>();
        container.Single<DebugViewGeneralModel>().As<IDebugViewModel>();
        container.Single<DebugViewGameFlowModel>().As<IDebugViewModel>();
        container.Single<DebugViewPopupsModel>().As<IDebugViewModel>();
        container.Single<DebugViewAdModel>().As<IDebugViewModel>();
        container.Single<DebugViewLevelModel>().As<IDebugViewModel>();
    }
}
