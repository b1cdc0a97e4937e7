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
        container.Single<ShowUpdatePopupFlow>().As<IOverlayFlow>();
        container.Single<RewardsAfterUpdateFlow>().As<IOverlayFlow>();
    }
}
