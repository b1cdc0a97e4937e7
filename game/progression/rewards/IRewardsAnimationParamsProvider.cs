namespace Tiles;

/// <summary>Knows from where in its scene the rewards of a level come.</summary>
public interface IRewardsAnimationParamsProvider
{
    RewardScreenAnimationParams GetRewardScreenAnimationParams(int level);
}
