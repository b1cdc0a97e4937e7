namespace Tiles;

/// <summary>Whether an advert comes before the level, and whether there is one.</summary>
public enum DcPlayButtonState
{
    RewardedReady = 0,
    NonRewarded = 1,
    RewardedLoading = 2,
    RewardedNoInternet = 3,
}
