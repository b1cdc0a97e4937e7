/*
 * Checks which measurements the telemetry sends, how often and with which values, and the helpers
 * that judge a device, a frame rate and the size of a folder. A test that looks at events creates
 * a TestHost, registers the plugins it needs and then calls Start, which applies the settings,
 * starts the platform and ties a recording sink to a pipeline of its own. From then on the test
 * moves time by hand with Advance and Frame, and reads the same live list of events. Move and
 * SlowFrames supply the load for the frame metrics.
 */
using Engine;

namespace Halvark.Tests;

public class TelemetryTests
{
    const string All = """["FirstLoadTime", "SubsequentLoadTime", "FrameStability", "FrameStabilityAverage", "RuntimeMemory", "ThermalState", "Battery", "ResumeTime", "AppInstallSize", "DataDownloadVolume"]""";

    [Fact]
    public void All_metrics_are_reported_as_often_as_they_should()
    {
        using var host = new TestHost { Battery = new(0.9f, BatteryStatus.Discharging) };
        var thermal = 0;
        var traces = new List<string>();
        // The lambda reads the local variable at each call, so setting thermal later changes what
        // the plugin answers from then on.
        Plugins.Registered["com.halvark.telemetry.AndroidThermalStatus"] = new() { ["getThermalStatus"] = _ => thermal };
        Plugins.Registered["com.halvark.telemetry.AndroidPerformanceWrapper"] = new()
        {
            ["setEnabled"] = _ => null,
            ["startTrace"] = a => Trace("start " + a[0]),
            ["stopTrace"] = a => Trace("stop " + a[0]),
        };
        // With three dollar signs only triple braces insert a value. Of the five closing braces
        // three end the insertion and two close the JSON objects.
        var (telemetry, events) = Start(host, $$$"""{"telemetry": {"enabled": true, "low_end_devices_enabled": true, "enabled_metrics": {{{All}}}}}""");
        host.App.TargetFrameRate = 60;
        // The tween has to outlast the whole test, because frames are judged only while something
        // moves: 1 + 2 + 840 seconds pass below, fewer than 1000.
        Move(seconds: 1000);

        host.Advance(1);
        telemetry.NotifyGameIsPlayable();
        // The second call must change nothing: one start and one stop are traced, and
        // First_Load_Time is counted once.
        telemetry.NotifyGameIsPlayable();
        host.Advance(2);
        Assert.Equal(["start [KVQ] First Load Time", "stop [KVQ] First Load Time"], traces);

        thermal = 4;
        // Each call lasts one second, so the two loops give 420 seconds at each battery level.
        for (var i = 0; i < 420; i++) SlowFrames(host);
        host.Battery = host.Battery with { Level = 0.5f };
        for (var i = 0; i < 420; i++) SlowFrames(host);

        // Names are cut after the common prefix, counted and sorted by ordinal, so the comparison
        // does not depend on the order in which different metrics arrive. Resume time is enabled
        // but missing here, as the game is never left.
        Assert.Equal(
            "Battery_Consumption:2 Data_Download_Volume:1 FPS_Average:6 FPS_Stability:6 First_Load_Time:1 Install_Storage_Size:1 Runtime_Memory_Use:6 ThermalState:1",
            string.Join(' ', events.GroupBy(e => e.Name["Telemetry_".Length..]).OrderBy(group => group.Key, StringComparer.Ordinal).Select(group => $"{group.Key}:{group.Count()}")));
        Assert.Equal("Critical", Payloads(events, "ThermalState").Single()["value_string"]);
        // The second value is the drop from 0.9 to 0.5. Rounding is needed because the difference
        // of these floats is not exactly 0.4.
        Assert.Equal([0f, 0.4f], Payloads(events, "Battery_Consumption").Select(payload => MathF.Round((float)payload["value_float"]!, 3)));
        // The result is a percentage of slow time. SlowFrames makes half of each second slow,
        // hence 50, with 2 points left for tenths that straddle the change of pace.
        Assert.Equal(50, (float)Payloads(events, "FPS_Stability").Last()["value_float"]!, 2.0);

        object? Trace(string line)
        {
            traces.Add(line);
            return null;
        }
    }

