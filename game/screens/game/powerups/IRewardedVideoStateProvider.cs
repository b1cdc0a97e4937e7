namespace Tiles;

/// <summary>Whether a rewarded video can be shown now.</summary>
public interface IRewardedVideoStateProvider
{
    event Action<RewardedVideoState>? StateUpdated;

    RewardedVideoState State { get; }
}
