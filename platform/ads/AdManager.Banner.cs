/*
 * Keeps the wish for a banner apart from what the provider is told, so that a wish made before the
 * start or during a film of the maker's own is not lost. ShowBanner notes the wish and reaches the
 * provider only when the manager is initialized, banners are enabled and nothing suppresses them.
 * Start and UnsuppressBanner later call it again for a wish still open. The provider's events come
 * back through the two handlers, which report them.
 */
using System.Globalization;
using Engine;

namespace Halvark.Ads;

/// <summary>The banner beside the game. Only the primary provider has one.</summary>
public partial class AdManager
{
    bool isBannerSuppressed;
    BannerPosition position = BannerPosition.Bottom;

    public event Action<AdWasShownEventArgs>? BannerAdWasShown;

    /// <summary>A banner is wanted and allowed.</summary>
    public bool IsShowingBanner { get; private set; }

    internal bool IsBannerWanted { get; private set; }

    /// <summary>
    /// -1 as long as there are no settings.
    /// </summary>
    float BannerCpmFloor => Config?.BannerCpmFloor ?? -1;

    /// <summary>
    /// Before the providers start the answer is Banner, so an early caller may hear something else
    /// later.
    /// </summary>
    public BannerType GetBannerType() => PrimaryProvider?.BannerType ?? BannerType.Banner;

    public void ShowBanner() => ShowBanner(position);

    /// <param name="position">The one of the settings holds over it.</param>
    public void ShowBanner(BannerPosition position)
    {
        logger.Info?.Log($"ShowBanner({position})");
        // Noted ahead of the checks, because Start looks at it once the manager is initialized.
        IsBannerWanted = true;
        this.position = position;
        if (!Initialized) return;
        if (!Config!.EnableBanners)
        {
            logger.Info?.Log("Banners are disabled");
            return;
        }

        IsShowingBanner = true;
        // 0 is no named position and leaves the choice to the caller. With Top in the settings and
        // Bottom as argument, Top is shown.
        if (!isBannerSuppressed) PrimaryProvider!.ShowBanner(Config.BannerPosition == 0 ? position : Config.BannerPosition, BannerCpmFloor);
    }

    public void HideBanner()
    {
        logger.Info?.Log("HideBanner()");
        IsBannerWanted = false;
        IsShowingBanner = false;
        // Before the start there is nothing to hide: with the wish cleared, Start shows no banner.
        if (Initialized) PrimaryProvider!.HideBanner();
    }

    /// <summary>A film of the maker's own fills the screen.</summary>
    internal void SuppressBanner()
    {
        isBannerSuppressed = true;
        if (Initialized && IsBannerWanted) PrimaryProvider!.HideBanner();
    }

    internal void UnsuppressBanner()
    {
        isBannerSuppressed = false;
        // The flag must be cleared first, as ShowBanner checks it. The last position asked for is
        // used again.
        if (Initialized && IsBannerWanted) ShowBanner();
    }

    /// <summary>
    /// Each load counts as one impression in the events, the revenue and the statistics.
    /// </summary>
    void HandleBannerLoaded(AdInfo ad)
    {
        Proxy.SetCrashMetadata("ad_type", "banner");
        Proxy.SetCrashMetadata("banner_ts", App.Current.Clock.GetUtcNow().ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture));
        Proxy.SetCrashMetadata("banner_network", ad.NetworkName);
        Proxy.SetCrashMetadata("banner_creative_id", ad.CreativeId);
        Analytics.LogEvent("Ad_Impression_Banner", AnalyticsHelper.AddAdInfo(new() { ["cpm_floor"] = BannerCpmFloor }, ad));
        TrackRevenue(ad, PrimaryProvider!.Name, "banner");
        Stats.CountBanner();
        BannerAdWasShown?.SafeInvoke(new(null, [ad]));
    }

    void HandleBannerClicked(AdInfo ad) => Analytics.LogEvent("Ad_Click_Banner", AnalyticsHelper.AddAdInfo([], ad));
}
