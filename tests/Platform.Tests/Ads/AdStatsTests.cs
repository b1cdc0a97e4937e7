/*
 * Feeds analytics events and closed adverts to AdStats and checks the counts for the session and
 * for the day. The counts are kept in files under the data folder, so a new AdStats after a
 * restart of the host must read the same values. The second test puts obstacles into that folder
 * before the first AdStats is made.
 */
using Engine;
using Halvark.Ads;

namespace Halvark.Tests;

public class AdStatsTests
{
    [Fact]
    public void Games_and_sessions_are_counted_and_outlive_the_run()
    {
        using var host = new TestHost();
        host.Frame(0);
        var stats = new AdStats();
        stats.ProcessAnalyticsEvent("Session_Start", null, null);
        stats.ProcessAnalyticsEvent("Session_Resume", null, new Dictionary<string, object?> { ["state"] = "fresh" });
        // Without a payload there is no state "fresh", so this resume counts as one from the
        // background.
        stats.ProcessAnalyticsEvent("Session_Resume", null, null);
        stats.ProcessAnalyticsEvent("Game_Start", null, null);
        // The expected length of 16 is 12.5 + 2.5 + 1: text, float and double add up, while "NaN"
        // and the int 7 add nothing. The quit counts as another end and breaks the streak of wins,
        // so the last win leaves it at 1 and not 2.
        foreach (var (result, length) in new (string, object)[] { ("lose", "12.5"), ("lose", 7), ("win", 2.5f), ("quit", "NaN"), ("win", 1.0) })
            stats.ProcessAnalyticsEvent("Game_End", result, new Dictionary<string, object?> { ["game_length"] = length });

        using var next = host.Restart();
        next.Frame(0);
        var session = new AdStats().Session;
        Assert.Equal((1, 1, 16f), (session.SessionResumeFreshCount, session.SessionResumeBackgroundCount, session.TotalGameLength));
        Assert.Equal((2, 2, 1, 1, 0), (session.GameEndWinCount, session.GameEndLoseCount, session.GameEndOtherCount, session.GameEndWinStreakCount, session.GameEndLoseStreakCount));
        Assert.Equal((1, 1), (new AdStats().Day.SessionCount, new AdStats().Day.GameStartCount));

        // Thirteen hours later another day has begun, and its counts start from zero.
        next.Frame(13 * 3600);
        Assert.Equal(0, new AdStats().Day.SessionCount);
    }

    [Fact]
    public void A_full_disk_and_a_damaged_file_stop_nothing()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var folder = Path.Combine(host.App.Files.DataFolder, "AdStats");
        // One value is good, one is null and one has the wrong type. The 3 must survive, and the
        // null list must still take the two revenues added below.
        host.App.Files.Write(Path.Combine(folder, "Session.json"), """{"interstitial_click_count": 3, "interstitial_revenues": null, "game_end_win_count": "many"}""");
        // A folder in the place of the temporary file makes saving fail. Two closes follow, but
        // the error may be logged only once.
        Directory.CreateDirectory(Path.Combine(folder, "Day.json.temp"));
        var stats = new AdStats();

        stats.CountClose(AdFormat.Interstitial, 5, 2);
        stats.CountClose(AdFormat.Interstitial, 5, 2);

        Assert.Equal((3, 2), (stats.Session.InterstitialClickCount, stats.Session.InterstitialRevenues.Count));
        Assert.Single(host.Texts(LogKind.Error), line => line.StartsWith("The statistics of adverts cannot be saved"));
    }
}
