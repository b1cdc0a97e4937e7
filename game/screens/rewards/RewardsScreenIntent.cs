namespace Tiles;

public sealed class RewardsScreenIntent
{
    public required RewardResultData RewardResultData { get; init; }

    /// <summary>Null: the backpack comes from the lower edge.</summary>
    public RewardScreenAnimationParams? AnimationParams { get; init; }
}
