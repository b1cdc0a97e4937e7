/*
 * Plays the part of an ad network with one unit for interstitials and one for rewarded videos.
 * Start creates both units, and must have run before they are asked for, since the lookup throws
 * for a missing format. Loading only raises the Loaded event with made-up ad data; showing opens a
 * FakeAdScreen and waits for it to close. Units are created and filled whether or not fake ads are
 * on: the selector checks IsOn before it offers them.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Lets testers see adverts without any network. Its two units go before all others while fake ads are on.</summary>
sealed class FakeAdProvider : AdProvider
{
    const string EnabledKey = "KVQ_AdManager_FakeAds_Enabled";
    const string AutoLoadKey = "KVQ_AdManager_FakeAds_AutoLoad";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", "Fake");
    readonly Dictionary<AdFormat, AdUnit> adUnits = [];
    readonly Dictionary<AdFormat, string> placements = [];
    /// <summary>
    /// Holds a format from Expire until HasExpired next asks about it.
    /// </summary>
    readonly HashSet<AdFormat> expiring = [];

    public override string Name => "fake";

    /// <summary>Only for players who test the game.</summary>
    public bool IsOn => IsEnabled && AdManager.Proxy.AppInfo.DebugMode;

    public bool IsEnabled
    {
        get => PreferencesEx.GetBool(EnabledKey);
        set => PreferencesEx.SetBool(EnabledKey, value);
    }

    /// <summary>There is always an advert.</summary>
    public bool AutoLoad
    {
        get => PreferencesEx.GetBool(AutoLoadKey, true);
        set
        {
            PreferencesEx.SetBool(AutoLoadKey, value);
            // Switching off leaves adverts that are already loaded as they are; switching on loads
            // both formats at once.
            if (!value) return;
            Load(AdFormat.Interstitial);
            Load(AdFormat.RewardedVideo);
        }
    }

    public AdUnit AdUnitOf(AdFormat format) => adUnits[format];

    public bool IsExpiring(AdFormat format) => expiring.Contains(format);

    /// <summary>The advert is given up at the next look, as when the player returns to the game.</summary>
    public void Expire(AdFormat format) => expiring.Add(format);

    public void Load(AdFormat format)
    {
        if (adUnits[format].IsLoaded) logger.Info?.Log($"The {format} adunit is already loaded");
        else EventsOf(format).Loaded?.SafeInvoke(AdOf(format));
    }

    public void CheckIfAdsExpired()
    {
        foreach (var unit in adUnits.Values) unit.CheckIfExpired();
    }

    public override bool HasExpired(AdFormat format, string adUnitId)
    {
        // Remove tests and clears the mark in one step, so one call of Expire makes one advert
        // expire.
        if (!expiring.Remove(format)) return false;
        logger.Info?.Log($"The {format} adunit \"{adUnitId}\" has expired");
        LoadAgain(format).Forget();
        return true;
    }

    public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings)
    {
        // With automatic loading off, a request stays unanswered until the tester presses the load
        // button.
        if (AutoLoad) Load(format);
    }

    public override async Task<bool> Show(AdFormat format, string adUnitId)
    {
        var (events, ad) = (EventsOf(format), AdOf(format));
        var screen = FakeAdScreen.Show(format, placements.GetValueOrDefault(format, "No Data"), () => events.Clicked?.SafeInvoke(ad));
        events.Shown?.SafeInvoke(ad);
        // True for the plain close button; false for closing without reward or when the screen is
        // destroyed some other way.
        var isRewarded = await screen.Closed;
        events.Hidden?.SafeInvoke(ad);
        if (AutoLoad) Load(format);
        return isRewarded;
    }

    protected override Task<bool> Start()
    {
        foreach (var format in (AdFormat[])[AdFormat.Interstitial, AdFormat.RewardedVideo])
        {
            var unit = new AdUnit(AdManager, this, format, "default", new AdUnitSettings(() => AdOf(format).AdUnitId));
            if (AutoLoad) unit.Fill(AdOf(format));
            adUnits[format] = unit;
        }

        // Show is not told the placement, so it is noted here beforehand; without a note the
        // screen says "No Data".
        AdManager.InterstitialWillBeShown += e => placements[AdFormat.Interstitial] = e.Placement;
        AdManager.RewardedVideoWillBeShown += e => placements[AdFormat.RewardedVideo] = e.Placement;
        return base.Start();
    }

    async Task LoadAgain(AdFormat format)
    {
        await Wait.GameSeconds(1);
        // Asked after the wait, so that switching automatic loading off within that second still
        // counts.
        if (AutoLoad) Load(format);
    }

    static AdInfo AdOf(AdFormat format) =>
        new($"fake_{format.AnalyticsType}_adunit") { NetworkName = "fake", CreativeId = $"fake_{format.AnalyticsType}_creative" };
}
