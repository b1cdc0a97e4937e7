namespace Tiles;

public sealed class RewardsScreenIntent
{
    public required RewardResultData RewardResultData { get; init; }

    /// <summary>A term that says what the prizes are for, where the player may not know.</summary>
    public string? Title { get; init; }

    /// <summary>Set when the player has them already: lets the coin bars, which have been standing still, count.</summary>
    public Action? ReleaseCoinBars { get; init; }

    /// <summary>Null: the backpack comes from the lower edge.</summary>
    public RewardScreenAnimationParams? AnimationParams { get; init; }
}