    [Fact]
    public void Frames_are_slow_only_while_something_moves()
    {
        using var host = new TestHost();
        var (_, events) = Start(host, """{"telemetry": {"enabled": true, "low_end_devices_enabled": true, "enabled_metrics": ["FrameStability"]}}""");
        host.App.TargetFrameRate = 60;
        host.Advance(1);
        // These 1200 frames run at 20 a second against a target of 60, yet the share of slow ones
        // is 0 because nothing moves.
        Rest(seconds: 60);
        Assert.Equal(0f, Assert.Single(events).Payload["value_float"]);
        // A further minute without movement adds no event.
        Rest(seconds: 60);
        Assert.Single(events);

        Move(seconds: 20);
        for (var i = 0; i < 20; i++) SlowFrames(host);
        // The rest completes another minute but must not thin out the result: 10 slow seconds of
        // 20 moving ones give 50, whereas 10 of 60 would give about 17.
        Rest(seconds: 40);
        Assert.Equal(50, (float)events[1].Payload["value_float"]!, 2.0);

        void Rest(int seconds)
        {
            for (var i = 0; i < seconds * 20; i++) host.Frame(0.05);
        }
    }

    /// <summary>
    /// Measuring needs the section, the switch, a non-zero activation rate and, on the old system
    /// set below, the permission for low-end devices. An unknown metric such as "Speed" does not
    /// disturb the known one beside it, and a switch that is no boolean counts as off.
    /// </summary>
    [Theory]
    [InlineData("{}", false)]
    [InlineData("""{"telemetry": {}}""", false)]
    [InlineData("""{"telemetry": {"enabled": true, "enabled_metrics": ["FirstLoadTime"]}}""", false)]
    [InlineData("""{"telemetry": {"enabled": true, "low_end_devices_enabled": true, "enabled_metrics": ["FirstLoadTime", "Speed"]}}""", true)]
    [InlineData("""{"telemetry": {"enabled": true, "low_end_devices_enabled": true, "activation_rate": 0, "enabled_metrics": ["FirstLoadTime"]}}""", false)]
    [InlineData("""{"telemetry": {"enabled": true, "low_end_devices_enabled": true, "enabled_metrics": ["Battery"]}}""", false)]
    [InlineData("""{"telemetry": {"enabled": "often"}}""", false)]
    public void The_settings_decide_whether_anything_is_measured(string settings, bool isMeasured)
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        // The third word, 12, makes this an old system, which is why the case without
        // low_end_devices_enabled expects nothing.
        Device.Current.OperatingSystem = "Android OS 12";
        var (telemetry, events) = Start(host, settings);
        host.Advance(1);
        telemetry.NotifyGameIsPlayable();
        Assert.Equal(isMeasured ? 1 : 0, events.Count);
        // Where the load time was already sent, the late activation below has nothing left to
        // show.
        if (isMeasured) return;

