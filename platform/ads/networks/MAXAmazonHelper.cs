/*
 * Asks Amazon for bids and attaches each answer, or its error, to a MAX ad unit as a local extra
 * parameter. The constructor decides whether bidding is on, and MAXAdProvider then calls
 * LoadInterstitial and CreateBanner after its own load or create call. These return at once, and
 * HandOver finishes when the bid arrives.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Hands bids of Amazon to the mediation. Nothing waits for them.</summary>
sealed class MAXAmazonHelper
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
    readonly AdManager adManager;
    readonly IMax max;

    /// <summary>Null: there are no bids in this run.</summary>
    readonly IAmazonAds? amazon;

    bool hasAskedForInterstitial;

    public MAXAmazonHelper(AdManager adManager, IMax max)
    {
        (this.adManager, this.max) = (adManager, max);
        // Leaving here keeps amazon null, which turns both public methods into no-ops. Settings
        // reads adManager, so the fields must be assigned first.
        if (AdNetworks.Current.Amazon is not { } found || !IsSet(Settings?.SdkKey, "sdk key")) return;
        try
        {
            found.Initialize(Settings!.SdkKey!);
            if (adManager.DebugLogsEnabled) found.EnableTesting();
            // Assigned last, so that an exception from the set-up leaves bidding off while the
            // mediation still starts.
            amazon = found;
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    AmazonSettings? Settings => adManager.Config?.AmazonSettings;

    /// <summary>Only the first interstitial of a run is bid for.</summary>
    public void LoadInterstitial(string adUnitId)
    {
        if (amazon == null || hasAskedForInterstitial || !IsSet(Settings?.InterstitialId, "interstitial id")) return;
        // Set after the id check, so a missing id does not use up the one attempt, and before the
        // request, so a failed bid does.
        hasAskedForInterstitial = true;
        HandOver(amazon.RequestInterstitial(Settings!.InterstitialId!), AdFormat.Interstitial, adUnitId).Forget();
    }

    public void CreateBanner(string adUnitId, BannerType type)
    {
        if (amazon == null) return;
        // The type picks both the slot and the size: 320 by 50 for Banner, 728 by 90 for
        // BigBanner. The null format means a banner to IMax.
        if (type == BannerType.Banner && IsSet(Settings?.BannerId, "banner id"))
            HandOver(amazon.RequestBanner(Settings!.BannerId!, 320, 50), null, adUnitId).Forget();
        if (type == BannerType.BigBanner && IsSet(Settings?.LeaderboardId, "leaderboard id"))
            HandOver(amazon.RequestBanner(Settings!.LeaderboardId!, 728, 90), null, adUnitId).Forget();
    }

    async Task HandOver(Task<AmazonBid> request, AdFormat? format, string adUnitId)
    {
        var bid = await request;
        if (bid.Error == null) max.SetLocalExtraParameter(format, adUnitId, "amazon_ad_response", bid.Response);
        else max.SetLocalExtraParameter(format, adUnitId, "amazon_ad_error", bid.Error);
    }

    bool IsSet(string? value, string name)
    {
        if (!string.IsNullOrEmpty(value)) return true;
        logger.Warning?.Log($"Amazon {name} is null or empty");
        return false;
    }
}
