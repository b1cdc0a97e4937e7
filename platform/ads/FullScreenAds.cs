/*
 * Carries one advert format from its slot settings to the end of a show. InitLoaders and AddRoot
 * build the loaders. Request starts the roots alone, and a slot with a known parent is started by
 * that parent's OnLoaded through LoadAbove. To show an advert, CreateOpportunity comes first and
 * its result goes to Show, where FindLoaded checks the unit and Play runs one or two adverts
 * through PlayOne before it calls EndShow. The opportunity's parameter dictionary gathers values
 * all along this way, so the order of writes and events decides what analytics receives.
 */
using System.Globalization;
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>The adverts of one format: the slots that load them, and their way from a request of the game to the end of a show.</summary>
sealed class FullScreenAds
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
    readonly AdManager adManager;
    readonly AdFormat format;
    /// <summary>
    /// Shared by all loaders made here, so the one threshold set in ApplyConfig holds for every
    /// slot.
    /// </summary>
    readonly RequestThrottler throttler = new();
    /// <summary>
    /// The first list has every slot, the second only those that Request starts directly.
    /// </summary>
    readonly List<AdSlotLoader> loaders = [], roots = [];

    /// <summary>By placement: single interstitials until the next pair.</summary>
    readonly Dictionary<string, int> impressionsBeforePair = [];

    public FullScreenAds(AdManager adManager, AdFormat format)
    {
        (this.adManager, this.format) = (adManager, format);
        Selector = new AdUnitSelector(adManager, format);
    }

    /// <summary>
    /// Handed to BeginShow for each advert, so twice when a pair is played.
    /// </summary>
    public event Action<AdWillBeShownEventArgs>? WillBeShown;

    /// <summary>
    /// Handed to EndShow once for a whole show; a pair is told as one, with both adverts in its
    /// list.
    /// </summary>
    public event Action<AdWasShownEventArgs>? WasShown;

    /// <summary>
    /// Can be replaced. Candidates, HasCached and CreateOpportunity follow it, while HasLoadedUnit
    /// looks only at the loaders of this object.
    /// </summary>
    public IAdUnitSelector Selector { get; set; }

    /// <summary>
    /// Evaluated anew at each enumeration, so loaders added later are included.
    /// </summary>
    public IEnumerable<AdUnit> AdUnits => loaders.SelectMany(loader => loader.AdUnits);

    /// <summary>The one that would be shown first.</summary>
    public IReadOnlyList<AdUnit> Candidates => adManager.Initialized ? Selector.Select() : [];

    public bool HasCached => adManager.Initialized && Selector.HasLoaded;

    /// <summary>One of its own could be shown now.</summary>
    public bool HasLoadedUnit
    {
        get
        {
            foreach (var loader in loaders)
            {
                for (var i = 0; i < loader.AdUnits.Count; i++)
                {
                    if (loader.AdUnits[i].IsLoaded) return true;
                }
            }

            return false;
        }
    }

    static DateTimeOffset Now => App.Current.Clock.GetUtcNow();

    /// <summary>Makes the slots of the settings. A slot with a parent loads whenever that one has, and looks for a better price.</summary>
    public void InitLoaders(AdSlotsConfig? config)
    {
        if (config == null)
        {
            logger.Info?.Log($"No adslot layout for {format}s");
            return;
        }

        logger.Info?.Log($"Using server controlled {format} adslot layout");
        // Only the first fault is logged, and the set-up goes on.
        if (((IValidatable)config).Validate() is { IsError: true, Errors: [var fault, ..] }) logger.Warning?.Log($"Incorrect configuration. {fault}");

        var byName = new Dictionary<string, AdSlotLoader>();
        // A name without data gets no loader, so it cannot be found as a parent below either.
        var slots = (config.AdSlots ?? []).Where(slot => slot.Value != null).ToArray();
        // All loaders must exist before the parents are looked up, because a child may stand
        // before its parent in the settings.
        foreach (var (name, _) in slots) byName[name] = AddLoader(name, new CustomAdSlotLayout(adManager, format, name));
        foreach (var (name, slot) in slots)
        {
            var loader = byName[name];
            if (string.IsNullOrEmpty(slot!.Parent)) roots.Add(loader);
            else if (byName.TryGetValue(slot.Parent, out var parent)) parent.OnLoaded += ad => LoadAbove(ad, loader);
            else logger.Warning?.Log($"Failed to find parent adslot \"{slot.Parent}\" for adslot \"{name}\"");
        }
    }

    /// <summary>A slot of a provider's own.</summary>
    public void AddRoot(string name, IAdSlotLayout layout) => roots.Add(AddLoader(name, layout));

    public void ApplyConfig(AdsConfig config) => throttler.Threshold = config.ThrottlingThresholdOf(format);

    /// <summary>
    /// Roots only: the limit of a child is reset in LoadAbove each time its parent has loaded.
    /// </summary>
    public void ResetRequestLimits() => roots.ForEach(loader => loader.ResetRequestLimit());

    public void CheckIfExpired()
    {
        // Copied first, so that a check which changes a list of units cannot break the loop.
        foreach (var unit in roots.SelectMany(loader => loader.AdUnits).ToArray()) unit.CheckIfExpired();
    }

    /// <summary>
    /// A call before initialization is only logged. It is not kept for later.
    /// </summary>
    public void Request()
    {
        if (adManager.Initialized) roots.ForEach(loader => loader.Load());
        else logger.Warning?.Log($"Request {format} was called before initialization completed");
    }

    /// <summary>The game asks for an advert, and the units are put into their order.</summary>
    public AdOpportunity CreateOpportunity(string placement)
    {
        logger.Info?.Log($"Show {format} ({placement})");
        adManager.Stats.CountOpportunity(format);
        var parameters = new Dictionary<string, object?>();
        var units = adManager.Initialized ? Selector.Select(parameters) : [];
        LogSelection(units);
        adManager.CheckIfAdsExpired();
        return new(placement, parameters, units);
    }

    /// <summary>
    /// The reason goes to the log only; the caller gets the same result for every failure.
    /// </summary>
    public AdShowResult Fail(string reason)
    {
        logger.Warning?.Log($"Show {format} failed. Reason: {reason}");
        return AdShowResult.Fail;
    }

    /// <summary>Shows the first unit. Only that one is tried.</summary>
    public AdShowResult Show(AdOpportunity opportunity)
    {
        if (FindLoaded(opportunity, out var reason) is not { } unit) return Fail(reason);
        var ad = unit.AdInfo;
        var ads = new List<AdInfo>();
        // Play runs at once up to its first real wait, so the first advert is started before this
        // returns. The list passed to both grows when a second one follows.
        return new(true, ad, ads, Play(opportunity, unit, ads));
    }

    AdSlotLoader AddLoader(string name, IAdSlotLayout layout)
    {
        var loader = new AdSlotLoader(adManager, format, name, layout, throttler);
        loaders.Add(loader);
        return loader;
    }

    static void LoadAbove(AdInfo ad, AdSlotLoader child)
    {
        // Revenue is for one impression and the floor for a thousand: an advert worth 0.004 gives
        // a floor of 4. It must be set before Load below.
        foreach (var unit in child.AdUnits) unit.CpmFloorProvider.BaseCpmFloor = (float)ad.Revenue * 1000;
        child.ResetRequestLimit();
        child.Load();
    }

    void LogSelection(IReadOnlyList<AdUnit> units)
    {
        // Leaves early when the level is off, so that no texts are built for nothing.
        if (logger.Info is not { } info) return;
        info.Log($"Selecting {format} adunit");
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            var worth = unit.IsLoaded ? $"{unit.RankingRevenueDescription} -> {unit.RankingRevenue}" : "Not Loaded";
            info.Log($"{(i == 0 ? '>' : ' ')} \"{unit.AdSlotId}\" - {unit} {worth}");
        }
    }

    /// <summary>Tells analytics of the call. Without an advert the slots are asked for one.</summary>
    AdUnit? FindLoaded(AdOpportunity opportunity, out string reason)
    {
        var unit = opportunity.AdUnit;
        var parameters = opportunity.CustomAnalyticsParams;
        // Counts calls, not impressions: failed ones and the second of a pair raise it too.
        parameters["count"] = ++adManager.Stats.Runtime(format).ShowCount;
        parameters["placement"] = opportunity.Placement;
        parameters["funnel_id"] = unit?.FunnelId;
        LogEvent("Ad_Call_", opportunity);

        reason = "Not initialized";
        if (!adManager.Initialized)
        {
            LogEvent("Ad_Call_Fail_NotInitialized_", opportunity);
            return null;
        }

        reason = "No ad to show";
        if (unit is { IsLoaded: true }) return unit;
        // A missing unit counts as no advert, like one that is neither loaded nor loading.
        LogEvent(unit is { IsLoading: true } ? "Ad_Call_Fail_StillLoading_" : "Ad_Call_Fail_NoAdToShow_", opportunity);
        Request();
        return null;
    }

    /// <summary>Whatever happens to the advert, the player comes back into the game.</summary>
    async Task<bool> Play(AdOpportunity opportunity, AdUnit unit, List<AdInfo> ads)
    {
        var placement = opportunity.Placement;
        var start = Now;
        var result = false;
        try
        {
            var isPair = IsPair(opportunity);
            result = await PlayOne(opportunity, unit, ads);
            if (isPair)
            {
                logger.Info?.Log("Only first interstitial finished");
                // One more than the frequency, because the end of this same show takes one off
                // again. With frequency 2 the counter goes to 3, then 2, and two single shows
                // bring it to 0 for the next pair.
                if (PairFrequency(placement) is >= 0 and var frequency) impressionsBeforePair[placement] = frequency + 1;
                var second = CreateOpportunity(placement);
                // From here the time told to EndShow counts from the second advert. Its own result
                // is not used.
                start = Now;
                if (FindLoaded(second, out _) is { } next) await PlayOne(second, next, ads);
            }

            // An interstitial has done its work when it is over.
            result |= format == AdFormat.Interstitial;
        }
        catch (Exception e)
        {
            // Not thrown on, so that EndShow below is still reached.
            Log.Exception(e);
        }

        logger.Info?.Log($"Show {format} finished with result: {result}");
        if (impressionsBeforePair.GetValueOrDefault(placement) > 0) impressionsBeforePair[placement]--;
        adManager.Proxy.SetCrashMetadata("successful_creative_id", ads[^1].CreativeId);
        adManager.EndShow(format, new(placement, ads), (float)(Now - start).TotalSeconds, WasShown);
        return result;
    }

    Task<bool> PlayOne(AdOpportunity opportunity, AdUnit unit, List<AdInfo> ads)
    {
        var ad = unit.AdInfo;
        // Added before the steps that may throw, since Play reads the last entry afterwards.
        ads.Add(ad);
        adManager.BeginShow(format, new(opportunity.Placement), WillBeShown);

        AnalyticsHelper.AddAdUnit(opportunity.CustomAnalyticsParams, unit);
        adManager.Analytics.LogEvent("Ad_Cached_" + format.EventSuffix, new()
        {
            ["count"] = adManager.Stats.Runtime(format).ShowCount,
            ["funnel_id"] = unit.FunnelId,
            ["cached_adunits"] = opportunity.AdUnits.Where(cached => cached.IsLoaded).Select(Describe).ToArray(),
        });
        LogEvent("Ad_Call_Success_", opportunity);

        adManager.Proxy.SetCrashMetadata("ad_type", format.AnalyticsType);
        adManager.Proxy.SetCrashMetadata($"{format.AnalyticsType}_ts", Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture));
        adManager.Proxy.SetCrashMetadata("network", ad.NetworkName);
        adManager.Proxy.SetCrashMetadata("creative_id", ad.CreativeId);

        // Set before Show, so that no callback is missed.
        unit.ShowEvents = Watch(opportunity, unit);
        logger.Info?.Log($"Show adunit {unit}");
        return unit.Show();
    }

    /// <summary>Tells statistics and analytics what happens to the advert on the screen.</summary>
    AdEvents Watch(AdOpportunity opportunity, AdUnit unit)
    {
        // The closing time is counted from here, just before Show, in milliseconds.
        var start = Now;
        var parameters = opportunity.CustomAnalyticsParams;
        return new()
        {
            Shown = ad =>
            {
                AnalyticsHelper.AddAdInfo(parameters, ad);
                LogEvent("Ad_Impression_", opportunity);
                adManager.TrackRevenue(ad, unit.Mediation, format.RevenueType);
                adManager.Stats.CountImpression(format);
                adManager.Proxy.Analytics.SendAdEvent("Ad_Impression");
            },
            Clicked = _ =>
            {
                adManager.Stats.CountClick(format);
                LogEvent("Ad_Click_", opportunity);
            },
            Hidden = _ =>
            {
                parameters["time"] = (Now - start).TotalMilliseconds;
                LogEvent("Ad_Close_", opportunity);
            },
            FailedToDisplay = error =>
            {
                parameters["error"] = error.Message;
                LogEvent("Ad_FailedToDisplay_", opportunity);
            },
        };
    }

    /// <summary>A second interstitial follows right after the first, now and then, where the settings want it.</summary>
    bool IsPair(AdOpportunity opportunity)
    {
        // The counter starts at the frequency of the placement, and TryAdd leaves a running one
        // alone. At 0 with fewer than two units it stays 0, so the pair waits for a later show.
        if (format != AdFormat.Interstitial) return false;
        impressionsBeforePair.TryAdd(opportunity.Placement, PairFrequency(opportunity.Placement));
        var counter = impressionsBeforePair[opportunity.Placement];
        logger.Info?.Log($"Back to back interstitial counter is {counter}");
        return opportunity.AdUnits.Count >= 2 && counter == 0;
    }

    /// <summary>
    /// -1 when any part of the setting is absent. The counter then never reaches 0, and no pair
    /// comes.
    /// </summary>
    int PairFrequency(string placement) => adManager.Config?.Placements?.GetValueOrDefault(placement)?.BackToBackFrequency ?? -1;

    static Dictionary<string, object?> Describe(AdUnit unit) => new()
    {
        ["adunit"] = unit.AdInfo.AdUnitId,
        ["ad_slot_id"] = unit.AdSlotId,
        ["network"] = unit.AdInfo.NetworkName,
        ["revenue"] = AnalyticsHelper.ToDecimal(unit.AdInfo.Revenue),
        ["ranking_revenue"] = unit.RankingRevenue,
    };

    /// <summary>
    /// Passes a new dictionary, so a value added later, such as "time", does not change an event
    /// already sent.
    /// </summary>
    void LogEvent(string name, AdOpportunity opportunity) =>
        adManager.Analytics.LogEvent(name + format.EventSuffix, new(opportunity.CustomAnalyticsParams));
}
