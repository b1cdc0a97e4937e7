/*
 * Plays ads inside a running game and checks what they do to it: the pause, the reward, the way on
 * to the next level. A test starts an ad through the ad manager or by opening a level, lets time
 * pass, and ends it with CloseAd. The tasks returned by the manager complete only after that, so
 * the tests look at them before and after. AllowAds replaces the ad settings where an interstitial
 * has to come for certain.
 */
using Engine;
using Halvark;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

public class GameAdTests
{
    [Fact]
    public void A_film_pauses_the_game_and_pays_when_it_was_watched()
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        // The film must be loaded first, or there is nothing cached to show.
        game.WaitForAds();
        var ads = game.Get<ITileGameAdManager>();
        var paid = new List<bool>();
        ads.RewardedAdWatched += paid.Add;
        Assert.True(ads.HasCachedRewardedVideo);

        var answer = ads.ShowRewardedVideoAsync("game_lost_to_revived");
        game.Advance(3);
        Assert.True(game.Get<GamePause>().IsPaused);
        Assert.False(answer.IsCompleted);
        // A second wish while the first film runs is refused and does no harm.
        Assert.False(ads.ShowRewardedVideoAsync("game_lost_to_revived").Result);
        Assert.True(game.Get<GamePause>().IsPaused);
        // The back key is not for the game below it.
        game.Press(Key.Escape);

        game.CloseAd(2.5);
        game.Advance(0.5);
        Assert.True(answer.Result);
        Assert.IsType<GameScreen>(game.TopScreen);
        Assert.False(game.Get<GamePause>().IsPaused);
        // The refused second request reports false at once, while the first reports true only when
        // its film is closed, hence this order.
        Assert.Equal([false, true], paid);
    }

    [Fact]
    public void An_ad_that_a_tester_plays_pauses_the_game_as_well()
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.WaitForAds();
        // This call goes to the class itself and not through the interface, yet it has to pause
        // and resume in the same way.
        var shown = game.Get<TileGameAdManager>().ShowRewardedVideo("game_lost_to_revived", null);
        game.Advance(1);
        Assert.True(game.Get<GamePause>().IsPaused);
        game.CloseAd();
        game.Advance(0.5);
        Assert.Equal((true, false), (shown.Task.IsCompleted, game.Get<GamePause>().IsPaused));
    }

    /// <summary>With the rules of the built-in settings: half an hour of play, then after every third win.</summary>
    [Fact]
    public void Between_won_levels_an_ad_comes_only_now_and_then()
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        game.Advance(5);
        var ads = game.Get<ITileGameAdManager>();
        // Under the built-in rules a game that has just begun gets no interstitial, and the answer
        // is there at once.
        Assert.False(ads.ShowInterstitialAsync("game_won_to_next_level").Result);
        Assert.False(ads.ShowInterstitialAsync("game_end").Result);

        AllowAds();
        game.Advance(1);
        var shown = ads.ShowInterstitialAsync("game_won_to_next_level");
        Assert.False(shown.IsCompleted);
        game.CloseAd(2);
        game.Advance(0.5);
        Assert.True(shown.Result);
        Assert.False(ads.IsShowingAd);
    }

    [Fact]
    public void An_ad_between_two_levels_leads_on_to_the_second()
    {
        using var game = new RunningGame((_, number) => number == 42);
        AllowAds();
        game.OpenLevel();
        game.WinLevel();
        game.Click("coins_for_wins/continue");
        game.Advance(5);
        game.Click("Next");
        Assert.True(game.Get<ITileGameAdManager>().IsShowingAd);
        // The back key must not reach the game while the ad is up; level 43 still has to start
        // afterwards.
        game.Press(Key.Escape);

        game.CloseAd(2);
        game.Advance(2);
        Assert.Equal((43, true), (game.Get<IGameModel>().LevelNumber, game.Get<IGameModel>().Game!.IsActive));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_waits_for_a_player_who_leaves_the_ad_before_it_open(bool minimises)
    {
        using var game = new RunningGame((_, number) => number == 42);
        AllowAds();
        game.Get<Records>().LastLevelPlayedNumber = 41;
        game.OpenLevel();
        Assert.True(game.Get<ITileGameAdManager>().IsShowingAd);
        if (minimises) game.Minimise(60);
        else game.Advance(60);

        game.CloseAd(2);
        game.Advance(6);
        Assert.Equal(42, game.Get<IGameModel>().LevelNumber);
        // The whole stack is searched, because another screen may lie on top of the game.
        Assert.Contains(game.Screens.Stack, screen => screen is GameScreen);
    }

    /// <summary>
    /// A probability of 1 takes chance out of the two placements used here, after a win and on the
    /// way from the map into a level. SDK.RemoteConfig is static, and the tests call this once
    /// their game exists.
    /// </summary>
    static void AllowAds() => SDK.RemoteConfig.NewValuesFetched(JObject.Parse("""
        { "ad_remote_config": {
            "placements": { "game_won_to_next_level": { "interstitial_probability": 1 }, "saga_to_game": { "interstitial_probability": 1 } },
            "halvark_ads": { "interstitials": { "creatives": [{ "id": "journey", "video_url": "resources://ads/journey", "close_button_delay_time": 1 }] } } } }
        """));
}
