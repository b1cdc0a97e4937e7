/*
 * Logs taps on the play button and on a segment through LogScrapbookTapInteraction; both take
 * their state from StateText, so equal situations get equal words.
 */
namespace Tiles;

/// <summary>Taps on the ways into a daily challenge, and whether they led there.</summary>
static class DailyChallengeButtonsAnalytics
{
    public static void SendPlayButtonWasClickedAnalyticEvent(DailyChallengeSegmentState segmentState, RewardedVideoState rewardState) =>
        TileGameAnalytics.LogScrapbookTapInteraction("dc_cta_button", StateText(segmentState, rewardState));

    public static void SendSegmentWasClickedAnalyticEvent(DailyChallengeSegmentState segmentState, RewardedVideoState rewardState) =>
        TileGameAnalytics.LogScrapbookTapInteraction("dc_segment", StateText(segmentState, rewardState));

    /// <summary>
    /// The order of the arms matters: a Playable segment is active whatever the ad does, and an
    /// Unlockable one falls to "no_ad" only after AdReady and AdLoading have been ruled out.
    /// </summary>
    static string StateText(DailyChallengeSegmentState segmentState, RewardedVideoState rewardState) => (segmentState, rewardState) switch
    {
        (DailyChallengeSegmentState.Playable, _) or (DailyChallengeSegmentState.Unlockable, RewardedVideoState.AdReady) => "active",
        (DailyChallengeSegmentState.Unlockable, RewardedVideoState.AdLoading) => "ad_loading",
        (DailyChallengeSegmentState.Unlockable, _) => "no_ad",
        _ => "disabled",
    };
}
