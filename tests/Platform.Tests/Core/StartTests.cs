/*
 * Checks what happens when the platform starts: the order of the modules, a second or failing
 * start, the counters and versions kept between runs, the events a start sends, and the hooks for
 * a test driver. A test prepares the TestHost first, with preferences, device version, plugins or
 * replaced modules, and then calls StartPlatform, since the start reads these. Restart carries the
 * stored state into a new host, while the device version and plugins are set anew for each run.
 */
using Engine;
using Halvark.Ads;
using Halvark.Logging;

namespace Halvark.Tests;

public class StartTests
{
    [Fact]
    public void A_second_start_is_refused_and_changes_nothing()
    {
        using var host = new TestHost().StartPlatform();
        SDK.Init();

        Assert.Single(host.Log, line => line.Text == "[KVQSDK] Already initialized");
        Assert.Equal(1, SDK.Stats.AppStartCount);
    }

    [Fact]
    public void The_log_tells_in_which_order_all_is_started()
    {
        using var host = new TestHost();
        // The lines compared below are logged at Info level, so the level has to be set before the
        // start.
        LoggerFactory.Default.Settings.LogLevel = Logging.LogLevel.Info;
        host.StartPlatform();

        const string Tag = "[KVQSDK] Starting ";
        // The text fixes the order of the modules; adding, removing or moving one means changing
        // it here too.
        Assert.Equal(
            "SDKStats Analytics GameServer RewardsManager AdManager AnalyticsPipeline PushNotifications InApps3 AssetBundleManager",
            string.Join(' ', host.Texts(LogKind.Info).Where(line => line.StartsWith(Tag)).Select(line => line[Tag.Length..])));
    }

    [Fact]
    public void A_module_that_fails_does_not_keep_the_next_ones_from_starting()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var push = new Push();
        // Both replacements must be in place before the start. Ads come before push notifications
        // in the starting order, so a started Push shows that the exception did not end the
        // sequence.
        SDK.Ads = new BrokenAds();
        SDK.PushNotifications = push;
        host.StartPlatform();

