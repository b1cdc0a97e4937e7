using Engine;
using Halvark;

namespace Tiles;

/// <summary>The popups that may come at a start, in the order in which they are registered.</summary>
public sealed class EngagementInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Instance(PopupManager.Instance);
        container.Single<PopupManagerHelper>().As<PopupManagerHelper, IPopupManagerHelper>();
        container.Single<DailyGiftFlow>().As<DailyGiftFlow, IInitializable, IDisposable>().Eager();
        container.Install(new AppUpdatesInstaller());
        container.Single<TileGamePPTCPopup>().As<Popup>();
        container.Single<TileGamePushNotificationsPopup>().As<Popup>();
        container.Single<TileGameRateUsPopup>().As<Popup>();
        container.Instance<Popup>(new IDFAPopup());
        container.Instance<Popup>(new GoogleCMPPopup());
    }
}
