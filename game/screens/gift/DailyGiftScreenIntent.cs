namespace Tiles;

/// <param name="RewardResultData">What is in every parcel.</param>
public sealed record DailyGiftScreenIntent(RewardResultData RewardResultData);
