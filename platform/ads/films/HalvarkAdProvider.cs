/*
 * Offers films from the settings as adverts, through the same load and show events as other
 * providers. Start creates the downloader and begins to fetch films; Request then picks a creative
 * whose film is on the device and keeps it by format; Show plays that one on a VideoCanvas and
 * waits until it closes. Each update of the settings drops choices that are no longer listed and
 * fetches again.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Shows the maker's own films. They are fetched ahead, so that one is there at once.</summary>
sealed class HalvarkAdProvider : AdProvider
{
    const string AdUnitId = "halvark_interstitial";
    const string NoCreative = "No valid creative selected";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", "Halvark");
    /// <summary>
    /// What Request chose, for Show to play. Show leaves the entry in place; the next Request for
    /// the format replaces it.
    /// </summary>
    readonly Dictionary<AdFormat, HalvarkCreative> selected = [];
    /// <summary>
    /// Null until Start has run, so Request and Show must come after it.
    /// </summary>
    VideoDownloader downloader = null!;
    string shownCreativeId = "null";
    /// <summary>
    /// The first counts interstitials put on the screen and returns to 0 with each new session; the
    /// second only rises, and all formats share it.
    /// </summary>
    int interstitialsThisSession, turn;

    public override string Name => "halvark";

    /// <summary>Rewarded videos are loaded only by the slots of the settings.</summary>
    public override IAdSlotLayout? InterstitialAdSlot => field ??=
        new ProxyAdSlotLayout(new AdUnit(AdManager, this, AdFormat.Interstitial, "default", new AdUnitSettings(() => Creatives.Count > 0 ? AdUnitId : "")));

    HalvarkAdsConfig.Videos? Config => AdManager.Config?.HalvarkAds?.Interstitials;

    /// <summary>
    /// Built anew from the current settings at each read. OfType drops null entries, and missing
    /// settings give an empty list.
    /// </summary>
    IReadOnlyList<HalvarkCreative> Creatives => [.. Config?.Creatives?.OfType<HalvarkCreative>() ?? []];

    public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings)
    {
        logger.Info?.Log($"Request {format} \"{adUnitId}\" cpm: {cpmFloor}");
        selected.Remove(format);
        // A limit that is missing, 0 or negative means no limit. With a limit of 3, requests fail
        // once three interstitials were shown in the session.
        if (format == AdFormat.Interstitial && Config?.PerSessionImpressionLimit is > 0 and var limit && interstitialsThisSession >= limit)
        {
            EventsOf(format).FailedToLoad?.SafeInvoke(new(adUnitId, "Session impression limit reached"));
            return;
        }

        if (SelectCreative() is not { } creative)
        {
            EventsOf(format).FailedToLoad?.SafeInvoke(new(adUnitId, "No suitable creative available"));
            return;
        }

        selected[format] = creative;
        EventsOf(format).Loaded?.SafeInvoke(AdOf(adUnitId, format == AdFormat.Interstitial ? creative.Id : shownCreativeId));
    }

    public override async Task<bool> Show(AdFormat format, string adUnitId)
    {
        var events = EventsOf(format);
        VideoCanvas? canvas = null;
        string? fault;
        try
        {
            // The settings may have changed since it was loaded.
            var creative = selected.GetValueOrDefault(format) ?? SelectCreative();
            // The choice may be gone after an update, so another is drawn; its film may be gone
            // too, which counts as a failure to display.
            if (creative == null || downloader.PathOf(creative) is not { } path)
            {
                events.FailedToDisplay?.SafeInvoke(new(adUnitId, NoCreative));
                return false;
            }

            shownCreativeId = creative.Id ?? "null";
            logger.Info?.Log($"Using creative: Id={creative.Id}, URL={creative.VideoUrl}, RedirectURL={creative.RedirectUrl}, CloseDelay={creative.CloseButtonDelayTime}");
            AdManager.SuppressBanner();
            canvas = VideoCanvas.Play(path, creative.CloseButtonDelayTime, () =>
            {
                if (!string.IsNullOrEmpty(creative.RedirectUrl)) WebLink.Open(creative.RedirectUrl);
                events.Clicked?.SafeInvoke(AdOf(adUnitId, shownCreativeId));
            });
            events.Shown?.SafeInvoke(AdOf(adUnitId, shownCreativeId));
            // Counted once it is on the screen, not when it was loaded, so a film that breaks
            // midway still uses up the limit.
            if (format == AdFormat.Interstitial) interstitialsThisSession++;
            fault = await canvas.Closed;
            // Without its path the film is no longer offered by SelectCreative.
            if (canvas.IsFilmBroken) downloader.Remove(creative.VideoUrl!);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            fault = $"Error showing {format} ad";
        }
        finally
        {
            // The canvas is null if playing never began, and already destroyed if the player
            // closed it.
            if (canvas.Exists()) canvas.Object.Destroy();
            AdManager.UnsuppressBanner();
        }

        if (fault != null) events.FailedToDisplay?.SafeInvoke(new(adUnitId, fault));
        else events.Hidden?.SafeInvoke(AdOf(adUnitId, shownCreativeId));
        return fault == null;
    }

    protected override Task<bool> Start()
    {
        downloader = new(AdManager.Proxy);
        AdManager.Proxy.RemoteConfig.Updated += () =>
        {
            // Loops over a copy, because entries are removed on the way.
            foreach (var (format, creative) in selected.ToArray())
            {
                if (Creatives.All(current => current.Id != creative.Id)) selected.Remove(format);
            }

            downloader.Fetch(Creatives);
        };
        AdManager.Proxy.SessionStarted += () => interstitialsThisSession = 0;
        downloader.Fetch(Creatives);
        return base.Start();
    }

    /// <summary>One whose film is there: in turn, or by lot.</summary>
    HalvarkCreative? SelectCreative()
    {
        HalvarkCreative[] available = [.. Creatives.Where(creative => downloader.PathOf(creative) != null)];
        if (available.Length == 0) return null;
        // In turn: with three films, turns 0, 1, 2 and 3 give films 0, 1, 2 and 0.
        if (!Config!.EnableProbability) return available[turn++ % available.Length];

        // The probabilities are weights and need not add up to 1. With weights 1 and 3, a random
        // 0.5 gives 2; minus 1 leaves 1, minus 3 goes below 0, so the second is chosen.
        var drawn = App.Current.Random.NextSingle() * available.Sum(creative => creative.Probability);
        foreach (var creative in available)
        {
            drawn -= creative.Probability;
            if (drawn <= 0) return creative;
        }

        // Rounding can leave a tiny rest above 0 after the last subtraction; the last film takes
        // it.
        return available[^1];
    }

    AdInfo AdOf(string adUnitId, string? creativeId) => new(adUnitId) { NetworkName = Name, CreativeId = creativeId };
}
