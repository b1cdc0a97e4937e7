/*
 * Follows adverts from the request to the close and checks what the game is told, what is reported
 * and what is counted. Tests build an AdsPlayer, load adverts by hand and run the host's clock
 * until the task of the show ends. Reading player.Events returns the events since the last
 * reading, without their Ad_ prefix, so its expected texts depend on where it was read before. Two
 * small providers at the end replace the usual one where a test needs exceptions or a record of
 * banner calls.
 */
using Halvark.Ads;

namespace Halvark.Tests;

public class ShowTests
{
    static readonly string Both = $$"""{ "interstitial_adslots": {{AdsPlayer.Slots(AdsPlayer.Unit("i"))}}, "rewarded_video_adslots": {{AdsPlayer.Slots(AdsPlayer.Unit("r"))}} }""";

    [Fact]
    public void An_interstitial_is_told_step_by_step_and_holds_the_game_until_it_is_closed()
    {
        using var player = new AdsPlayer(Both);
        // Only the interstitial is requested at the start. The reading also empties the list for
        // the long comparison below.
        Assert.Equal("Manager_Initialized Request_Interstitial", player.Events);
        player.Load(AdFormat.Interstitial, "i", cpm: 4);
        player.Provider.DebugInvokeClickedDuringShow(AdFormat.Interstitial);
        var told = new List<string>();
        player.Ads.AdWillBeShown += e => told.Add($"before {e.Placement} {player.Ads.IsShowingAd}");
        player.Ads.InterstitialWasShown += e => told.Add($"after {e.Ads[0].CreativeId} {player.Ads.IsShowingAd}");
        // A listener that throws must not stop the show, so the asserts below expect a normal
        // course.
        player.Ads.AdWasShown += _ => throw new InvalidOperationException("a listener");

        var show = player.Ads.ShowInterstitial("p");

        Assert.Equal((true, true, false), (show.WasShown, player.Ads.IsShowingAd, show.Task.IsCompleted));
        // While one advert is on, a second is refused and leaves no trace in the events compared
        // below.
        Assert.False(player.Ads.ShowRewardedVideo("p").WasShown);
        Assert.True(player.Host.Complete(show.Task));
        Assert.Equal(["before p False", "after creative True"], told);
        Assert.False(player.Ads.IsShowingAd);
        Assert.Equal(
            "Request_Success_Interstitial Call_Decision_Interstitial Call_Interstitial Cached_Interstitial Call_Success_Interstitial " +
            "Impression_Interstitial Click_Interstitial Request_Interstitial Close_Interstitial", player.Events);
        Assert.Equal((1, 1, 4.0), (player.Ads.Stats.Session.InterstitialClickCount, player.Ads.Stats.Lifetime.InterstitialImpressionCount, player.Ads.Stats.Day.InterstitialRevenues[0]));
        // The film lasts five seconds; the tenth above that leaves room for the length of a frame.
        Assert.InRange(player.Ads.Stats.Session.LastInterstitialLength, 5, 5.1f);
    }

    [Fact]
    public void Without_an_advert_the_game_goes_on_and_one_is_requested()
    {
        using var player = new AdsPlayer("""{"rewarded_video_prefetch_delay": 100, "rewarded_video_adslots": """ + AdsPlayer.Slots(AdsPlayer.Unit("r")) + "}");
        // Throws away the start-up events.
        _ = player.Events;

        Assert.False(player.Play(player.Ads.ShowRewardedVideo("p")));
        // The delay of 100 seconds has kept the unit from being requested, so the failed call
        // itself makes the request. That is why the next call reports an advert that is still
        // loading.
        Assert.Equal("Call_Rewarded Call_Fail_NoAdToShow_Rewarded Request_Rewarded", player.Events);
        Assert.False(player.Play(player.Ads.ShowRewardedVideo("p")));
        Assert.Equal("Call_Rewarded Call_Fail_StillLoading_Rewarded", player.Events);

        player.Load(AdFormat.RewardedVideo, "r");
        Assert.True(player.Ads.HasCachedRewardedVideo);
        Assert.True(player.Host.Complete(player.Ads.ShowRewardedVideo("p").Task));
    }

