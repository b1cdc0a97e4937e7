/*
 * Plays the game's own films as adverts, from files the test writes into the data folder of its
 * host. Write makes a film, Creative describes it for the settings, and Player starts the adverts
 * with them. Films must be written before Player is called, because it lets a second pass in which
 * they are made ready. The tests then move the clock, press the buttons found in the lasting
 * scene, and look at the result of the show.
 */
using Engine;
using Engine.Tests;

namespace Halvark.Tests;

public sealed class FilmTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new object for each test, so files and session counts are not
    /// carried from one test to another.
    /// </summary>
    readonly TestHost host = new(new() { ExpectsExceptions = true });

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_film_can_be_closed_after_a_while_and_pays()
    {
        Write("a", seconds: 10);
        // No file is written for "missing". It must not keep "a" from being shown.
        using var player = Player("", Creative("a", closeDelay: 3), Creative("missing", closeDelay: 0));
        var show = player.Ads.ShowRewardedVideo("gift");
        // At 2.8 seconds the delay of 3 has not passed, so only the ground can be pressed, which
        // opens the page of the advert. At 3.3 seconds the cross is there.
        host.Advance(2.8);
        Assert.Equal(["Ground"], Buttons());
        host.Click(Button("Ground"));
        Assert.Equal(["https://example.invalid/a"], host.OpenedLinks);

        host.Advance(0.5);
        host.Click(Button("Close"));
        Assert.True(host.Complete(show.Task));
        Assert.False(player.Ads.IsShowingAd);
        Assert.Empty(Buttons());
    }

    [Fact]
    public void The_back_key_closes_a_film_as_its_cross_does()
    {
        Write("a", seconds: 10);
        using var player = Player("", Creative("a", closeDelay: 3));
        var show = player.Ads.ShowRewardedVideo("gift");
        host.Advance(2.8);
        host.Press(Key.Escape);
        host.Advance(0.1);
        // The key was pressed before the delay of 3 seconds was over, so it had no effect. The
        // same key works after 3.3 seconds.
        Assert.True(player.Ads.IsShowingAd);

        host.Advance(0.5);
        host.Press(Key.Escape);
        Assert.True(host.Complete(show.Task));
    }

    [Fact]
    public void With_the_built_in_settings_a_rewarded_film_is_there_soon_after_the_start()
    {
        using var player = new AdsPlayer(AdsPlayer.BuiltInConfig.ToString(), host);
        host.Advance(11);
        Assert.True(player.Ads.HasCachedRewardedVideo);

        var show = player.Ads.ShowRewardedVideo("power_up_for_ad_no_confirmation");
        host.Advance(5.2);
        host.Click(Button("Close"));
        Assert.True(host.Complete(show.Task));
    }

    [Fact]
    public void At_its_end_a_film_can_be_closed_in_any_case()
    {
        Write("a", seconds: 2);
        // The film ends after 2 seconds, long before its delay of 100, and its end alone brings
        // the cross. The click on the ground is counted although this kind of address is not
        // opened.
        using var player = Player("", Creative("a", closeDelay: 100, page: "file:///etc/passwd"));
        var show = player.Ads.ShowInterstitial("p");
        host.Advance(2.2);
        host.Click(Button("Ground"));
        Assert.Empty(host.OpenedLinks);
        Assert.Equal(1, player.Ads.Stats.Session.InterstitialClickCount);
        host.Click(Button("Close"));
        Assert.True(host.Complete(show.Task));
    }

    [Fact]
    public void A_film_that_cannot_be_played_lets_the_player_go_on_and_is_not_offered_again()
    {
        // The file exists but holds no frames. The show must end with false, and the film must not
        // count as cached afterwards.
        host.App.Files.Write(PathOf("a"), "no film");
        using var player = Player("", Creative("a", closeDelay: 100));

        Assert.False(host.Complete(player.Ads.ShowRewardedVideo("gift").Task));
        Assert.Equal((false, false), (player.Ads.IsShowingAd, player.Ads.HasCachedRewardedVideo));
        Assert.Empty(Buttons());
    }

    [Fact]
    public void Films_come_in_turn_and_not_too_often()
    {
        Write("a", seconds: 1);
        Write("b", seconds: 1);
        Write("c", seconds: 1);
        // The limit of 3 impressions leaves the last two of the five calls without a film.
        using var player = Player("\"per_session_impression_limit\": 3, ", Creative("a", 0), Creative("b", 0), Creative("c", 0));
        var shown = new List<string?>();
        for (var i = 0; i < 5; i++)
        {
            var show = player.Ads.ShowInterstitial("p");
            // There is no AdInfo when nothing is shown, so null stands for a refused call.
            shown.Add(show.AdInfo?.CreativeId);
            host.Advance(0.5);
            if (show.WasShown) host.Click(Button("Close"));
            host.Advance(0.1);
        }

        // The rewarded video has taken the second one.
        Assert.Equal(["a", "c", "a", null, null], shown);
    }

    [Fact]
    public void Films_may_be_drawn_by_lot()
    {
        foreach (var id in (string[])["a", "b", "c"]) Write(id, seconds: 1);
        // Insert(1) puts the property right behind the opening brace. Only "b" has a probability,
        // so the lot falls on it each time and the test does not depend on chance.
        using var player = Player("\"enable_probability\": true, ", Creative("a", 0), Creative("b", 0).Insert(1, "\"probability\": 5, "), Creative("c", 0));
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal("b", player.Ads.ShowInterstitial("p").AdInfo?.CreativeId);
            host.Advance(0.5);
            host.Click(Button("Close"));
            host.Advance(0.1);
        }
    }

    [Fact]
    public void A_film_that_the_settings_no_longer_name_is_deleted_and_another_one_is_shown()
    {
        Write("a", seconds: 1);
        Write("b", seconds: 1);
        using var player = Player("", Creative("a", 0), Creative("b", 0));
        Assert.True(player.Ads.HasCachedInterstitial);

        SDK.RemoteConfig.SetLocalOverrides($$"""{ "ad_remote_config": {{Config("", Creative("b", 0))}} }""");
        SDK.RemoteConfig.NewValuesFetched([]);
        // The file of "a" is gone as soon as the new values are announced, without a frame in
        // between.
        Assert.Equal((false, true), (File.Exists(PathOf("a")), File.Exists(PathOf("b"))));

        var show = player.Ads.ShowInterstitial("p");
        host.Advance(0.5);
        host.Click(Button("Close"));
        Assert.True(host.Complete(show.Task));
        Assert.Equal("b", player.Last("Ad_Close_Interstitial").Payload["creative_id"]);
    }

    AdsPlayer Player(string more, params string[] creatives)
    {
        var player = new AdsPlayer(Config(more, creatives), host);
        host.Advance(1);
        return player;
    }

    /// <summary>
    /// The extra text stands before "creatives" and has to end with a comma. The films are listed
    /// for interstitials only, but the rewarded slot uses the same mediation and can take one of
    /// them too.
    /// </summary>
    static string Config(string more, params string[] creatives) =>
        $$"""
        { "rewarded_video_prefetch_delay": 0, "halvark_ads": { "interstitials": { {{more}} "creatives": [{{string.Join(',', creatives)}}] } },
          "rewarded_video_adslots": { "adslots": { "r": { "adunits": [{ "adunit": { "mediation": "halvark", "android_adunit_id": "own" } }] } } } }
        """;

    string Creative(string id, float closeDelay, string page = "https://example.invalid/a") =>
        $$"""{ "id": "{{id}}", "video_url": "{{PathOf(id)}}", "redirect_url": "{{page}}", "close_button_delay_time": {{closeDelay}} }""";

    string PathOf(string id) => Path.Combine(host.App.Files.DataFolder, id + ".film");

    /// <summary>
    /// The rate is one picture per second, so the number of pictures is the length of the film in
    /// seconds.
    /// </summary>
    void Write(string id, int seconds) => host.App.Files.Write(PathOf(id), Packed.Bundle(
        [("film.json", """{"rate": 1}"""), .. Enumerable.Range(0, seconds).Select(i => ($"frames/{i:00}.png", (object)Packed.Picture(9, 16, new(0, 0, 1))))]));

    SceneObject Button(string name) => host.App.Scenes.Lasting.Root.Below<Button>().Single(button => button.Object.Name == name).Object;

    /// <summary>
    /// Leaves out objects that are simply named "Button", so the result lists only the buttons of
    /// the film.
    /// </summary>
    string[] Buttons() =>
        [.. host.App.Scenes.Lasting.Root.Below<Button>().Select(button => button.Object.Name).Where(name => name != "Button")];
}
