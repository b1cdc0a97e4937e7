using Engine;

namespace Tiles;

/// <summary>Tells the rewards about their scene while it is there.</summary>
public sealed class DailyChallengeRewardsAnimationParamsProviderHandler(IDailyChallengeRewardsAnimationParamsProvider provider, DailyChallengeRewards rewards)
    : IInitializable, IDisposable
{
    public void Initialize() => rewards.RegisterRewardsAnimationParamsProvider(provider);

    public void Dispose() => rewards.UnregisterRewardsAnimationParamsProvider();
}