    [Fact]
    public void An_advert_can_be_decided_on_now_and_shown_later()
    {
        using var player = new AdsPlayer(Both);
        // With nothing loaded there is nothing to decide on, and the answer is null.
        Assert.Null(player.Ads.TryGetDelayedInterstitial("p"));
        Assert.Null(player.Ads.TryGetDelayedRewardedVideo("p"));

        player.Load(AdFormat.Interstitial, "i");
        var delayed = player.Ads.TryGetDelayedInterstitial("p")!;
        // Holding the decision starts nothing, however long it is kept; only Show does.
        player.Host.Advance(5);
        Assert.False(player.Ads.IsShowingAd);
        Assert.True(player.Play(delayed.Show()));
    }

    [Fact]
    public void A_provider_that_throws_neither_locks_the_player_in_nor_leaves_its_unit_busy()
    {
        var provider = new BrokenProvider();
        using var player = new AdsPlayer(Both, provider: provider);
        // Both requests threw. The second one proves that an exception frees the unit for another
        // try.
        player.Host.Advance(25);
        Assert.Equal(2, provider.Requests);
        provider.IsRequestBroken = false;
        // Long enough for the next try, which now loads.
        player.Host.Advance(20);
        var isOver = false;
        player.Ads.AdWasShown += _ => isOver = true;

        var show = player.Ads.ShowInterstitial("p");

        // WasShown only says that a show was begun; the task tells that it failed.
        Assert.True(show.WasShown);
        Assert.False(player.Host.Complete(show.Task));
        Assert.Equal((true, false), (isOver, player.Ads.IsShowingAd));
        Assert.Equal("no show", player.Last("Ad_FailedToDisplay_Interstitial").Payload["error"]);
        // The failed advert is gone, but the provider loads at once when asked, so a new one is
        // already here.
        Assert.True(player.Ads.HasCachedInterstitial);
        // An AdBlocker left in the scene would show that the failed advert had not been cleaned
        // up.
        Assert.DoesNotContain(player.Host.App.Scenes.Lasting.Root.Children, o => o.Name == "AdBlocker");
    }

    [Fact]
    public void An_advert_that_cannot_be_displayed_counts_as_none_and_makes_room_for_the_next()
    {
        using var player = new AdsPlayer(Both);
        player.Load(AdFormat.Interstitial, "i");
        // Holds for the next show only, since the second Play below succeeds.
        player.Provider.DebugFailedToDisplay(AdFormat.Interstitial);
        _ = player.Events;

        player.Play();

        // The replacement is requested before the failure is reported.
        Assert.Equal("Call_Decision_Interstitial Call_Interstitial Cached_Interstitial Call_Success_Interstitial Request_Interstitial FailedToDisplay_Interstitial", player.Events);
        Assert.Equal((false, 0), (player.Ads.IsShowingAd, player.Ads.Stats.Session.InterstitialImpressionCount));
        player.Load(AdFormat.Interstitial, "i");
        Assert.True(player.Play());
        Assert.Equal(1, player.Ads.Stats.Session.InterstitialImpressionCount);
    }

    [Fact]
    public void Now_and_then_two_interstitials_come_in_a_row()
    {
        // Two slots with one unit each, so that two adverts can be ready at the same time.
        using var player = new AdsPlayer(
            """{"placements": {"p": {"interstitial_probability": 1, "interstitial_back_to_back_frequency": 1}}, "interstitial_adslots": """ +
            $$"""{ "adslots": { "a": { "adunits": [{{AdsPlayer.Unit("1")}}] }, "b": { "adunits": [{{AdsPlayer.Unit("2")}}] } } } }""");

        var counts = new List<int>();
        for (var i = 0; i < 5; i++)
        {
            player.Load(AdFormat.Interstitial, "1");
            player.Load(AdFormat.Interstitial, "2");
            var show = player.Ads.ShowInterstitial("p");
            // Two films of five seconds need about ten, so 20 is ample.
            player.Host.Complete(show.Task, within: 20);
            counts.Add(show.Ads.Count);
        }

        // With a frequency of 1, a double show follows each single one, starting with a single.
        Assert.Equal([1, 2, 1, 2, 1], counts);
        Assert.False(player.Ads.IsShowingAd);
    }

