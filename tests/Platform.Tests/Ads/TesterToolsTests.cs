/*
 * Checks the tools for testers: fake adverts and the debug screen. Both work only for a player
 * built with isTester, and one test proves that others see neither. The tests act as a person
 * would, by finding buttons in the lasting scene, clicking them and letting the host's clock run.
 * They then look at the state of player.Ads or at what is left on the screen.
 */
using Engine;
using Halvark.Ads;

namespace Halvark.Tests;

public class TesterToolsTests
{
    /// <summary>
    /// The id is this long so that the debug screen has something to shorten. There are no
    /// interstitial slots, so a cached interstitial can only be a fake.
    /// </summary>
    static readonly string Config = $$"""{ "rewarded_video_adslots": {{AdsPlayer.Slots(AdsPlayer.Unit("ca-app-pub-1234567890"))}} }""";

    [Fact]
    public void Fake_adverts_come_first_and_pay_as_the_tester_wants()
    {
        using var player = new AdsPlayer(Config, isTester: true);
        // A real advert with a high price is ready, yet the fake must win.
        player.Load(AdFormat.RewardedVideo, "ca-app-pub-1234567890", cpm: 100);
        player.Ads.Fakes!.IsEnabled = true;

        Assert.True(Watch("Close"));
        Assert.False(Watch("CloseWithNoReward"));
        // Both count as seen, with or without the reward.
        Assert.Equal(2, player.Ads.Stats.Lifetime.RewardedVideoImpressionCount);

        bool Watch(string button)
        {
            var show = player.Ads.ShowRewardedVideo("gift");
            Assert.Equal("fake", show.AdInfo!.NetworkName);
            // The buttons need a moment to appear before one can be clicked.
            player.Host.Advance(0.1);
            player.Host.Click(Find(player, button));
            return player.Host.Complete(show.Task);
        }
    }

    [Fact]
    public void Players_who_do_not_test_see_none_of_it()
    {
        using var player = new AdsPlayer(Config);
        // The switch can be set, but without isTester it has no effect.
        player.Ads.Fakes!.IsEnabled = true;
        player.Ads.ShowDebugScreen();

        Assert.False(player.Ads.HasCachedInterstitial);
        Assert.DoesNotContain(player.Host.App.Scenes.Lasting.Root.Children, o => o.Name == "HalvarkAdsDebugScreen");
    }

    [Fact]
    public void A_fake_advert_expires_on_demand_and_comes_back()
    {
        using var player = new AdsPlayer(Config, isTester: true);
        var fakes = player.Ads.Fakes!;
        fakes.IsEnabled = true;
        fakes.Expire(AdFormat.Interstitial);
        // Expire only marks the advert. It goes after the game has been paused and resumed, and a
        // new fake follows about a second later.
        Assert.True(player.Ads.HasCachedInterstitial);

        player.Host.Pause(true);
        player.Host.Pause(false);
        player.Host.Advance(0.5);
        Assert.False(player.Ads.HasCachedInterstitial);
        player.Host.Advance(1);
        Assert.True(player.Ads.HasCachedInterstitial);
    }

    [Fact]
    public void Fake_adverts_can_be_changed_only_while_they_are_on()
    {
        using var player = new AdsPlayer(Config, isTester: true);
        player.Ads.ShowDebugScreen();
        Click("Expire fake interstitial");
        // The click had no effect, because the fakes were still off.
        Assert.False(player.Ads.Fakes!.IsExpiring(AdFormat.Interstitial));
        Click("Fake ads: off");
        Click("Expire fake interstitial");
        Assert.True(player.Ads.Fakes.IsExpiring(AdFormat.Interstitial));

        void Click(string text)
        {
            player.Host.Advance(1);
            player.Host.Click(player.Host.App.Scenes.Lasting.Root.Below<Button>().Select(button => button.Object).Single(button => button.Below<Label>().First().Text == text));
        }
    }

    [Fact]
    public void The_debug_screen_tells_what_is_loaded_and_plays_it()
    {
        using var player = new AdsPlayer(Config, isTester: true);
        player.Load(AdFormat.RewardedVideo, "ca-app-pub-1234567890");
        player.Ads.ShowDebugScreen();
        player.Host.Advance(0.1);

        // The id is cut to its "ca-" start, the first four digits and the last five: 1234567890
        // becomes 1234..67890.
        var video = Buttons().Single(button => Text(button).EndsWith("AdUnit: ca-..1234..67890\nNetwork: net"));
        player.Host.Click(video);
        Assert.True(player.Ads.IsShowingAd);
        // Six seconds outlast the film, which closes by itself.
        player.Host.Advance(6);
        Assert.False(player.Ads.IsShowingAd);

        player.Host.Click(Buttons().Single(button => Text(button) == "All rules pass: off"));
        Assert.True(InterstitialRules.BypassEnabled);
        player.Host.Click(Buttons().Single(button => Text(button) == "Close"));
        Assert.Empty(Buttons());

        player.Ads.ShowDebugScreen();
        // Escape must close the screen just as the button does; the key is handled as time moves
        // on.
        player.Host.Press(Key.Escape);
        player.Host.Advance(0.1);
        Assert.Empty(Buttons());

        // Searches the scene again at each use, so it also shows when the buttons are gone.
        IEnumerable<SceneObject> Buttons() => player.Host.App.Scenes.Lasting.Root.Below<Button>().Select(button => button.Object);

        static string Text(SceneObject button) => button.Below<Label>().First().Text;
    }

    /// <summary>
    /// Goes by the object's name, not its label. Single throws if there is no such button or more
    /// than one.
    /// </summary>
    static SceneObject Find(AdsPlayer player, string name) =>
        player.Host.App.Scenes.Lasting.Root.Below<Button>().Select(button => button.Object).Single(o => o.Name == name);
}
