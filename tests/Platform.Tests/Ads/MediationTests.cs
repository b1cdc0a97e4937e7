/*
 * Checks how the ads player drives its mediation, with the test class itself standing in for both
 * IMax and IAmazonAds. The constructor installs the instance as both networks and builds the
 * player, whose start-up hands over a listener. Calls the player makes are noted as text in one
 * shared list, and a test compares that list or raises events through the listener to play the
 * part of the network. xUnit makes a new instance for each test, so the list starts empty.
 */
using Engine;
using Halvark.Ads;

namespace Halvark.Tests;

public sealed class MediationTests : IDisposable, IMax, IAmazonAds
{
    const string Config =
        """
        { "max": { "selective_init": true, "android_banner_id": "b" }, "enable_banners": true, "banner_cpm_floor": 0.5,
          "amazon": { "android_sdk_key": "secret-key", "android_interstitial_id": "ai", "android_banner_id": "ab" },
          "interstitial_adslots": { "adslots": { "a": { "adunits": [{ "adunit": { "mediation": "max", "android_adunit_id": "i", "sequential_loading_enabled": false } }] } } },
          "rewarded_video_prefetch_delay": 0, "ads_enable_interstitial_instead_rewarded": true,
          "rewarded_video_adslots": { "adslots": { "b": { "adunits": [{ "adunit": { "mediation": "max", "android_adunit_id": "r" } }] } } } }
        """;

    readonly TestHost host = new();
    readonly List<string> calls = [];
    readonly AdsPlayer player;
    IMaxListener listener = null!;

    public MediationTests()
    {
        host.Frame(0);
        (AdNetworks.Current.Max, AdNetworks.Current.Amazon) = (this, this);
        // The networks must be in place before this line, because building the player already
        // starts the mediation and requests the first adverts.
        player = new(Config, host, new MAXAdProvider());
    }

    public bool IsTablet => false;

    public void Dispose() => player.Dispose();

    [Fact]
    public void The_mediation_gets_the_settings_and_the_bids_of_others()
    {
        // The ids i, r and b reach the start because selective_init is on. Unit i switches
        // sequential_loading_enabled off and gets disable_auto_retries=false, while r leaves it
        // out and gets true. Only i has a bid here, since Config names no Amazon slot for rewarded
        // videos.
        Assert.Equal(
            "disable_b2b_ad_unit_ids=i start:i,r,b i:disable_auto_retries=false load:i i:amazon_ad_response=bid r:disable_auto_retries=true load:r", string.Join(' ', calls));
    }

    [Fact]
    public void A_rewarded_video_pays_only_when_the_mediation_says_so()
    {
        Assert.True(Watch(() =>
        {
            listener.OnRewardReceived();
            listener.OnHidden(AdFormat.RewardedVideo, new("r"));
        }));
        // Closing without OnRewardReceived before it pays nothing.
        Assert.False(Watch(() => listener.OnHidden(AdFormat.RewardedVideo, new("r"))));
        Assert.False(Watch(() => listener.OnDisplayFailed(AdFormat.RewardedVideo, "r", 5)));
        Assert.Equal("code: 5", player.Last("Ad_FailedToDisplay_Rewarded").Payload["error"]);

        bool Watch(Action end)
        {
            // A show uses up its advert, so each round loads a new one first.
            listener.OnLoaded(AdFormat.RewardedVideo, new("r") { Revenue = 0.01 });
            var show = player.Ads.ShowRewardedVideo("p");
            end();
            return host.Complete(show.Task);
        }
    }

    [Fact]
    public void An_interstitial_in_place_of_a_rewarded_video_pays_too()
    {
        listener.OnLoaded(AdFormat.Interstitial, new("i"));
        var show = player.Ads.ShowRewardedVideo("p");
        // No reward message is sent: for an interstitial that steps in, being closed is enough to
        // pay.
        listener.OnHidden(AdFormat.Interstitial, new("i"));
        Assert.True(host.Complete(show.Task));
    }

    [Fact]
    public void A_banner_is_made_anew_only_when_it_changes()
    {
        // Drops the start-up calls, so that the list holds only what the banner causes.
        calls.Clear();
        player.Ads.ShowBanner(BannerPosition.Top);
        player.Ads.HideBanner();
        player.Ads.ShowBanner(BannerPosition.Top);
        player.Ads.ShowBanner(BannerPosition.Bottom);

        // The second Top only shows the hidden banner again. Bottom differs from the position it
        // was created with, so the old banner is destroyed and the parameters, among them the 0.5
        // of banner_cpm_floor, are set once more.
        Assert.Equal(
            "b:jC7Fp=0.5 b:clips_to_bounds=true create:Top b:amazon_ad_response=bid show hide show " +
            "destroy b:jC7Fp=0.5 b:clips_to_bounds=true create:Bottom b:amazon_ad_response=bid show", string.Join(' ', calls));
    }

    [Fact]
    public void The_log_of_the_settings_holds_no_keys()
    {
        var text = AdsConfigManager.WithoutKeys(player.Ads.Config!);
        Assert.DoesNotContain("secret", text);
        Assert.Contains("\"android_interstitial_id\": \"ai\"", text);
    }

    void IMax.SetUserId(string id) { }

    void IMax.SetVerboseLogging(bool on) { }

    void IMax.SetMuted(bool on) { }

    Task IMax.InitializeSdk(IReadOnlyList<string>? adUnitIds, IMaxListener listener)
    {
        // Kept so that tests can raise the events of the network themselves.
        this.listener = listener;
        calls.Add("start:" + string.Join(',', adUnitIds!));
        return Task.CompletedTask;
    }

    void IMax.SetExtraParameter(string key, string value) => calls.Add($"{key}={value}");

    void IMax.SetExtraParameter(AdFormat? format, string adUnitId, string key, string value) => calls.Add($"{adUnitId}:{key}={value}");

    void IMax.SetLocalExtraParameter(AdFormat? format, string adUnitId, string key, object? value) => calls.Add($"{adUnitId}:{key}={value}");

    void IMax.Load(AdFormat format, string adUnitId) => calls.Add($"load:{adUnitId}");

    bool IMax.IsReady(AdFormat format, string adUnitId) => true;

    void IMax.Show(AdFormat format, string adUnitId) { }

    void IMax.CreateBanner(string adUnitId, BannerPosition position) => calls.Add($"create:{position}");

    void IMax.ShowBanner(string adUnitId) => calls.Add("show");

    void IMax.HideBanner(string adUnitId) => calls.Add("hide");

    void IMax.DestroyBanner(string adUnitId) => calls.Add("destroy");

    void IMax.ShowMediationDebugger() { }

    void IAmazonAds.Initialize(string appKey) { }

    void IAmazonAds.EnableTesting() { }

    /// <summary>
    /// The bid is there at once, so no time has to pass before it shows up in the list.
    /// </summary>
    Task<AmazonBid> IAmazonAds.RequestInterstitial(string slotId) => Task.FromResult(new AmazonBid("bid", null));

    Task<AmazonBid> IAmazonAds.RequestBanner(string slotId, int width, int height) => Task.FromResult(new AmazonBid("bid", null));
}
