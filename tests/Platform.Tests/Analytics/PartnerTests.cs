/*
 * Checks what Firebase, AppsFlyer and Adjust are told of events, purchases, ad revenue and the
 * player's origin. Partners takes the place of the three services and notes each report as a line,
 * which the tests read with Of. It has to be created before StartPlatform, because it also sets
 * the keys with which the services start. Settings come from local overrides of the remote config,
 * and a test that looks only at later reports clears Heard after the start.
 */
using Engine;

namespace Halvark.Tests;

public class PartnerTests
{
    [Fact]
    public void Firebase_hears_of_events_with_what_it_can_take_of_their_payload()
    {
        using var host = new TestHost();
        var partners = new Partners();
        host.StartPlatform().Advance(1);

        SDK.Analytics.LogEvent("Level Complete [x]-1 with a name that is far too long", new()
        {
            ["level"] = 5,
            ["coins"] = 10.5,
            ["won"] = true,
            ["big"] = ulong.MaxValue,
            ["rate"] = 1.2m,
            ["none"] = null,
        });

        // Spaces, brackets and the hyphen each become one underscore, and the name is cut to 40
        // characters. The bool arrives as text and the ulong as a double, while the decimal and
        // the null are left out.
        Assert.Equal("""Level_Complete__x__1_with_a_name_that_is{"level":5,"coins":10.5,"won":"True","big":1.8446744073709552E+19}""", partners.Of("Firebase")[^1]);
    }

    [Theory]
    [InlineData(true, "level=7", """CustomClientRevenueThresholdReached{"ad_platform":"max","ad_source":"net","ad_unit_name":"unit","ad_format":"banner","value":0.5,"currency":"USD","cumulative_revenue":50.0}""")]
    [InlineData(false)]
    public void Firebase_is_told_nothing_where_it_cannot_be_used(bool hasFirebase, params string[] heard)
    {
        using var host = new TestHost();
        var partners = new Partners { HasFirebase = hasFirebase };
        host.StartPlatform().Advance(1);
        partners.Heard.Clear();

        FirebaseAnalyticsTracker.Shared.SetUserProperty("level", "7");
        FirebaseAnalyticsTracker.Shared.SendCctrEvent(new(0.5m, "max", "net", "unit", "banner"), 50);

        Assert.Equal(heard, partners.Of("Firebase"));
    }

    /// <summary>Names are looked up as the game writes them, and as the service gets them for the other pipeline.</summary>
    [Theory]
    [InlineData("game_start,purchase", "Game_Start", "Game_Start", "Game_Start")]
    [InlineData("_level up's_", "_Level Up's_", "Level_Ups", null)]
    [InlineData("level_ups", "_Level Up's_", null, "Level_Ups")]
    [InlineData("a, b", "b", null, null)]
    [InlineData("İtem_x,item_x", "Item_X", "Item_X", "Item_X")]
    [InlineData("", "GC_pro", "GC_pro", null)]
    public void AppsFlyer_hears_of_the_events_that_the_settings_list(string listed, string name, string? fromGame, string? fromPipeline)
    {
        using var host = new TestHost();
        SDK.RemoteConfig.SetLocalOverrides(JSON.Serialize(new { appsflyer_event_whitelist = listed }));
        var partners = new Partners();
        host.StartPlatform().Advance(1);
        partners.Heard.Clear();

        SDK.Analytics.LogEvent(name, null, null, null, "Map");
        Assert.Equal(fromGame == null ? [] : [fromGame + """{"screen_name":"Map"}"""], partners.Of("AppsFlyer"));

        partners.Heard.Clear();
        SDK.GetModule<IAnalytics>()!.SendEvent(new() { Name = name, Categories = ["Global"] });
        Assert.Equal(fromPipeline == null ? [] : [fromPipeline], partners.Of("AppsFlyer"));
    }

    [Fact]
    public void Events_of_the_pipeline_reach_all_services_or_Firebase_alone()
    {
        using var host = new TestHost();
        SDK.RemoteConfig.SetLocalOverrides("""{"appsflyer_event_allowlist": ["buy"]}""");
        var partners = new Partners();
        host.StartPlatform().Advance(1);
        partners.Heard.Clear();
        var analytics = SDK.GetModule<IAnalytics>()!;

        analytics.SendEvent(new()
        {
            Name = "Buy",
            Categories = ["Global", EventCategories.AppsFlyerPurchase],
            Data = new() { ["currencyIsoCode"] = "EUR", ["revenue"] = 4.99m, ["contentType"] = null },
        });
        // The purchase category adds an af_purchase with the currency and the revenue as text,
        // ahead of the event itself. The null contentType is dropped.
        Assert.Equal(["""af_purchase{"af_currency":"EUR","af_revenue":"4.99"}""", "Buy"], partners.Of("AppsFlyer"));
        Assert.Equal(["Buy"], partners.Of("Firebase"));

        analytics.SendEvent(new() { Name = "Buy", Categories = ["Global", EventCategories.FirebaseOnly] });
        // Only Firebase's number rises, from 1 to 2; AppsFlyer stays at the two reports from
        // before.
        Assert.Equal((2, 2), (partners.Of("AppsFlyer").Length, partners.Of("Firebase").Length));
    }

