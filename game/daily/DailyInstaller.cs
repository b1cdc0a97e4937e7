/*
 * Registers the daily challenge's services with the container, each as a single object, and hands
 * over the SDK's push notifications as a ready-made instance, which NotificationService and
 * TilesPushAnalyticsDelegate take in their constructors.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>The scrapbooks and what belongs to them, for all scenes.</summary>
public sealed class DailyInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Instance(SDK.PushNotifications);
        container.Single<DailyChallengeAssetBundles>().Eager();
        container.Single<ScrapbookEventManager>().As<ScrapbookEventManager, IInitializable>();
        container.Single<DailyChallengeRewards>();
        container.Single<DailyChallengeAssetProviderAssetBundles>().As<IDailyChallengeAssetProvider>();
        container.Single<DailyChallengeButtonsProvider>();
        container.Single<DailyChallengeModel>().As<IDailyChallengeModel, DailyChallengeModel>();
        // Registered under its own type as well as for initialization, since OpenedReminders asks
        // for the class itself.
        container.Single<NotificationService>().As<NotificationService, IInitializable>();
        container.Single<DailyChallengeReminders>().As<IInitializable, IDisposable>();
        container.Single<TilesPushAnalyticsDelegate>().As<IInitializable, IDisposable>();
    }
}
