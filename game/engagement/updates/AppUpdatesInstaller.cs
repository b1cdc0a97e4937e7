using Engine;

namespace Tiles;

/// <summary>Requests to update the game, and what comes after an update.</summary>
public sealed class AppUpdatesInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<AppUpdateRewardsHelper>();
        container.Single<AppUpdatesFlow>().As<AppUpdatesFlow, IInitializable>();
        container.Single<AppUpdateRequestSettingsProvider>();

        // Over the map only: games have steps of this kind, too.
        container.Single<ShowUpdatePopupFlow>().As<IOverlayFlow>().OnlyInto<NavigationHelper>();
        container.Single<RewardsAfterUpdateFlow>().As<IOverlayFlow>().OnlyInto<NavigationHelper>();
    }
}