    [Fact]
    public void Adjust_hears_of_events_that_have_a_token()
    {
        using var host = new TestHost();
        var partners = new Partners();
        host.App.Preferences.Set("KVQ_InitSectionConfigProvider_adjust_config", "https://x.invalid/adjust.json");
        // Writes the settings under the name that the downloader uses for this address, so that
        // they are found as if already downloaded.
        host.App.Files.Write(FileDownloader.Instance.LocalFilenameForUrl("https://x.invalid/adjust.json"), """{"android_token_remap": {"Game_End": "ge", "iap_purchase": "buy"}}""");
        host.StartPlatform().Advance(1);

        SDK.Analytics.LogEvent("Game_Start");
        SDK.Analytics.LogEvent("Game_End", "reason", "win");
        SDK.RevenueTracker.TrackIapRevenue(new(4.99m, "EUR", "t1", Sandbox: true));
        SDK.RevenueTracker.TrackIapRevenue(new(4.99m, "EUR", "t2", Sandbox: false));

        // Game_Start has no token and t1 is a sandbox purchase, so neither is reported. The
        // purchase carries its transaction id for deduplication.
        Assert.Equal(["""ge{"argument_type":"reason","argument_value":"win"}""", "buy:4.99EUR:t2"], partners.Of("Adjust"));
        Assert.Equal("a1", host.Complete(SDK.Adjust.GetId()));
    }

    [Fact]
    public void A_new_origin_of_the_player_is_kept_and_told_to_the_game_server()
    {
        using var host = new TestHost();
        var partners = new Partners();
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        host.Answer("/init", WebAnswer.Received(200, "{}"));
        var events = new RecordingTracker();
        host.StartPlatform().Advance(3);
        SDK.Analytics.AddTracker(events);

        // The second round repeats the same origin, which must cause nothing new. In the first,
        // the news from both services comes before time advances and leads to one request
        // together.
        for (var i = 0; i < 2; i++)
        {
            SDK.AppsFlyer.ConversionDataSuccess(new() { ["media_source"] = "friend", ["campaign"] = "c1", ["af_siteid"] = 7 });
            partners.AdjustSettings!.AttributionChanged(new() { Network = "n", Campaign = "c2" });
            host.Advance(3);
        }

        Assert.Equal(("friend", "c1", "n", "c2"), (SDK.AppsFlyer.MediaSource, SDK.AppsFlyer.Campaign, SDK.Adjust.MediaSource, SDK.Adjust.Campaign));
        Assert.Single(host.Web.Requests, request => request.Url.EndsWith("/v4/init"));
        Assert.Single(events.Names, "AF_Conversion_Data");
    }

    [Theory]
    [InlineData(new[] { 0.012, 0.010, 0.011 }, 3, true, 5)]
    [InlineData(new[] { 0.012, 0.010 }, 3, true, 0)]
    [InlineData(new[] { 0.009, 0.009, 0.009, 0.9 }, 3, true, 0)]
    [InlineData(new[] { 0.012 }, 0, true, 0)]
    [InlineData(new[] { 0.012, 0.010, 0.011 }, 3, false, 0)]
    public void GC_pro_is_told_once_of_a_new_player_whose_first_interstitials_earned_well(double[] revenues, int wanted, bool isNew, int game)
    {
        using var host = new TestHost();
        SDK.RemoteConfig.SetLocalOverrides(JSON.Serialize(new
        {
            appsflyer_gc_pro_events = new[] { new { games = 5, interstitial_count = wanted, interstitial_avg_cpm = 10.0 } },
        }));
        if (!isNew) host.App.Preferences.Set("KVQ_Application_AppStartCount", 3);
        _ = new Partners();
        host.StartPlatform().Advance(1);
        var events = new RecordingTracker();
        SDK.Analytics.AddTracker(events);
        // A rewarded ad must not count as an interstitial. If it did, the row with two
        // interstitials would reach the three it needs.
        SDK.AdRevenueTracker.ProcessAdRevenue("max", "net", "unit", "rewarded", 5);
        foreach (var revenue in revenues) SDK.AdRevenueTracker.ProcessAdRevenue("max", "net", "unit", "interstitial", revenue);

        events.Clear();
        for (var i = 0; i < 8; i++) SDK.Analytics.LogEvent("Game_End");

        var names = events.Names.ToList();
        Assert.Equal(game == 0 ? 8 : 9, names.Count);
        // GC_pro is recorded just before the Game_End of the fifth game, at index 4. Where it is
        // not expected, game is 0 and IndexOf gives the matching -1.
        Assert.Equal(game - 1, names.IndexOf("GC_pro"));
    }

