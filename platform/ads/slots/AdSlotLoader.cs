/*
 * Fills a slot by asking its units in layout order, one at a time, driven by their events. Load
 * begins or continues a pass: a failure moves on to the next unit, a success ends the pass, and a
 * pass without success leads to Retry, which waits and calls Load again. A closed, expired or
 * undisplayed advert also calls Load. The index, the fail counts and the request id carry the
 * state between these calls.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>
/// Keeps one slot filled: asks its units one after the other until one has an advert, and begins again after a pause when
/// none has.
/// </summary>
public sealed class AdSlotLoader
{
    /// <summary>Settings without a pause would ask the networks in every frame.</summary>
    const double LeastPause = 1;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
    readonly AdManager adManager;
    readonly AdFormat format;
    readonly IAdSlotLayout layout;
    readonly RequestThrottler throttler;

    /// <summary>By the id of the unit, since its last success.</summary>
    readonly Dictionary<string, int> failCounts = [];

    /// <summary>
    /// Shared by all requests until one succeeds; HandleLoaded then draws a new one.
    /// </summary>
    string requestSlotId = NewId();

    /// <summary>The unit that was asked last in this pass; -1: no pass has begun.</summary>
    int index = -1;

    bool isRetryPending;

    public AdSlotLoader(AdManager adManager, AdFormat format, string name, IAdSlotLayout layout, RequestThrottler throttler)
    {
        (this.adManager, this.format, Name, this.layout, this.throttler) = (adManager, format, name, layout, throttler);
        ReloadAdUnits();
    }

    public Action<AdInfo>? OnLoaded { get; set; }

    public string Name { get; }

    public IReadOnlyList<AdUnit> AdUnits => layout.AdUnits;

    /// <summary>Passes without success since the last advert.</summary>
    public int RetryCount { get; private set; }

    /// <summary>Does nothing while the slot is filled or being filled.</summary>
    public void Load()
    {
        if (AdUnits.Any(unit => unit.IsLoading || unit.IsLoaded)) return;
        // Only between passes, as a new list of units in the middle of one would make index point
        // elsewhere.
        if (index == -1) ReloadAdUnits();
        if (!AdUnits.Any(unit => unit.IsConfigured))
        {
            logger.Info?.Log($"Ad slot \"{Name}\" has no adunits configured");
            return;
        }

        if (AdUnits.All(HitRequestLimit))
        {
            logger.Info?.Log($"Ad slot \"{Name}\" load skipped due to all adunits hit request limit");
            index = -1;
            return;
        }

        // index stays as it is, so the next Load continues with the unit that was due.
        if (throttler.ShouldThrottle)
        {
            logger.Info?.Log($"Ad slot \"{Name}\" skipped due to memory pressure");
            adManager.Proxy.Analytics.SendAdEvent("Ad_Request_Throttled", new() { ["ad_slot_id"] = Name, ["request_slot_id"] = requestSlotId });
            return;
        }

        while (++index < AdUnits.Count)
        {
            var unit = AdUnits[index];
            var isAllowed = !HitRequestLimit(unit);
            logger.Info?.Log($"Ad slot \"{Name}\" adunit {unit} request limit ({FailCount(unit)} < {unit.Settings.RequestCountLimit}) -> {isAllowed}");
            if (!isAllowed) continue;
            // The answer may come before Request returns and call Load again from within, so
            // nothing but the return may follow.
            unit.Request(RetryCount);
            return;
        }

        // Back to -1, so the pass after the pause reloads the layout and starts with the first
        // unit.
        index = -1;
        Retry().Forget();
    }

    public void ResetRequestLimit()
    {
        logger.Info?.Log($"Reseting request limits for ad slot \"{Name}\"");
        failCounts.Clear();
    }

    async Task Retry()
    {
        if (isRetryPending) return;
        isRetryPending = true;
        // Raised first, because the timeout adds the increment RetryCount - 1 times: with period
        // 5, increment 5 and maximum 12, the pauses are 5, 10 and 12 seconds.
        RetryCount++;
        var seconds = adManager.ConfigManager.GetRetryRequestTimeout(RetryCount, Name);
        logger.Info?.Log($"Ad slot (\"{Name}\",{format.ShortName}) retry request in {seconds} seconds");
        await Wait.Seconds(Math.Max(seconds, LeastPause));
        // Cleared before Load, which may end in Retry again and would be turned away there.
        isRetryPending = false;
        Load();
    }

    void ReloadAdUnits()
    {
        layout.Reload();
        foreach (var unit in AdUnits)
        {
            unit.AdSlotId = Name;
            // A function, not a value, so the unit sees the id change after each success.
            unit.RequestSlotId = () => requestSlotId;
            // Assigned rather than added, so repeated reloads do not pile up handlers on the same
            // unit.
            unit.SlotEvents.Loaded = ad => HandleLoaded(unit, ad);
            unit.SlotEvents.FailedToLoad = _ => HandleFailedToLoad(unit);
            unit.SlotEvents.Expired = _ => Load();
            unit.SlotEvents.Hidden = _ => Load();
            unit.SlotEvents.FailedToDisplay = _ => Load();
        }
    }

    void HandleLoaded(AdUnit unit, AdInfo ad)
    {
        requestSlotId = NewId();
        index = -1;
        RetryCount = 0;
        // Only the unit that delivered starts afresh; the others keep their failures towards the
        // limit.
        failCounts.Remove(unit.AdUnitId);
        unit.CpmFloorProvider.OnLoaded();
        OnLoaded?.SafeInvoke(ad);
    }

    void HandleFailedToLoad(AdUnit unit)
    {
        unit.CpmFloorProvider.OnFailedToLoad();
        // Counted before Load, which checks the limit when it picks the next unit.
        failCounts[unit.AdUnitId] = FailCount(unit) + 1;
        Load();
    }

    int FailCount(AdUnit unit) => failCounts.GetValueOrDefault(unit.AdUnitId);

    /// <summary>
    /// -1 means no limit. With a limit of 3, a unit is passed over after its third failure in a
    /// row.
    /// </summary>
    bool HitRequestLimit(AdUnit unit) => unit.Settings.RequestCountLimit is not -1 and var limit && FailCount(unit) >= limit;

    static string NewId() => Guid.NewGuid().ToString();
}
