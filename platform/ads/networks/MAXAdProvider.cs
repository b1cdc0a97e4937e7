/*
 * Runs interstitials, rewarded videos and banners through IMax and turns its listener calls into
 * the events of AdProvider. Start must succeed first, because it sets the mediation and the Amazon
 * helper that the other methods use. A full-screen advert goes from Request through Load to
 * OnLoaded or OnLoadFailed, then from Show to OnHidden or OnDisplayFailed, where End completes the
 * task that Show returned. The banner is kept apart as one remembered id, position and floor, and
 * is rebuilt when one of these changes.
 */
using System.Globalization;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>The mediation that asks many networks and takes the best offer. It has the banners too.</summary>
sealed class MAXAdProvider : AdProvider, IMaxListener
{
    const string ClipsToBoundsKey = "clips_to_bounds";
    const string CpmFloorKey = "jC7Fp";
    const string DisableAutoRetriesKey = "disable_auto_retries";
    /// <summary>
    /// Keeps rounding noise from rebuilding the banner: floors of 1 and 1.00005 count as equal, 1
    /// and 1.01 do not.
    /// </summary>
    const float FloorTolerance = 0.0001f;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", "MAX");
    /// <summary>
    /// The shows still running, by format. Show adds an entry and End takes it out.
    /// </summary>
    readonly Dictionary<AdFormat, TaskCompletionSource<bool>> shows = [];
    /// <summary>
    /// Null until Start has found a mediation, so members that can be called earlier test
    /// Initialized first.
    /// </summary>
    IMax max = null!;
    MAXAmazonHelper amazon = null!;
    (string AdUnitId, BannerPosition Position, float CpmFloor)? banner;
    /// <summary>
    /// Cleared by Show, set by OnRewardReceived and read by End. One flag serves both formats, as
    /// the reward message names none.
    /// </summary>
    bool isRewarded;

    public override string Name => "max";

    public override BannerType BannerType => Initialized && max.IsTablet ? BannerType.BigBanner : BannerType.Banner;

    string? BannerId => AdManager.Config?.MAXSettings?.BannerId;

