/*
 * Binds one of each daily challenge object that the map's scene needs.
 */
using Engine;

namespace Tiles;

/// <summary>The way from the scene of the map into the daily challenge.</summary>
public sealed class DailyChallengeInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<DailyChallenge>();
        container.Single<OpenedReminders>().As<OpenedReminders, IDisposable>();
        container.Single<DailyChallengePopups>();
        container.Single<DailyChallengeUnlocker>();
        container.Single<DailyChallengeRewardsAnimationParamsProvider>().As<IDailyChallengeRewardsAnimationParamsProvider>();
        // Its Initialize registers the provider bound above with DailyChallengeRewards and its
        // Dispose withdraws it, so the two bindings belong together.
        container.Single<DailyChallengeRewardsAnimationParamsProviderHandler>().As<IInitializable, IDisposable>();
    }
}
