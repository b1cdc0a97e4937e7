/*
 * Starts the reward animation at the picture's backpack, whose world position the scene's camera
 * turns into a screen position; that camera is passed along as the reference.
 */
using Engine;

namespace Tiles;

/// <summary>The backpack comes out of its picture.</summary>
public sealed class DailyChallengeRewardsAnimationParamsProvider(Camera camera) : IDailyChallengeRewardsAnimationParamsProvider
{
    public RewardScreenAnimationParams GetRewardScreenAnimationParams(DailyChallengePicture picture, PendingDcRewardData rewardData) => new()
    {
        ReferenceCamera = camera,
        BackpackStartScreenPosition = camera.ToScreen(picture.BackpackReward.WorldPosition),
        IsFromDcPhoto = rewardData.IsForSingleSegment,
    };
}
