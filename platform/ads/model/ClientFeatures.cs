/*
 * Gathers one snapshot of the player's session, day, device and current advert as named values for
 * a model. Collect builds the dictionary from the statistics, the app information and the clock,
 * then lays the game's own counters over it. The small helpers below turn missing history into
 * null instead of 0 or an exception, so that ModelInference can put the model's default in its
 * place.
 */
using Engine;

namespace Halvark.Ads;

/// <summary>What the device knows of this moment, by the names that models use. Null: not known.</summary>
static class ClientFeatures
{
    public static Dictionary<string, object?> Collect(AdManager adManager, AdOpportunity opportunity)
    {
        var (session, day, app) = (adManager.Stats.Session, adManager.Stats.Day, adManager.Proxy.AppInfo);
        // Both times are read once, so that all spans are measured to the same moment. Subtracting
        // one DateTime from another ignores its kind, so the install date and the session start
        // must be in UTC.
        var (now, local) = (App.Current.Clock.GetUtcNow(), App.Current.Clock.GetLocalNow());
        // An advert counts only once it is loaded; until then network and cpm are null and
        // has_cached_ad is 0.
        var loaded = opportunity.AdUnit is { IsLoaded: true } unit ? unit.AdInfo : null;
        // The keys must match the feature names in a model's manifest; a renamed one is simply not
        // found, and the model gets its default or the run fails. The value's type matters too, as
        // an integer input takes no float or double. Some values are derived: 14:30 gives hour
        // 14.5, Monday is day 0 and Sunday (0 + 6) % 7 = 6, and an offset of five and a half hours
        // is 5.5. Any connection other than none or the phone network is reported as wifi.
        var features = new Dictionary<string, object?>
        {
            ["session_id"] = app.SessionCount,
            ["minutes_since_install"] = (int)(now.UtcDateTime - app.InstallDate).TotalMinutes,
            ["session_length_s"] = app.SessionLength,
            ["time_since_last_session_start_s"] = (float)(now.UtcDateTime - app.SessionStartTime).TotalSeconds,
            ["time_since_last_interstitial_s"] = SecondsSince(session.LastInterstitialFinishedTimestamp),
            ["last_interstitial_length_s"] = session.LastInterstitialFinishedTimestamp < 1 ? null : session.LastInterstitialLength,
            ["time_since_last_rewarded_s"] = SecondsSince(session.LastRewardedVideoFinishedTimestamp),
            ["last_rewarded_length_s"] = session.LastRewardedVideoFinishedTimestamp < 1 ? null : session.LastRewardedVideoLength,
            ["interstitial_opportunity_session"] = session.InterstitialOpportunityCount,
            ["total_interstitial_session"] = session.InterstitialImpressionCount,
            ["total_rewarded_session"] = session.RewardedVideoImpressionCount,
            ["total_banner_session"] = session.BannerImpressionCount,
            ["total_interstitial_length_session_s"] = session.TotalInterstitialLength,
            ["total_rewarded_length_session_s"] = session.TotalRewardedVideoLength,
            ["total_ad_clicks_session"] = session.InterstitialClickCount + session.RewardedVideoClickCount,
            ["total_ad_closes_session"] = session.InterstitialCloseCount + session.RewardedVideoCloseCount,
            ["total_games_win_session"] = session.GameEndWinCount,
            ["total_games_lose_session"] = session.GameEndLoseCount,
            ["total_games_other_session"] = session.GameEndOtherCount,
            ["game_end_win_session_streak"] = session.GameEndWinStreakCount,
            ["game_end_lose_session_streak"] = session.GameEndLoseStreakCount,
            ["total_game_length_s"] = session.TotalGameLength,
            ["total_sessions_daily"] = day.SessionCount,
            ["total_game_starts_daily"] = day.GameStartCount,
            ["total_interstitial_daily"] = day.InterstitialImpressionCount,
            ["total_rewarded_daily"] = day.RewardedVideoImpressionCount,
            ["total_banner_daily"] = day.BannerImpressionCount,
            ["total_session_resume_background"] = session.SessionResumeBackgroundCount,
            ["total_session_resume_fresh"] = session.SessionResumeFreshCount,
            ["local_hour_of_day"] = local.Hour + local.Minute / 60f,
            ["local_day_of_week"] = ((int)local.DayOfWeek + 6) % 7,
            ["avg_interstitial_cpm_session"] = Average(session.InterstitialRevenues),
            ["max_interstitial_cpm_session"] = Highest(session.InterstitialRevenues),
            ["last_interstitial_cpm"] = Last(session.InterstitialRevenues),
            ["avg_rewarded_cpm_session"] = Average(session.RewardedVideoRevenues),
            ["max_rewarded_cpm_session"] = Highest(session.RewardedVideoRevenues),
            ["last_rewarded_cpm"] = Last(session.RewardedVideoRevenues),
            ["avg_interstitial_cpm_daily"] = Average(day.InterstitialRevenues),
            ["max_interstitial_cpm_daily"] = Highest(day.InterstitialRevenues),
            ["avg_rewarded_cpm_daily"] = Average(day.RewardedVideoRevenues),
            ["max_rewarded_cpm_daily"] = Highest(day.RewardedVideoRevenues),
            ["mediation"] = opportunity.AdUnit?.Mediation,
            ["placement"] = opportunity.Placement,
            ["has_cached_ad"] = loaded != null ? 1 : 0,
            ["network"] = loaded?.NetworkName,
            ["cpm"] = loaded?.Cpm,
            ["network_quality"] = App.Current.Web.Connection switch
            {
                Connection.None => "offline",
                Connection.PhoneNetwork => "cellular",
                _ => "wifi",
            },
            ["platform"] = "android",
            ["timezone_offset"] = local.Offset.TotalHours,
        };
        // Comes last, so a counter of the game replaces a built-in feature of the same name. Names
        // are kept as they are, without change of case.
        foreach (var (key, value) in adManager.CustomCounters.CurrentValues) features[key] = value;
        return features;

        // Timestamps are Unix milliseconds, and one below 1 means that it has not happened yet. A
        // timestamp 2500 ms before now gives 2.5.
        double? SecondsSince(long timestamp) => timestamp < 1 ? null : (now.ToUnixTimeMilliseconds() - timestamp) / 1000d;
    }

    /// <summary>
    /// Average throws on an empty list of plain doubles; null says that there was no revenue yet.
    /// </summary>
    static double? Average(List<double> values) => values.Count == 0 ? null : values.Average();

    /// <summary>
    /// Max would throw on an empty list as well.
    /// </summary>
    static double? Highest(List<double> values) => values.Count == 0 ? null : values.Max();

    /// <summary>
    /// Takes the end of the list, so it relies on revenues being appended in the order they come.
    /// </summary>
    static double? Last(List<double> values) => values.Count == 0 ? null : values[^1];
}
