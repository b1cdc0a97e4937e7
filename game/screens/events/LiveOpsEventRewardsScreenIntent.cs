namespace Tiles;

public sealed record LiveOpsEventRewardsScreenIntent(string ItemId, int Amount);
