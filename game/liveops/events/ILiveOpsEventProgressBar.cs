namespace Tiles;

/// <summary>Shows how an event fills up.</summary>
public interface ILiveOpsEventProgressBar
{
    /// <summary>Completes when the bar has arrived, and after a completed goal when its prize has been celebrated.</summary>
    Task UpdateProgress(int newCollected, bool isGoalCompleted);

    /// <summary>Where the prize of a goal comes from.</summary>
    RewardScreenAnimationParams GetRewardScreenAnimationParams();
}