        // What was measured meanwhile is told once the settings ask for it.
        SDK.RemoteConfig.SetLocalOverrides("""{"telemetry": {"enabled": true, "low_end_devices_enabled": true, "enabled_metrics": ["FirstLoadTime"]}}""");
        // Nothing new is fetched. The call makes the overrides set just before take effect, and
        // the load time held back so far is sent.
        SDK.RemoteConfig.NewValuesFetched([]);
        Assert.Equal("Telemetry_First_Load_Time", Assert.Single(events).Name);
    }

    [Fact]
    public void The_way_back_into_the_game_is_measured_but_not_that_from_an_advert_or_a_dialog()
    {
        using var host = new TestHost();
        Plugins.Registered["com.halvark.telemetry.AndroidResumeTime"] = new() { ["setEnabled"] = _ => null, ["getTimeSinceActivityStarted"] = _ => 40 };
        var (_, events) = Start(host, """{"telemetry": {"enabled": true, "low_end_devices_enabled": true, "enabled_metrics": ["ResumeTime"]}}""");
        host.Advance(1);

        Leave();
        Assert.Equal(40f, Assert.Single(events).Payload["value_float"]);

        // Losing the focus before the pause marks a departure through an advert or a dialog, so
        // the return that follows adds no event.
        host.Focus(false);
        host.Advance(5);
        Leave();
        Assert.Single(events);

        // Nine more returns bring only four more events, 1 + 4 = 5, so a player who switches often
        // is not reported each time.
        for (var i = 0; i < 9; i++) Leave();
        Assert.Equal(5, events.Count);

        void Leave()
        {
            host.Pause(true);
            host.Frame(0.1);
            host.Frame(3);
            host.Pause(false);
            host.Advance(0.1);
        }
    }

    /// <summary>
    /// Only a third word that reads as a plain number can mean old: 12 does and 13 does not,
    /// "8.1.0" is no number, and "Linux 6.1" has no third word.
    /// </summary>
    [Theory]
    [InlineData("Android OS 12 / API-32", true)]
    [InlineData("Android OS 13 / API-33", false)]
    [InlineData("Android OS 8.1.0 / API-27", false)]
    [InlineData("Linux 6.1", false)]
    public void Old_systems_are_told_by_the_third_word(string description, bool isOld) => Assert.Equal(isOld, LowEndDeviceHelper.IsOldSystem(description));

    /// <summary>
    /// A small screen alone (second row) is not enough. It takes a second shortage, of memory in
    /// the third row; little memory and few processors do it in the fourth.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 3072, 8, false)]
    [InlineData(540, 960, 3072, 8, false)]
    [InlineData(540, 960, 1500, 8, true)]
    [InlineData(1080, 1920, 1500, 2, true)]
    public void A_device_with_two_weaknesses_is_slow(int width, int height, int memory, int processors, bool isSlow) =>
        Assert.Equal(isSlow, LowEndDeviceHelper.IsSlow(width, height, memory, processors));

    /// <summary>
    /// The result is the screen's rate divided by a whole number so that it stays within the wish:
    /// 90 / 2 = 45 for a wish of 60. Without a positive wish 30 is aimed at, 90 / 3. Fractions are
    /// cut, 59.94 to 59, and a screen rate of 0 gives 30.
    /// </summary>
    [Theory]
    [InlineData(60, 60, 60)]
    [InlineData(60, 120, 60)]
    [InlineData(60, 90, 45)]
    [InlineData(-1, 90, 30)]
    [InlineData(60, 59.94, 59)]
    [InlineData(0, 60, 30)]
    [InlineData(60, 0, 30)]
    public void The_frame_rate_divides_that_of_the_screen(int wanted, float screen, int expected) =>
        Assert.Equal(expected, TargetFrameRateHelper.GetActualTargetFrameRate(wanted, screen));

    [Fact]
    public void Folders_are_measured_without_what_is_linked()
    {
        using var host = new TestHost();
        var folder = Path.Combine(host.App.Files.DataFolder, "a");
        host.App.Files.Write(Path.Combine(folder, "b", "file"), new byte[3000]);
        host.App.Files.Write(Path.Combine(host.App.Files.DataFolder, "other", "file"), new byte[50_000]);
        // Both links lead to the 50,000 bytes outside the folder. Following either would show up
        // at once against the 3000 expected.
        Directory.CreateSymbolicLink(Path.Combine(folder, "link"), Path.Combine(host.App.Files.DataFolder, "other"));
        File.CreateSymbolicLink(Path.Combine(folder, "linked"), Path.Combine(host.App.Files.DataFolder, "other", "file"));

        Assert.Equal(3000, InstallSizeHelper.Size(folder, InstallSizeHelper.All));
        // A folder that does not exist has size 0 and raises no exception.
        Assert.Equal(0, InstallSizeHelper.Size(Path.Combine(folder, "none"), InstallSizeHelper.All));
    }

    /// <summary>Half of the tenths of a second are at 60 frames a second, half at 30.</summary>
    static void SlowFrames(TestHost host)
    {
        host.Advance(0.5);
        // 15 frames of 1/30 second make the second half, so one call takes exactly one second.
        for (var i = 0; i < 15; i++) host.Frame(1 / 30.0);
    }

    /// <summary>
    /// The setter discards its value: the tween exists only so that something counts as moving.
    /// </summary>
    static void Move(float seconds) => Tween.To(new object(), () => 0f, _ => { }, 1, seconds);

    static (Telemetry Telemetry, List<AnalyticsEvent> Events) Start(TestHost host, string settings)
    {
        // The overrides come before the start, so the platform and the telemetry find them from
        // the first moment. The sink is added before Init, and the telemetry is initialized last,
        // when its pipeline can already deliver.
        SDK.RemoteConfig.SetLocalOverrides(settings);
        host.StartPlatform();
        var events = new Recorder();
        var pipeline = new AnalyticsPipeline();
        pipeline.AddSinks([events], "Global");
        pipeline.Init();
        var telemetry = new Telemetry(pipeline);
        telemetry.Initialize();
        return (telemetry, events);
    }

    static IEnumerable<Dictionary<string, object?>> Payloads(List<AnalyticsEvent> events, string name) =>
        events.Where(e => e.Name == "Telemetry_" + name).Select(e => e.Payload);

    /// <summary>
    /// Being list and sink at once, it lets a test hold the returned list and see later events
    /// appear in it.
    /// </summary>
    sealed class Recorder : List<AnalyticsEvent>, IAnalyticsSink
    {
        public void SendEvent(AnalyticsEvent e) => Add(e);
    }
}