    [Fact]
    public void The_other_format_may_step_in_when_it_pays_more()
    {
        using var player = new AdsPlayer(Both.Insert(1, "\"ads_enable_rewarded_instead_interstitial\": true, \"network_ranking_multiplier\": {\"interstitial\": {\"dear\": 3}}, "));
        player.Load(AdFormat.RewardedVideo, "r", cpm: 5);
        // No interstitial is loaded, so the rewarded video fills the gap.
        Assert.Equal(("r", "no_fill"), Show());

        player.Load(AdFormat.RewardedVideo, "r", cpm: 5);
        player.Load(AdFormat.Interstitial, "i", cpm: 2);
        // Both are loaded, and 5 beats 2.
        Assert.Equal(("r", "cpm"), Show());

        player.Load(AdFormat.RewardedVideo, "r", cpm: 5);
        player.Load(AdFormat.Interstitial, "i", cpm: 2, network: "dear");
        // The multiplier lifts the interstitial to 2 x 3 = 6, above 5, so nothing is swapped and
        // no reason is reported.
        Assert.Equal(("i", null), Show());

        (string, object?) Show()
        {
            var show = player.Ads.ShowInterstitial("p");
            player.Host.Complete(show.Task);
            return (show.AdInfo!.AdUnitId, player.Last("Ad_Call_Interstitial").Payload.GetValueOrDefault("swap_reason"));
        }
    }

    [Fact]
    public void Banners_wait_for_the_start_and_step_aside_for_films()
    {
        var provider = new BannerProvider();
        using var player = new AdsPlayer("""{"enable_banners": true, "banner_position": "top", "banner_cpm_floor": 2}""", provider: provider);
        player.Ads.ShowBanner();
        player.Ads.SuppressBanner();
        player.Ads.UnsuppressBanner();
        player.Ads.SuppressBanner();
        player.Ads.HideBanner();
        player.Ads.UnsuppressBanner();

        // Six calls give five entries: the last UnsuppressBanner does nothing, because HideBanner
        // has already withdrawn the wish for a banner.
        Assert.Equal("Top:2 hide Top:2 hide hide", string.Join(' ', provider.Calls));
        provider.BannerAdLoaded!(new("b"));
        Assert.Equal(1, player.Ads.Stats.Session.BannerImpressionCount);
    }

    sealed class BrokenProvider : AdProvider
    {
        public override string Name => "dummy";

        public bool IsRequestBroken { get; set; } = true;

        public int Requests { get; private set; }

        public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings)
        {
            // Counts only interstitials, so that tries for the rewarded unit do not blur the
            // number.
            if (format == AdFormat.Interstitial) Requests++;
            if (IsRequestBroken) throw new InvalidOperationException("no request");
            // Raised before Request returns, so the player must cope with an advert that loads
            // during its own call.
            EventsOf(format).Loaded!(new(adUnitId));
        }

        /// <summary>
        /// Throws in the call itself instead of returning a failed task, so awaiting alone would
        /// not catch it.
        /// </summary>
        public override Task<bool> Show(AdFormat format, string adUnitId) => throw new InvalidOperationException("no show");
    }

    sealed class BannerProvider : AdProvider
    {
        public List<string> Calls { get; } = [];

        public override string Name => "dummy";

        public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings) { }

        public override Task<bool> Show(AdFormat format, string adUnitId) => Task.FromResult(false);

        public override void ShowBanner(BannerPosition position, float cpmFloor) => Calls.Add($"{position}:{cpmFloor}");

        public override void HideBanner() => Calls.Add("hide");
    }
}
