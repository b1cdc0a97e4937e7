namespace Tiles;

/// <param name="ReleaseCoinBars">Lets the coin bars count, which have been standing still.</param>
public sealed record LiveOpsEventRewardsScreenIntent(string ItemId, int Amount, Action? ReleaseCoinBars = null);
