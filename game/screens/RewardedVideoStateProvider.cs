/*
 * Works out the state afresh at each read; StateUpdated keeps no handlers, so changes are seen
 * only by reading State again.
 */
namespace Tiles;

/// <summary>Watches whether a rewarded video could be shown.</summary>
public sealed class RewardedVideoStateProvider(INetworkStateProvider networkStateProvider, TileGameAdManager adManager) : IRewardedVideoStateProvider
{
    public event Action<RewardedVideoState>? StateUpdated { add { } remove { } }

    /// <summary>
    /// A cached video counts as ready even without a connection.
    /// </summary>
    public RewardedVideoState State =>
        adManager.HasCachedRewardedVideo ? RewardedVideoState.AdReady
        : networkStateProvider.IsConnected ? RewardedVideoState.AdLoading
        : RewardedVideoState.NoAdNoInternet;
}
