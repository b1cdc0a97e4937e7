namespace Tiles;

static class RewardedVideoStateExtensions
{
    public static string GetRewardedVideoStatusString(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => "available_ad",
        RewardedVideoState.AdLoading => "loading",
        RewardedVideoState.NoAdNoInternet => "wifi",
        _ => "",
    };

    public static PowerupStatusBadgeStates GetPowerUpStatusBadgeStates(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => PowerupStatusBadgeStates.AdReady,
        RewardedVideoState.AdLoading => PowerupStatusBadgeStates.AdLoading,
        RewardedVideoState.NoAdNoInternet => PowerupStatusBadgeStates.AdNoNetwork,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };

    public static WatchAdButtonState GetWatchAdButtonState(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => WatchAdButtonState.AdReady,
        RewardedVideoState.AdLoading => WatchAdButtonState.AdLoading,
        RewardedVideoState.NoAdNoInternet => WatchAdButtonState.NoAdNoInternet,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };
}
