using Engine;

namespace Tiles;

/// <summary>Parts the coins of an offer from its other items, which move closer together then.</summary>
public sealed class SalePopupSeparator : Component
{
    public required SceneObject CoinContainer { get; init; }

    public required Grid RewardContainer { get; init; }

    public required SceneObject LineSeparator { get; init; }

    protected override void OnStarted()
    {
        LineSeparator.Active = CoinContainer.Active && RewardContainer.Object.Children.Any(reward => reward.Active);
        RewardContainer.CellSize = new(LineSeparator.Active ? 125 : 170, 90);
    }
}