        Assert.True(push.IsStarted);
        Assert.Equal(["no network"], host.Texts(LogKind.Exception));
    }

    [Fact]
    public void Starts_versions_and_the_day_of_installation_are_kept()
    {
        using var first = new TestHost();
        // These entries play an earlier run: 7 starts become 8, and the stored "1.2" becomes the
        // previous version when the device reports "1.3".
        first.App.Preferences.Set("KVQ_SessionNumber", 7);
        first.App.Preferences.Set("AppVersion", "1.2");
        Device.Current.AppVersion = "1.3";
        first.StartPlatform().Advance(1);
        Assert.Equal((8, "1.2", "1.3"), (SDK.Stats.AppStartCount, SDK.Stats.PrevAppVersion, SDK.Stats.AppVersion));
        var installed = SDK.Stats.InstallDate;

        first.Advance(100);
        using var second = first.Restart();
        Device.Current.AppVersion = "1.3";
        second.StartPlatform().Advance(1);

        // The version is the same in both runs, so the previous one is now "1.3" as well. The
        // installation date must not move with the 100 seconds that passed.
        Assert.Equal((9, "1.3", installed), (SDK.Stats.AppStartCount, SDK.Stats.PrevAppVersion, SDK.Stats.InstallDate));
        Assert.Equal(2026, installed.Year);
    }

    [Fact]
    public void A_start_tells_more_when_the_installation_or_its_version_is_new()
    {
        var referrer = "";
        using var first = new TestHost(new() { ExpectsExceptions = true });
        // The referrer is still empty in the first run, so no referrer event is sent. The second
        // run has one and sends it; the third sends it no more and reports the new version
        // instead.
        Assert.Equal("App_Start_Time_First App_First_Open LAT DeviceInfo:firstopen User_IDs:firstopen", Start(first, "1.2"));

        referrer = """{"source": "friend"}""";
        using var second = first.Restart();
        Assert.Equal("App_Start_Time GP_Install_Referrer", Start(second, "1.2"));

        using var third = second.Restart();
        Assert.Equal("App_Start_Time App_Update DeviceInfo:update User_IDs:update", Start(third, "1.3"));

        string Start(TestHost host, string version)
        {
            Device.Current.AppVersion = version;
            _ = new Partners();
            // The device data brings a "trigger" of its own, "b", yet the events must carry the
            // platform's "firstopen" or "update".
            Plugins.Registered["com.halvark.NativeDeviceData"] = new() { ["getDeviceData"] = _ => """{"model": "a", "trigger": "b"}""" };
            // This answer is not JSON; the start has to cope with it.
            Plugins.Registered["com.halvark.NativeCarrierData"] = new() { ["getCarrierData"] = _ => "no object" };
            Plugins.Registered["com.halvark.NativeInstallData"] = new() { ["requestReferrerInstallData"] = _ => Task.FromResult(referrer) };
            var tracker = new RecordingTracker();
            SDK.Analytics.SetTrackers(tracker, FirebaseAnalyticsTracker.Shared, new AdjustAnalyticsTracker());
            host.StartPlatform().Advance(1);
            var events = tracker.Where(e => !e.Name.StartsWith("Session") && e.Name != "Install_Init_Call_Completed");
            // An event whose payload has a trigger is written as name:trigger, which keeps the
            // expected lists to one line.
            return string.Join(' ', events.Select(e => e.Payload?.TryGetValue("trigger", out var trigger) == true ? $"{e.Name}:{trigger}" : e.Name));
        }
    }

    [Fact]
    public void A_test_driver_is_awaited_reads_events_and_may_change_settings()
    {
        using var host = new TestHost().StartPlatform();
        var wait = AltTesterHelper.WaitForAltTester();
        host.Advance(2);
        Assert.False(wait.IsCompleted);

        AltTesterHelper.AltTesterReady();
        AltTesterHelper.SetRemoteConfigOverrides("""{"speed": 3}""");
        AltTesterHelper.EnableAdsDebugLogs();

        host.Complete(wait);
        SDK.Analytics.LogEvent("Ping");
        Assert.Contains("\"Ping\"", Assert.Single(AltTesterHelper.GetLoggedAnalyticsEvents()));
        // Reading the events also empties the list, so a second read gives nothing.
        Assert.Empty(AltTesterHelper.GetLoggedAnalyticsEvents());
        Assert.Contains(host.Texts(LogKind.Info), line => line.StartsWith("[KVQSDK] WaitForAltTester waited "));
        Assert.Equal((3, true), (SDK.RemoteConfig.GetInt("speed"), SDK.Ads.DebugLogsEnabled));
    }

    [Fact]
    public void A_test_driver_that_is_there_before_the_start_keeps_no_events_from_the_others()
    {
        using var host = new TestHost();
        var partners = new Partners();
        AltTesterHelper.AltTesterReady();
        host.StartPlatform().Advance(1);

        SDK.Analytics.LogEvent("Ping");

        Assert.Contains("Ping", partners.Of("Firebase"));
        // The start has logged events before this one, so only the last is looked at.
        Assert.Contains("\"Ping\"", AltTesterHelper.GetLoggedAnalyticsEvents()[^1]);
    }

    /// <summary>
    /// Naming IAdManager again lets the explicit Init take the place of the inherited one for calls
    /// through the interface. Without it the base class would keep answering them.
    /// </summary>
    sealed class BrokenAds() : AdManager(new PlatformProxy()), IAdManager
    {
        Task ISDKModule.Init() => throw new InvalidOperationException("no network");
    }

    sealed class Push : PushNotifications, IPushNotifications
    {
        public bool IsStarted { get; private set; }

        void IPushNotifications.Init() => IsStarted = true;
    }
}
