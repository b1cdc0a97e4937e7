namespace Tiles;

/// <summary>Knows from where in its scene the rewards of a picture come.</summary>
public interface IDailyChallengeRewardsAnimationParamsProvider
{
    RewardScreenAnimationParams GetRewardScreenAnimationParams(DailyChallengePicture picture, PendingDcRewardData rewardData);
}