    public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings)
    {
        // Unless the unit's settings say otherwise, interstitials retry and rewarded videos do
        // not. The mediation's key is a "disable" switch, so the value is turned round below.
        var retries = settings.Get("retry_enabled", format == AdFormat.Interstitial);
        logger.Info?.Log($"Request {format} \"{adUnitId}\" cpm: {cpmFloor} autoretry: {retries}");
        SetFloor(format, adUnitId, cpmFloor);
        max.SetExtraParameter(format, adUnitId, DisableAutoRetriesKey, retries ? "false" : "true");
        max.Load(format, adUnitId);
        if (format == AdFormat.Interstitial) amazon.LoadInterstitial(adUnitId);
    }

    public override Task<bool> Show(AdFormat format, string adUnitId)
    {
        logger.Info?.Log($"Show {format} \"{adUnitId}\"");
        isRewarded = false;
        // Stored before the mediation is called, so that a callback arriving during the call finds
        // the task to complete.
        var show = shows[format] = new();
        max.Show(format, adUnitId);
        return show.Task;
    }

    public override bool HasExpired(AdFormat format, string adUnitId) => !max.IsReady(format, adUnitId);

    /// <summary>The same banner is shown again, unless something about it has changed.</summary>
    public override void ShowBanner(BannerPosition position, float cpmFloor)
    {
        if (!Initialized || string.IsNullOrEmpty(BannerId)) return;
        // The id is compared too, because BannerId is read afresh from the settings each time and
        // may differ from that of the banner on screen.
        var isSame = banner is { } old && old.AdUnitId == BannerId && old.Position == position && MathF.Abs(old.CpmFloor - cpmFloor) <= FloorTolerance;
        if (!isSame)
        {
            // Destroyed under the id it was created with, not under the current BannerId.
            if (banner != null) max.DestroyBanner(banner.Value.AdUnitId);
            banner = (BannerId, position, cpmFloor);
            SetFloor(null, BannerId, cpmFloor);
            max.SetExtraParameter(null, BannerId, ClipsToBoundsKey, "true");
            max.CreateBanner(BannerId, position);
            amazon.CreateBanner(BannerId, BannerType);
        }

        max.ShowBanner(BannerId);
    }

    public override void HideBanner()
    {
        if (banner != null) max.HideBanner(banner.Value.AdUnitId);
    }

    public override void ShowMediationDebugger()
    {
        if (Initialized) max.ShowMediationDebugger();
    }

    public void OnLoaded(AdFormat format, AdInfo ad) => EventsOf(format).Loaded?.SafeInvoke(ad);

    public void OnLoadFailed(AdFormat format, string adUnitId, int errorCode)
    {
        logger.Info?.Log($"Failed to load {format} \"{adUnitId}\". Error code {errorCode}");
        EventsOf(format).FailedToLoad?.SafeInvoke(new(adUnitId, $"code: {errorCode}"));
    }

    public void OnDisplayFailed(AdFormat format, string adUnitId, int errorCode)
    {
        logger.Info?.Log($"Failed to display {format} \"{adUnitId}\". Error code {errorCode}");
        // Listeners hear of the failure before End completes the task, so whoever awaits Show goes
        // on after them. OnHidden keeps the same order.
        EventsOf(format).FailedToDisplay?.SafeInvoke(new(adUnitId, $"code: {errorCode}"));
        End(format);
    }

    public void OnRevenuePaid(AdFormat format, AdInfo ad) => EventsOf(format).Shown?.SafeInvoke(ad);

    public void OnClicked(AdFormat format, AdInfo ad) => EventsOf(format).Clicked?.SafeInvoke(ad);

    public void OnHidden(AdFormat format, AdInfo ad)
    {
        EventsOf(format).Hidden?.SafeInvoke(ad);
        End(format);
    }

    public void OnRewardReceived() => isRewarded = true;

    public void OnBannerLoaded(AdInfo ad) => BannerAdLoaded?.SafeInvoke(ad);

    public void OnBannerClicked(AdInfo ad) => BannerAdClicked?.SafeInvoke(ad);

    protected override async Task<bool> Start()
    {
        // Without a mediation the provider reports that it did not start, and max and amazon stay
        // null.
        if (AdNetworks.Current.Max is not { } found) return false;
        max = found;
        // Collects the ad units whose custom data turns sequential loading off. They go to the
        // mediation as one comma-separated list, before InitializeSdk.
        var hurried = UnitsOfSettings().Where(unit => !unit.GetCustomData("sequential_loading_enabled", true)).Select(unit => unit.AdUnitId).ToArray();
        if (hurried.Length > 0) max.SetExtraParameter("disable_b2b_ad_unit_ids", string.Join(',', hurried));

        // Needs max, and must exist before the first Request or ShowBanner, both of which call it
        // without a null check.
        amazon = new(AdManager, max);
        max.SetUserId(AdManager.Proxy.AppInfo.GameServerExternalId);
        if (AdManager.DebugLogsEnabled) max.SetVerboseLogging(true);
        max.SetMuted(true);
        await max.InitializeSdk(UnitsToStart(), this);
        return true;
    }

    /// <summary>
    /// Null, unless SelectiveInit is on, lets the mediation start all units of the account.
    /// Otherwise the banner's id joins those of the slots, and empty ids are dropped.
    /// </summary>
    string[]? UnitsToStart()
    {
        if (AdManager.Config?.MAXSettings?.SelectiveInit != true) return null;
        return [.. UnitsOfSettings().Select(unit => unit.AdUnitId).Append(BannerId).Where(id => !string.IsNullOrEmpty(id)).Select(id => id!)];
    }

    /// <summary>
    /// Walks the interstitial and then the rewarded slots and keeps the units whose mediation is
    /// "max". Missing settings, slot lists or slots simply add nothing.
    /// </summary>
    IEnumerable<AdUnitData> UnitsOfSettings() => ((AdSlotsConfig?[])[AdManager.Config?.InterstitialAdSlots, AdManager.Config?.RewardedAdSlots])
        .SelectMany(slots => slots?.AdSlots?.Values.AsEnumerable() ?? [])
        .SelectMany(slot => slot?.UsableAdUnits ?? [])
        .Select(entry => entry.AdUnit!)
        .Where(unit => unit.Mediation == Name);

    void SetFloor(AdFormat? format, string adUnitId, float cpmFloor)
    {
        // A negative floor sends nothing, while 0 is sent. The invariant culture writes 1.5 with a
        // point, whatever the language of the device.
        if (cpmFloor >= 0) max.SetExtraParameter(format, adUnitId, CpmFloorKey, cpmFloor.ToString(CultureInfo.InvariantCulture));
    }

    void End(AdFormat format)
    {
        TakeSoundBack();
        // The entry is removed before the task completes, so code that continues from it may call
        // Show for this format again without losing its new entry. A second End finds nothing to
        // complete.
        if (shows.Remove(format, out var show)) show.TrySetResult(isRewarded);
    }
}
