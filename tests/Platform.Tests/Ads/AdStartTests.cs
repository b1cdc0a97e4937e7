/*
 * Checks when adverts become ready and what happens when they cannot. The tests cover the wait for
 * settings on a first start, a provider that throws while starting, and a unit that has used up
 * its requests. AdsPlayer starts the platform in its constructor, so each test begins with the
 * start already under way and moves the clock from there.
 */
using Halvark.Ads;

namespace Halvark.Tests;

public class AdStartTests
{
    [Theory]
    [InlineData(null, 20)]
    [InlineData(5, 5)]
    public void The_first_start_waits_a_while_for_the_settings(int? fetchedAfter, int expected)
    {
        using var player = new AdsPlayer("{}", isFirstStart: true);
        // The 100 seconds in the background must not count as waiting. Otherwise the case without
        // settings would be ready at once instead of after 20 seconds.
        player.Host.Pause(true);
        player.Host.Advance(100);
        player.Host.Pause(false);

        var seconds = 0;
        // The limit of 60 ends the loop if the adverts never get ready, and the range check then
        // fails.
        for (; !player.Ads.Initialized && seconds < 60; seconds++)
        {
            if (seconds == fetchedAfter) SDK.RemoteConfig.NewValuesFetched([]);
            player.Host.Advance(1);
        }

        Assert.InRange(seconds, expected, expected + 1);
    }

    [Fact]
    public void A_provider_that_cannot_start_leaves_the_game_without_adverts()
    {
        using var player = new AdsPlayer("{}", provider: new BrokenProvider());
        player.Ads.ShowBanner();
        player.Ads.RequestRewardedVideo();

        Assert.False(player.Play(player.Ads.ShowRewardedVideo("p")));
        Assert.Equal("Call_Rewarded Call_Fail_NotInitialized_Rewarded", player.Events);
        // The exception is kept in the task of Init instead of reaching the caller.
        Assert.True(player.Ads.Init().IsFaulted);
    }

    [Fact]
    public void A_unit_that_failed_too_often_is_asked_again_in_the_next_session()
    {
        using var player = new AdsPlayer($$"""{ "interstitial_adslots": {{AdsPlayer.Slots(AdsPlayer.Unit("1", ", \"request_count_limit\": 1"))}} }""");
        player.Provider.DebugFailToLoad(AdFormat.Interstitial, "1");
        player.Host.Advance(60);
        _ = player.Events;
        Assert.False(player.Play());
        Assert.DoesNotContain("Request", player.Events);

        // An hour in the background begins a new session, which gives the unit its one request
        // back. The advert is still missing in the next Play, but a new request is the last event.
        player.Host.Pause(true);
        player.Host.Advance(3600);
        player.Host.Pause(false);
        player.Host.Advance(1);
        Assert.False(player.Play());
        Assert.EndsWith("Request_Interstitial", player.Events);
    }

    sealed class BrokenProvider : AdProvider
    {
        public override string Name => "dummy";

        public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings) { }

        public override Task<bool> Show(AdFormat format, string adUnitId) => Task.FromResult(false);

        protected override Task<bool> Start() => throw new InvalidOperationException("no start");
    }
}