    [Fact]
    public void Ad_revenue_too_small_to_be_told_is_carried_over()
    {
        using var host = new TestHost();
        var partners = new Partners();
        host.StartPlatform().Advance(1);
        Show(0.000004);
        Show(0.000007);
        Show(double.NaN);
        Show(double.PositiveInfinity);
        Show(0.00001, "admob");

        // The first 0.000004 is told as zero and kept; with 0.000007 it makes 0.000011, told as
        // 0.00001. The 0.000001 left over is kept in turn. NaN and infinity leave no report and do
        // not spoil the sum.
        Assert.Equal(["0.00000", "0.00001", "0.00001"], partners.Of("AppsFlyer").Select(line => (string?)JSON.DeserializeObject(line[line.IndexOf('{')..])["af_revenue"]));
        Assert.Equal("""net:12:1E-05USD{"ad_type":"banner","ad_unit":"unit"}""", partners.Of("AppsFlyerRevenue")[^1]);
        // Adjust gets each amount as it is, without rounding or carrying over.
        Assert.Equal(["applovin_max_sdk:net:unit:banner:4E-06USD", "applovin_max_sdk:net:unit:banner:7E-06USD", "publisher_sdk:net:unit:banner:1E-05USD"], partners.Of("AdjustRevenue"));
        Assert.Equal(18, partners.Of("Firebase").Count(line => line.Contains("ad_platform")));
    }

    [Fact]
    public void Thresholds_of_ad_revenue_are_passed_one_at_a_time()
    {
        using var host = new TestHost();
        var partners = new Partners();
        host.StartPlatform().Advance(1);

        Show(0.049);
        Assert.Empty(Passed());
        Show(0.151);
        // The total is now 0.2, beyond several thresholds, yet one ad passes only one of them.
        Assert.Equal(["0.05000"], Passed());

        // Others than those that it began with change nothing.
        SDK.RemoteConfig.SetLocalOverrides("""{"ccrtcumulative_thresholds": [100]}""");
        for (var i = 0; i < 10; i++) Show(0);
        // Ads that earn nothing still let the waiting thresholds through, one each. 0.05 and seven
        // times 0.02 make 0.19, within the 0.2 earned, so the last three ads pass none.
        Assert.Equal(["0.05000", .. Enumerable.Repeat("0.02000", 7)], Passed());

        IEnumerable<string?> Passed() => partners.Of("AppsFlyer").Where(line => line.StartsWith("ccrtcumulative"))
            .Select(line => (string?)JSON.DeserializeObject(line["ccrtcumulative".Length..])["af_revenue"]);
    }

    [Theory]
    [InlineData(1, "CustomClientRevenueThresholdReached CCRTNoTimeframe")]
    [InlineData(50, "CCRTNoTimeframe")]
    public void The_revenue_goal_is_told_once_and_for_the_first_day_apart(double hours, string expected)
    {
        using var host = new TestHost();
        var partners = new Partners();
        host.StartPlatform().Frame(hours * 3600);
        var events = new RecordingTracker();
        SDK.Analytics.AddTracker(events);

        Show(49.9);
        Assert.Empty(events);
        // Brings the total from 49.9 to the goal of 50. The 10 after it must not report the goal
        // again.
        Show(0.1);
        Show(10);

        Assert.Equal(expected, string.Join(' ', events.Names));
        // Three ads were shown, and each is reported only while the first day lasts.
        Assert.Equal(hours < 24 ? 3 : 0, partners.Of("AppsFlyer").Count(line => line.StartsWith("client_ad_revenue")));
    }

    [Fact]
    public void Without_its_keys_no_service_is_started()
    {
        using var host = new TestHost();
        var partners = new Partners();
        // Takes away the keys that Partners has just set, so this must come after its constructor
        // and before the start.
        SDK.AppsFlyer.Config = new();
        SDK.Adjust = new AdjustManager { Config = new() };
        host.StartPlatform().Advance(1);

        Assert.Null(partners.AdjustSettings);
        Assert.Empty(host.Texts(LogKind.Error));
    }

    static void Show(double revenue, string provider = "max") => SDK.AdRevenueTracker.ProcessAdRevenue(provider, "net", "unit", "banner", revenue);
}
