namespace Tiles;

public sealed class RewardsScreenIntent
{
    public required RewardResultData RewardResultData { get; init; }

    /// <summary>A term that says what the prizes are for, where the player may not know.</summary>
    public string? Title { get; init; }

    /// <summary>Null: the backpack comes from the lower edge.</summary>
    public RewardScreenAnimationParams? AnimationParams { get; init; }
}
