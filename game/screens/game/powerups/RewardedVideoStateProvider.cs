using Engine;

namespace Tiles;

/// <summary>Watches whether a rewarded video could be shown.</summary>
public sealed class RewardedVideoStateProvider(INetworkStateProvider networkStateProvider, ITileGameAdManager adManager)
    : IRewardedVideoStateProvider, ITickable
{
    const double StateChangePeriodSec = 1;

    RewardedVideoState cachedState = RewardedVideoState.AdReady;
    double nextLook;

    public event Action<RewardedVideoState>? StateUpdated;

    public RewardedVideoState State =>
        adManager.HasCachedRewardedVideo ? RewardedVideoState.AdReady
        : networkStateProvider.IsConnected ? RewardedVideoState.AdLoading
        : RewardedVideoState.NoAdNoInternet;

    /// <summary>A ready video can be gone in the next frame; anything else is looked at once a second.</summary>
    public void Tick()
    {
        var now = App.Current.Clock.Time;
        if (cachedState != RewardedVideoState.AdReady && now < nextLook) return;
        nextLook = now + StateChangePeriodSec;
        var state = State;
        if (state == cachedState) return;
        cachedState = state;
        StateUpdated?.Invoke(state);
    }
}
