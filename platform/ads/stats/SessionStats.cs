/*
 * Holds the counters of one session as a plain record that AdStats changes and StatsFile writes as
 * JSON. Only properties marked with JsonProperty are stored, and the names given there tie a saved
 * file to the code: after a rename the old value is no longer found and the property begins with
 * its default. A new session starts from a new object, so the defaults here are also the reset
 * values.
 */
using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>What happened in the current session of play, which may go on after a restart.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SessionStats
{
    [JsonProperty("interstitial_opportunity_count")]
    public int InterstitialOpportunityCount { get; set; }

    /// <summary>
    /// Takes opportunities of every format but Interstitial, as the other rewarded counters do for
    /// their events.
    /// </summary>
    [JsonProperty("rewarded_video_opportunity_count")]
    public int RewardedVideoOpportunityCount { get; set; }

    [JsonProperty("interstitial_impression_count")]
    public int InterstitialImpressionCount { get; set; }

    [JsonProperty("rewarded_video_impression_count")]
    public int RewardedVideoImpressionCount { get; set; }

    [JsonProperty("banner_impression_count")]
    public int BannerImpressionCount { get; set; }

    /// <summary>After the program was started anew.</summary>
    [JsonProperty("session_resume_fresh_count")]
    public int SessionResumeFreshCount { get; set; }

    /// <summary>
    /// Takes any resume whose state is not "fresh", a missing payload included.
    /// </summary>
    [JsonProperty("session_resume_background_count")]
    public int SessionResumeBackgroundCount { get; set; }

    /// <summary>Milliseconds since 1970; 0: there was none.</summary>
    [JsonProperty("last_interstitial_finished_timestamp")]
    public long LastInterstitialFinishedTimestamp { get; set; }

    [JsonProperty("last_rewarded_video_finished_timestamp")]
    public long LastRewardedVideoFinishedTimestamp { get; set; }

    /// <summary>In seconds, as all lengths.</summary>
    [JsonProperty("last_interstitial_length")]
    public float LastInterstitialLength { get; set; }

    [JsonProperty("last_rewarded_video_length")]
    public float LastRewardedVideoLength { get; set; }

    /// <summary>
    /// Closes after 30 and then 15 seconds give 45 here and 15 as the last length.
    /// </summary>
    [JsonProperty("total_interstitial_length")]
    public float TotalInterstitialLength { get; set; }

    [JsonProperty("total_rewarded_video_length")]
    public float TotalRewardedVideoLength { get; set; }

    [JsonProperty("interstitial_click_count")]
    public int InterstitialClickCount { get; set; }

    [JsonProperty("rewarded_video_click_count")]
    public int RewardedVideoClickCount { get; set; }

    [JsonProperty("interstitial_close_count")]
    public int InterstitialCloseCount { get; set; }

    [JsonProperty("rewarded_video_close_count")]
    public int RewardedVideoCloseCount { get; set; }

    /// <summary>What each advert paid, in US dollars for a thousand of its kind.</summary>
    [JsonProperty("interstitial_revenues", NullValueHandling = NullValueHandling.Ignore)]
    public List<double> InterstitialRevenues { get; init; } = [];

    /// <summary>
    /// A null in the file is skipped on reading, so the empty list stays and Add still works.
    /// </summary>
    [JsonProperty("rewarded_video_revenues", NullValueHandling = NullValueHandling.Ignore)]
    public List<double> RewardedVideoRevenues { get; init; } = [];

    [JsonProperty("total_game_length")]
    public float TotalGameLength { get; set; }

    [JsonProperty("game_end_win_count")]
    public int GameEndWinCount { get; set; }

    [JsonProperty("game_end_lose_count")]
    public int GameEndLoseCount { get; set; }

    /// <summary>
    /// Takes each "Game_End" whose result is neither "win" nor "lose", null included.
    /// </summary>
    [JsonProperty("game_end_other_count")]
    public int GameEndOtherCount { get; set; }

    /// <summary>
    /// Back to 0 on any result but "win"; at most one of the two streaks is above 0.
    /// </summary>
    [JsonProperty("game_end_win_streak_count")]
    public int GameEndWinStreakCount { get; set; }

    [JsonProperty("game_end_lose_streak_count")]
    public int GameEndLoseStreakCount { get; set; }
}
