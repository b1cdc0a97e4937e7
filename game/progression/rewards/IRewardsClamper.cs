namespace Tiles;

/// <summary>Limits how much of each item a reward may give.</summary>
public interface IRewardsClamper
{
    void ClampRewards(RewardResultData rewardResult);
}
