/*
 * Registers the debug services that outlast a scene, each as a single instance. The config helper
 * and the console activator go in as IInitializable, the shop, difficulty, event and time models
 * as IDebugViewModel, and the launch popups are offered to NavigationHelper alone.
 */
using Engine;

namespace Tiles;

/// <summary>What testers need as long as the application lives.</summary>
public sealed class DebugProjectInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<EditorConfigHelper>().As<IInitializable>();
        container.Single<DebugConsoleActivator>().As<IInitializable>();
        container.Single<LaunchPopups>().As<IOverlayFlow>().OnlyInto<NavigationHelper>();
        container.Single<Cheats>();
        container.Single<DiskSpaceFiller>();
        container.Single<DebugViewShopModel>().As<IDebugViewModel>();
        container.Single<DebugViewEditDdaModel>().As<IDebugViewModel>();
        container.Single<DebugViewLiveOpsModel>().As<IDebugViewModel>();
        container.Single<DebugViewDateTimeModel>().As<IDebugViewModel>();
    }
}
