/*
 * Runs MetaAdProvider against a scripted native plugin and a scripted auction server. The
 * constructor registers both, and a test then sets the fields they read, builds its player and
 * lets time pass. On the way out, the player asks the plugin for a token, posts it to the auction
 * and hands the winning payload back to the plugin. On the way in, Send plays the native side by
 * delivering JSON messages to the callback object. Calls on the ad units are noted in one shared
 * list.
 */
using System.Globalization;
using Engine;
using Halvark.Ads;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public sealed class NetworkTests : IDisposable
{
    const string ClassName = "com.halvark.metaadprovider.MetaAdProvider";

    static readonly string Config =
        """
        { "interstitial_adslots": { "adslots": { "a": { "adunits": [{ "adunit": { "mediation": "meta", "android_adunit_id": "12_i" } }] } } },
          "rewarded_video_prefetch_delay": 0,
          "rewarded_video_adslots": { "adslots": { "b": { "adunits": [{ "adunit": { "mediation": "meta", "android_adunit_id": "12_r" } }] } } } }
        """;

    // What is told to servers has points even where the player's system writes commas.
    readonly TestHost host = new(new() { ExpectsExceptions = true, Culture = CultureInfo.GetCultureInfo("de-DE") });
    readonly List<string> calls = [];
    /// <summary>
    /// Read anew at each isInitialized call, so a test can let the plugin become ready while the
    /// player runs.
    /// </summary>
    bool isReady = true;
    /// <summary>
    /// Null makes the plugin deliver a token; any other text makes it report that text as the
    /// failure.
    /// </summary>
    string? tokenFault;
    WebAnswer answer = WebAnswer.Received(200, """{"bids": [{"price": 1.5, "sdk_rendering_data": {"bid_payload": "film"}}]}""");

    public NetworkTests()
    {
        host.Frame(0);
        // Only the zbxurl argument has a value, which sends the auction to the scripted server;
        // other arguments are null.
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => a[0] is "zbxurl" ? "https://bids.invalid" : null };
        // The lambda reads the field when a request arrives, so a test may replace the answer
        // after this registration.
        host.Web.On("POST", "https://bids.invalid/zbx/auction", _ => answer);
        Plugins.Registered[ClassName] = new() { [Plugin.New] = _ => Network() };
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_bidder_earns_what_it_has_bid()
    {
        using var player = new AdsPlayer(Config, host, new MetaAdProvider());
        host.Advance(0.5);
        // Single also proves that there was just one auction: the rewarded unit is requested with
        // a floor instead and posts nothing.
        var request = JSON.DeserializeObject(System.Text.Encoding.UTF8.GetString(host.Web.Requests.Single(r => r.Url.EndsWith("/zbx/auction")).Body!));
        var bid = request["bidder_data"]!["facebook"]!;
        // The token comes back as buyeruid, and the publisher is the part of "12_i" before the
        // underscore.
        Assert.Equal(("secret", "12", -1), ((string?)bid["user"]!["buyeruid"], (string?)bid["app"]!["publisher"]!["id"], (int)bid["imp"]![0]!["bidfloor"]!));
        Assert.Contains("12_i.requestWithBidPayload(film,False)", calls);

        Send("OnInterstitialLoadedEvent", "12_i");
        var show = player.Ads.ShowInterstitial("p");
        // The price is for a thousand views: 1.5 / 1000 = 0.0015.
        Assert.Equal(0.0015, show.AdInfo!.Revenue, 8);
        Send("OnInterstitialAdRevenuePaidEvent", "12_i");
        Send("OnInterstitialHiddenEvent", "12_i");
        Assert.True(host.Complete(show.Task));
        Assert.Equal(1, player.Ads.Stats.Lifetime.InterstitialImpressionCount);
    }

    [Theory]
    [InlineData(200, """{"bids": []}""", "Bidder made no bids")]
    [InlineData(200, "{}", "Bidder made no bids")]
    [InlineData(200, """{"bids": [{"price": -2.35}]}""", "Bidder made a bid for ad unit \"12_i\" of -2.35 which was below the floor of -1")]
    [InlineData(200, "no json", "Bid request failed")]
    [InlineData(503, "", "Bid request failed")]
    public void Without_a_bid_the_unit_is_free_again(int status, string body, string fault)
    {
        answer = WebAnswer.Received(status, body);
        using var player = new AdsPlayer(Config, host, new MetaAdProvider());
        host.Advance(0.5);

        var payload = player.Last("Ad_Request_FailedToLoad_Interstitial").Payload;
        // The auction was held, so the failure carries its id, unlike a failure to get a token.
        Assert.Equal((fault, true), (payload["error"], payload.ContainsKey("auction_id")));
        // A unit left as loading could not be requested again.
        Assert.DoesNotContain(player.Ads.AdsOf(AdFormat.Interstitial).AdUnits, unit => unit.IsLoading);
    }

    [Fact]
    public void A_network_that_gives_no_token_takes_part_in_no_auction()
    {
        tokenFault = "too early";
        using var player = new AdsPlayer(Config, host, new MetaAdProvider());
        host.Advance(0.5);

        var payload = player.Last("Ad_Request_FailedToLoad_Interstitial").Payload;
        // The failure comes before an auction exists, hence no auction_id and, below, no request
        // to the server.
        Assert.Equal(("Failed to get bidding token: too early", false), (payload["error"], payload.ContainsKey("auction_id")));
        Assert.DoesNotContain(host.Web.Requests, request => request.Url.EndsWith("/zbx/auction"));
    }

    [Fact]
    public void A_plugin_is_waited_for_and_its_odd_messages_leave_nobody_waiting()
    {
        isReady = false;
        using var player = new AdsPlayer(Config, host, new MetaAdProvider());
        host.Advance(2);
        // Two seconds pass without a request, as the plugin still says it is not initialized.
        Assert.DoesNotContain(calls, call => call.StartsWith("12_r"));
        isReady = true;
        // The player keeps asking, so it notices the change within 0.2 seconds.
        host.Advance(0.2);
        Assert.Contains("12_r.requestWithCpmFloor(-1,False)", calls);

        Assert.True(Watch("OnRewardedAdReceivedRewardEvent", "OnRewardedAdHiddenEvent"));
        Assert.False(Watch("OnRewardedAdHiddenEvent"));
        Assert.False(Watch("OnRewardedAdFailedToDisplayEvent"));

        Send("OnRewardedAdLoadedEvent", "12_r");
        var show = player.Ads.ShowRewardedVideo("p");
        // This message names no ad unit, yet it must end the running show, unpaid, or the game
        // would wait on.
        Plugins.Registered.Send("HalvarkMetaAdProviderCallbacks", "MessageFromNative", """{"action": "OnRewardedAdHiddenEvent"}""");
        Assert.False(host.Complete(show.Task));

        bool Watch(params string[] messages)
        {
            Send("OnRewardedAdLoadedEvent", "12_r");
            var show = player.Ads.ShowRewardedVideo("p");
            foreach (var message in messages) Send(message, "12_r");
            return host.Complete(show.Task);
        }
    }

    [Fact]
    public void Networks_learn_of_the_player_what_the_settings_ask_for()
    {
        var told = new List<string>();
        // Registered before the player is built, so that the signals sent at start-up are caught.
        // Formatting with the invariant culture keeps the noted text independent of the host's
        // German culture.
        Plugins.Registered["com.halvark.inmobi.InMobiPublisherSignals"] = new()
        {
            ["getInstance"] = _ => new Plugin { ["set"] = a => { told.Add(string.Create(CultureInfo.InvariantCulture, $"{a[0]}={a[1]}")); return null; }, ["clearAll"] = _ => null },
        };
        // Position 1 lies just behind the opening brace, so the settings become the first entry of
        // the object.
        using var player = new AdsPlayer(Config.Insert(1,
            """
            "publisher_signals": { "inmobi": { "server": { "acquisition_source": 7, "avg_cpm_last_10_inter": "2.5", "avg_cpm_last_10_rv": "much" },
              "client": ["session_depth_rv"] } },
            """), host, new MetaAdProvider());

        // The server's 2.5 is divided by 1000 to give 0.0025. "much" is no number and is left out,
        // so the third signal is already the client's own session depth, 0 for a new player.
        Assert.Equal(["ua_type=7", "abp_10_int=0.0025", "s_dep_rew=0"], told[..3]);
    }

    void Send(string action, string unit)
    {
        var message = new JObject { ["action"] = action, ["adunit_id"] = unit, ["network_name"] = "meta" };
        Plugins.Registered.Send("HalvarkMetaAdProviderCallbacks", "MessageFromNative", message.ToString());
        // Gives the player a short step of time to handle the message before the test goes on.
        host.Advance(0.02);
    }

    Plugin Network() => new()
    {
        ["configure"] = _ => null,
        ["isInitialized"] = _ => isReady,
        ["getInterstitialAdUnit"] = a => AdUnit((string)a[0]!),
        ["getRewardedVideoAdUnit"] = a => AdUnit((string)a[0]!),
    };

    Plugin AdUnit(string id)
    {
        // The unit only takes notes and answers token requests. Loading, showing and closing
        // happen when a test sends the matching message.
        return new()
        {
            ["requestBiddingToken"] = _ =>
            {
                // This local hides the field of the same name, which holds the server's answer.
                var answer = tokenFault == null ? "\"action\": \"OnTokenCollected\", \"token\": \"secret\"" : $"\"action\": \"OnTokenCollectionFailed\", \"error\": \"{tokenFault}\"";
                // Sent while requestBiddingToken is still running, so the caller must be ready for
                // an answer before the call returns. Token messages name the unit as adUnitId, the
                // others as adunit_id.
                Plugins.Registered.Send("HalvarkMetaAdProviderCallbacks", "MessageFromNative", $$"""{"adUnitId": "{{id}}", {{answer}}}""");
                return null;
            },
            ["requestWithBidPayload"] = Note("requestWithBidPayload"),
            ["requestWithCpmFloor"] = Note("requestWithCpmFloor"),
            ["show"] = Note("show"),
        };

        Func<object?[], object?> Note(string method) => a =>
        {
            // Arguments are joined by their ToString, which is why false appears as "False" in the
            // expected calls.
            calls.Add($"{id}.{method}({string.Join(',', a)})");
            return null;
        };
    }
}
