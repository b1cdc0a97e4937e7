using Halvark;

namespace Tiles;

public sealed class ShopPurchaseScreenIntent
{
    /// <summary>The player has them already.</summary>
    public required IReadOnlyList<UserReward> Rewards { get; init; }

    /// <summary>Lets the coin bars count, which have been standing still.</summary>
    public Action? ReleaseCoinBars { get; init; }
}
