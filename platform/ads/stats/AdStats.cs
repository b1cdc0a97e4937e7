/*
 * Keeps advert and game counters over four spans and writes the day and session records to disk
 * after changing them. The internal Count methods and ProcessAnalyticsEvent are the ways in: each
 * raises the counters it concerns and then saves the records it touched. Day replaces its record
 * when the UTC day moves on, while Session is replaced only by a "Session_Start" event, so a
 * restart goes on with the loaded one. Run counters live in memory alone, and lifetime counters
 * are kept by LifetimeStats.
 */
using System.Globalization;
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>
/// Counts what the adverts and the player did: in this run, in this session, today, and since the installation. The rules
/// and the model that decide on interstitials read it.
/// </summary>
public sealed class AdStats
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
    readonly StatsFile<DayStats> dayFile = new("Day.json");
    readonly StatsFile<SessionStats> sessionFile = new("Session.json");
    readonly RuntimeStats interstitials = new(), rewardedVideos = new();
    /// <summary>
    /// Read it through Day, which checks the date first; the field itself may still hold
    /// yesterday's record.
    /// </summary>
    DayStats day;

    public AdStats()
    {
        day = dayFile.Load();
        Session = sessionFile.Load();
    }

    public LifetimeStats Lifetime { get; } = new();

    public SessionStats Session { get; private set; }

    public DayStats Day
    {
        get
        {
            // A record made without a file has day -1, which no date equals, so the first read
            // replaces and saves it.
            if (day.Day == Now.DayOfYear) return day;
            logger.Verbose?.Log("Resetting per day stats");
            dayFile.Save(day = new() { Day = Now.DayOfYear });
            return day;
        }
    }

    static DateTimeOffset Now => App.Current.Clock.GetUtcNow();

    /// <summary>
    /// Every format but Interstitial shares the rewarded video counters.
    /// </summary>
    public RuntimeStats Runtime(AdFormat format) => format == AdFormat.Interstitial ? interstitials : rewardedVideos;

    /// <summary>The number of the request.</summary>
    internal int CountRequest(AdFormat format) => ++Runtime(format).RequestCount;

    internal void CountOpportunity(AdFormat format)
    {
        Runtime(format).OpportunityCount++;
        if (format == AdFormat.Interstitial) Session.InterstitialOpportunityCount++;
        else Session.RewardedVideoOpportunityCount++;
        SaveSession();
    }

    internal void CountImpression(AdFormat format)
    {
        Lifetime.CountImpression(format);
        if (format == AdFormat.Interstitial)
        {
            Day.InterstitialImpressionCount++;
            Session.InterstitialImpressionCount++;
        }
        else
        {
            Day.RewardedVideoImpressionCount++;
            Session.RewardedVideoImpressionCount++;
        }

        SaveDay();
        SaveSession();
    }

    internal void CountBanner()
    {
        Lifetime.CountBanner();
        Day.BannerImpressionCount++;
        Session.BannerImpressionCount++;
        SaveDay();
        SaveSession();
    }

    internal void CountClick(AdFormat format)
    {
        if (format == AdFormat.Interstitial) Session.InterstitialClickCount++;
        else Session.RewardedVideoClickCount++;
        SaveSession();
    }

    /// <summary>An advert was closed after so many seconds.</summary>
    internal void CountClose(AdFormat format, float length, double cpm)
    {
        if (format == AdFormat.Interstitial)
        {
            Session.InterstitialCloseCount++;
            Session.LastInterstitialFinishedTimestamp = Now.ToUnixTimeMilliseconds();
            Session.LastInterstitialLength = length;
            Session.TotalInterstitialLength += length;
            Session.InterstitialRevenues.Add(cpm);
            // Kept for the day as well, since the session's list is dropped at the next
            // "Session_Start".
            Day.InterstitialRevenues.Add(cpm);
        }
        else
        {
            Session.RewardedVideoCloseCount++;
            Session.LastRewardedVideoFinishedTimestamp = Now.ToUnixTimeMilliseconds();
            Session.LastRewardedVideoLength = length;
            Session.TotalRewardedVideoLength += length;
            Session.RewardedVideoRevenues.Add(cpm);
            Day.RewardedVideoRevenues.Add(cpm);
        }

        SaveSession();
        SaveDay();
    }

    /// <summary>Takes what it needs from all events of the game.</summary>
    internal void ProcessAnalyticsEvent(string name, string? argumentValue, IReadOnlyDictionary<string, object?>? payload)
    {
        // Cases that end in break changed the session and reach SaveSession below; those that
        // return did not.
        switch (name)
        {
            case "Session_Start":
                Day.SessionCount++;
                SaveDay();
                logger.Verbose?.Log("Resetting per session stats");
                // Whoever still holds the old object sees no further counts, so Session must be
                // read anew each time.
                Session = new();
                break;
            case "Session_Resume":
                if (payload?.GetValueOrDefault("state") as string == "fresh") Session.SessionResumeFreshCount++;
                else Session.SessionResumeBackgroundCount++;
                break;
            case "Game_Start":
                Day.GameStartCount++;
                SaveDay();
                return;
            case "Game_End":
                // A missing payload or length adds 0, but the game is still counted.
                Session.TotalGameLength += Seconds(payload?.GetValueOrDefault("game_length"));
                CountGame(argumentValue);
                break;
            default:
                return;
        }

        SaveSession();
    }

    void CountGame(string? result)
    {
        // The results win, win, lose give win streaks 1, 2, 0 and lose streaks 0, 0, 1; any other
        // result, null included, ends both.
        Session.GameEndWinStreakCount = result == "win" ? Session.GameEndWinStreakCount + 1 : 0;
        Session.GameEndLoseStreakCount = result == "lose" ? Session.GameEndLoseStreakCount + 1 : 0;
        if (result == "win") Session.GameEndWinCount++;
        else if (result == "lose") Session.GameEndLoseCount++;
        else Session.GameEndOtherCount++;
    }

    /// <summary>
    /// Text is read with a point as decimal sign whatever the player's locale, so "12.5" gives
    /// 12.5. "NaN", infinite or unreadable text gives 0, as a sum that once took NaN would stay
    /// NaN.
    /// </summary>
    static float Seconds(object? length) => length switch
    {
        float seconds => seconds,
        double seconds => (float)seconds,
        string text when float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && float.IsFinite(seconds) => seconds,
        _ => 0,
    };

    /// <summary>
    /// Writes the field without a date check, so callers must go through Day first, or an old
    /// record would be saved.
    /// </summary>
    void SaveDay() => dayFile.Save(day);

    void SaveSession() => sessionFile.Save(Session);
}
