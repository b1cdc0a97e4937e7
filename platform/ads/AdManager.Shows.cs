/*
 * Lets the game show interstitials and rewarded videos, one at a time. A show method makes an
 * AdOpportunity, checks what forbids it, and hands it to the FullScreenAds of its format, which
 * also words the refusals through Fail. BeginShow and EndShow are the two ends of a show and the
 * only places that set IsShowingAd, which the show methods ask before they start another. The
 * delayed variants return an object that holds the opportunity until the game wants it shown.
 */
namespace Halvark.Ads;

/// <summary>What fills the screen, one advert at a time.</summary>
public partial class AdManager
{
    readonly AdBlocker blocker;

    public event Action<AdWillBeShownEventArgs>? AdWillBeShown;

    public event Action<AdWasShownEventArgs>? AdWasShown;

    /// <summary>
    /// The handlers are kept by the FullScreenAds of the format, not here. The same goes for the
    /// three events below.
    /// </summary>
    public event Action<AdWillBeShownEventArgs>? InterstitialWillBeShown
    {
        add => interstitials.WillBeShown += value;
        remove => interstitials.WillBeShown -= value;
    }

    public event Action<AdWasShownEventArgs>? InterstitialWasShown
    {
        add => interstitials.WasShown += value;
        remove => interstitials.WasShown -= value;
    }

    public event Action<AdWillBeShownEventArgs>? RewardedVideoWillBeShown
    {
        add => rewardedVideos.WillBeShown += value;
        remove => rewardedVideos.WillBeShown -= value;
    }

    public event Action<AdWasShownEventArgs>? RewardedVideoWasShown
    {
        add => rewardedVideos.WasShown += value;
        remove => rewardedVideos.WasShown -= value;
    }

    public bool IsShowingAd { get; private set; }

    public bool HasCachedInterstitial => interstitials.HasCached;

    public virtual bool HasCachedRewardedVideo => rewardedVideos.HasCached;

    public void RequestInterstitial() => interstitials.Request();

    public void RequestRewardedVideo() => rewardedVideos.Request();

    public AdShowResult ShowInterstitial(string placement) => ShowInterstitial(placement, null);

    /// <param name="only">For testers: shows this unit and no other.</param>
    public AdShowResult ShowInterstitial(string placement, AdUnit? only)
    {
        // Comes before the opportunity is made, so a disabled placement creates none. The refusals
        // further down have one already.
        if (!ConfigManager.PlacementEnabled(placement)) return interstitials.Fail("Placement is not enabled");
        var opportunity = interstitials.CreateOpportunity(placement);
        // Asked before the controller, which thus decides nothing while another advert is running.
        if (IsShowingAd) return interstitials.Fail("Already showing an ad");
        if (!interstitialController.ShouldShow(opportunity)) return interstitials.Fail("ShouldShowForPlacement returned false");
        return interstitials.Show(Narrow(opportunity, only));
    }

    public AdShowResult ShowRewardedVideo(string placement) => ShowRewardedVideo(placement, null);

    /// <param name="only">For testers: shows this unit and no other.</param>
    public AdShowResult ShowRewardedVideo(string placement, AdUnit? only)
    {
        var opportunity = rewardedVideos.CreateOpportunity(placement);
        // Only a running advert is a reason to refuse here; the interstitial rules have no say in
        // rewarded videos.
        return IsShowingAd ? rewardedVideos.Fail("Already showing an ad") : rewardedVideos.Show(Narrow(opportunity, only));
    }

    public IDelayedAd? TryGetDelayedInterstitial(string placement)
    {
        var opportunity = interstitials.CreateOpportunity(placement);
        // The single & evaluates both sides, so the cache is asked even when the controller says
        // no.
        return interstitialController.ShouldShow(opportunity) & HasCachedInterstitial ? new DelayedAd(interstitials, opportunity) : null;
    }

    public IDelayedAd? TryGetDelayedRewardedVideo(string placement)
    {
        var opportunity = rewardedVideos.CreateOpportunity(placement);
        return HasCachedRewardedVideo ? new DelayedAd(rewardedVideos, opportunity) : null;
    }

    internal void BeginShow(AdFormat format, AdWillBeShownEventArgs args, Action<AdWillBeShownEventArgs>? ofFormat)
    {
        // The blocker goes up before any handler runs, so that taps are caught from the start.
        // Handlers still read IsShowingAd as false.
        blocker.Enable();
        AdWillBeShown?.SafeInvoke(args);
        ofFormat?.SafeInvoke(args);
        // Only interstitials are announced to the rules; EndShow reports both formats.
        if (format == AdFormat.Interstitial) rules.InterstitialWillBeShown(args.Placement);
        IsShowingAd = true;
    }

    /// <param name="length">Seconds that the player was away from the game.</param>
    internal void EndShow(AdFormat format, AdWasShownEventArgs args, float length, Action<AdWasShownEventArgs>? ofFormat)
    {
        // Without the finally, an exception would leave IsShowingAd true and every later show
        // would be refused. Handlers run while it is still true, so a show asked for inside one is
        // refused too.
        try
        {
            blocker.Disable();
            // Ads must hold at least one advert. Of a pair, the first gives the CPM for the
            // statistics and the last gives the network for the rules.
            Stats.CountClose(format, length, args.Ads[0].Cpm);
            rules.WasShown(format, args.Placement!, args.Ads[^1].NetworkName);
            AdWasShown?.SafeInvoke(args);
            ofFormat?.SafeInvoke(args);
        }
        finally
        {
            IsShowingAd = false;
        }
    }

    /// <summary>
    /// ToDecimal turns NaN and amounts of a million or more into 0, which a plain cast could not
    /// do.
    /// </summary>
    internal void TrackRevenue(AdInfo ad, string mediation, string type) =>
        Proxy.TrackAdRevenue(AnalyticsHelper.ToDecimal(ad.Revenue), "USD", mediation, ad.NetworkName, ad.AdUnitId, type);

    /// <summary>
    /// A narrowed opportunity has a new Id. Its constructor writes that into the same dictionary,
    /// so the events carry the new id and not the one of the opportunity passed in.
    /// </summary>
    static AdOpportunity Narrow(AdOpportunity opportunity, AdUnit? only) =>
        only == null ? opportunity : new(opportunity.Placement, opportunity.CustomAnalyticsParams, [only]);

    sealed class DelayedAd(FullScreenAds ads, AdOpportunity opportunity) : IDelayedAd
    {
        /// <summary>
        /// Uses the opportunity made when the game asked, so the id stays the same however late the
        /// show comes.
        /// </summary>
        public AdShowResult Show() => ads.Show(opportunity);
    }
}
