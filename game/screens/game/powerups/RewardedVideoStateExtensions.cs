/*
 * Translates the state of the rewarded video into what each place offering one needs: a status
 * string, a badge, a button state, an icon state or a text key. A new member of the enum needs an
 * arm in each switch, as four of them throw for a value they do not list.
 */
namespace Tiles;

static class RewardedVideoStateExtensions
{
    /// <summary>
    /// The one mapping that does not throw: an unlisted value, such as 3, gives an empty string.
    /// </summary>
    public static string GetRewardedVideoStatusString(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => "available_ad",
        RewardedVideoState.AdLoading => "loading",
        RewardedVideoState.NoAdNoInternet => "wifi",
        _ => "",
    };

    /// <summary>
    /// The result goes with PowerupStatusBadge.SetState, whose table has an entry for each of these
    /// three.
    /// </summary>
    public static PowerupStatusBadgeStates GetPowerUpStatusBadgeStates(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => PowerupStatusBadgeStates.AdReady,
        RewardedVideoState.AdLoading => PowerupStatusBadgeStates.AdLoading,
        RewardedVideoState.NoAdNoInternet => PowerupStatusBadgeStates.AdNoNetwork,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };

    /// <summary>
    /// Matched member by member and not cast, so the two enums need not share their numbers.
    /// </summary>
    public static WatchAdButtonState GetWatchAdButtonState(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => WatchAdButtonState.AdReady,
        RewardedVideoState.AdLoading => WatchAdButtonState.AdLoading,
        RewardedVideoState.NoAdNoInternet => WatchAdButtonState.NoAdNoInternet,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };

    /// <summary>On the card of a scrapbook's piece.</summary>
    public static AdIconState GetDcSegmentIconAnimatorState(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => AdIconState.AdReady,
        RewardedVideoState.AdLoading => AdIconState.AdLoading,
        RewardedVideoState.NoAdNoInternet => AdIconState.NoNetwork,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };

    /// <summary>
    /// Gives the key of a text, not the text itself.
    /// </summary>
    public static string GetDcSegmentLocTerm(this RewardedVideoState state) => state switch
    {
        RewardedVideoState.AdReady => "daily_challenge/watch_ad",
        RewardedVideoState.AdLoading => "daily_challenge/segment_ad_loading",
        RewardedVideoState.NoAdNoInternet => "daily_challenge/segment_no_internet",
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };
}
