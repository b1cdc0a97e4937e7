using Engine;

namespace Tiles;

/// <summary>Tells the rewards about their scene while it is there.</summary>
public sealed class RewardsAnimationParamsProviderHandler(IRewardsAnimationParamsProvider provider, Rewards rewards) : IInitializable, IDisposable
{
    public void Initialize() => rewards.RegisterRewardsAnimationParamsProvider(provider);

    public void Dispose() => rewards.UnregisterRewardsAnimationParamsProvider();
}
