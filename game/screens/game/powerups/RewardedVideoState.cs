/*
 * Tells whether a rewarded video is ready, still awaited, or out of reach without a connection.
 */
namespace Tiles;

public enum RewardedVideoState
{
    AdReady = 0,
    AdLoading = 1,
    NoAdNoInternet = 2,
}
