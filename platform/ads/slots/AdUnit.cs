using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>
/// One id of a provider, with at most one loaded advert. It takes part in all that the provider tells of its id, and passes
/// it on to its slot and to whoever shows it.
/// </summary>
public sealed class AdUnit
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
    readonly AdManager adManager;
    readonly AdProvider provider;
    readonly AdEvents source;
    int requestCount;

    public AdUnit(AdManager adManager, AdProvider provider, AdFormat format, string? tag, IAdUnitSettings settings)
    {
        (this.adManager, this.provider, Format, Tag, Settings) = (adManager, provider, format, tag, settings);
        AdUnitId = settings.AdUnitId ?? "";
        AdInfo = new(AdUnitId);
        CpmFloorProvider = new(this);

        source = provider.EventsOf(format);
        source.Loaded += HandleLoaded;
        source.FailedToLoad += HandleFailedToLoad;
        source.Expired += HandleExpired;
        source.Shown += HandleShown;
        source.Clicked += HandleClicked;
        source.Hidden += HandleHidden;
        source.FailedToDisplay += HandleFailedToDisplay;
    }

    public AdFormat Format { get; }

    public string? Tag { get; }

    public IAdUnitSettings Settings { get; }

    public CpmFloorProvider CpmFloorProvider { get; }

    public string Mediation => provider.Name;

    /// <summary>Of the slot that keeps this unit filled.</summary>
    public AdEvents SlotEvents { get; } = new();

    /// <summary>Of the show that was started last.</summary>
    public AdEvents ShowEvents { get; set; } = new();

    public string? AdSlotId { get; set; }

    /// <summary>The same for all requests that fill the slot once.</summary>
    public Func<string?> RequestSlotId { get; set; } = () => null;

    /// <summary>That of the last request.</summary>
    public string AdUnitId { get; private set; }

    /// <summary>The loaded advert, or one that is worth nothing.</summary>
    public AdInfo AdInfo { get; private set; }

    /// <summary>That of the last request.</summary>
    public float CpmFloor { get; private set; } = -1;

    /// <summary>Counts the requests of all units, over the life of the installation.</summary>
    public int FunnelId { get; private set; }

    public DateTime RequestStartedTime { get; private set; }

    public bool IsConfigured => !string.IsNullOrEmpty(Settings.AdUnitId);

    public bool IsLoading { get; private set; }

    public bool IsLoaded { get; private set; }

    /// <summary>The advert with the highest is shown first.</summary>
    public double RankingRevenue => AdInfo.Revenue * Settings.RevenueMultiplier * NetworkMultiplier;

    public string RankingRevenueDescription => Format == AdFormat.Interstitial
        ? $"{AdInfo.Revenue} * {Settings.RevenueMultiplier} * {NetworkMultiplier} ({AdInfo.NetworkName})"
        : $"{AdInfo.Revenue} * {Settings.RevenueMultiplier}";

    float NetworkMultiplier => Format == AdFormat.Interstitial
        ? adManager.Config?.NetworkRankingMultiplier?.InterstitialRankings?.GetValueOrDefault(AdInfo.NetworkName, 1) ?? 1
        : 1;

    static DateTime Now => App.Current.Clock.GetUtcNow().UtcDateTime;

    /// <summary>
    /// Answers through <see cref="SlotEvents"/>, perhaps at once. There is no answer when the unit is busy or has nothing to
    /// ask for.
    /// </summary>
    public void Request(int retryCount)
    {
        logger.Info?.Log($"Request {Format} {this}");
        if (!IsConfigured || IsLoading || IsLoaded)
        {
            logger.Info?.Log($"Request {Format} skipped: configured={IsConfigured} loading={IsLoading} loaded={IsLoaded}");
            return;
        }

        adManager.PublisherSignals.SetSignals();
        requestCount = adManager.Stats.CountRequest(Format);
        FunnelId = adManager.Stats.Lifetime.NextFunnelId();
        AdUnitId = Settings.AdUnitId!;
        CpmFloor = CpmFloorProvider.CpmFloor;
        LogEvent("Ad_Request_", new() { ["count"] = requestCount, ["retry_count"] = retryCount, ["cpm_floor"] = CpmFloor });
        RequestStartedTime = Now;
        if (!provider.Initialized) return;

        IsLoading = true;
        try
        {
            provider.Request(Format, AdUnitId, CpmFloor, Settings);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            if (IsLoading) HandleFailedToLoad(new(AdUnitId, e.Message));
        }
    }

    /// <summary>Has an advert without asking for it. For providers that make their own units.</summary>
    public void Fill(AdInfo ad)
    {
        AdInfo = ad;
        IsLoaded = true;
    }

    /// <summary>
    /// Ends when the advert is closed. True: the player has earned the reward, as with any interstitial in place of a rewarded
    /// video.
    /// </summary>
    public async Task<bool> Show()
    {
        IsLoaded = false;
        try
        {
            return await provider.Show(Format, AdUnitId) || Format == AdFormat.Interstitial;
        }
        catch (Exception e)
        {
            // The slot must look for another advert: nobody asks for one that is not offered.
            HandleFailedToDisplay(new(AdUnitId, e.Message));
            throw;
        }
    }

    /// <summary>Gives up an advert that its provider no longer has.</summary>
    public void CheckIfExpired()
    {
        if (!IsLoaded || !provider.HasExpired(Format, AdUnitId)) return;
        IsLoaded = false;
        source.Expired?.SafeInvoke(AdUnitId);
    }

    /// <summary>Hears no more of its provider.</summary>
    public void Destroy()
    {
        source.Loaded -= HandleLoaded;
        source.FailedToLoad -= HandleFailedToLoad;
        source.Expired -= HandleExpired;
        source.Shown -= HandleShown;
        source.Clicked -= HandleClicked;
        source.Hidden -= HandleHidden;
        source.FailedToDisplay -= HandleFailedToDisplay;
    }

    public override string ToString() => $"({Mediation},\"{AdUnitId}\",{Format.ShortName})";

    void HandleLoaded(AdInfo ad)
    {
        if (ad.AdUnitId != AdUnitId) return;
        AdInfo = ad;
        (IsLoading, IsLoaded) = (false, true);
        logger.Info?.Log($"Loaded {Format} {this}");
        LogEvent("Ad_Request_Success_", AnalyticsHelper.AddAdInfo(RequestResult(), ad));
        SlotEvents.Loaded?.SafeInvoke(ad);
    }

    void HandleFailedToLoad(ErrorInfo error)
    {
        if (error.AdUnit != AdUnitId) return;
        Empty();
        (IsLoading, IsLoaded) = (false, false);
        logger.Info?.Log($"Failed to load {Format} {this}");
        var payload = RequestResult();
        payload["error"] = error.Message;
        if (Format == AdFormat.Interstitial && !string.IsNullOrEmpty(error.AuctionId)) payload["auction_id"] = error.AuctionId;
        LogEvent("Ad_Request_FailedToLoad_", payload);
        SlotEvents.FailedToLoad?.SafeInvoke(error);
    }

    void HandleExpired(string id)
    {
        if (id != AdUnitId) return;
        logger.Info?.Log($"Expired {Format} {this}");
        LogEvent("Ad_Expired_", new() { ["network"] = AdInfo.NetworkName });
        Empty();
        SlotEvents.Expired?.SafeInvoke(id);
    }

    void HandleShown(AdInfo ad)
    {
        if (ad.AdUnitId == AdUnitId) ShowEvents.Shown?.SafeInvoke(ad);
    }

    void HandleClicked(AdInfo ad)
    {
        if (ad.AdUnitId == AdUnitId) ShowEvents.Clicked?.SafeInvoke(ad);
    }

    void HandleHidden(AdInfo ad)
    {
        if (ad.AdUnitId != AdUnitId) return;
        Empty();
        SlotEvents.Hidden?.SafeInvoke(ad);
        ShowEvents.Hidden?.SafeInvoke(ad);
    }

    void HandleFailedToDisplay(ErrorInfo error)
    {
        if (error.AdUnit != AdUnitId) return;
        logger.Info?.Log($"Failed to display {Format} {this}");
        Empty();
        SlotEvents.FailedToDisplay?.SafeInvoke(error);
        ShowEvents.FailedToDisplay?.SafeInvoke(error);
    }

    void Empty() => AdInfo = new(AdUnitId);

    Dictionary<string, object?> RequestResult() => new()
    {
        ["count"] = requestCount,
        ["time"] = (Now - RequestStartedTime).TotalMilliseconds,
        ["cpm_floor"] = CpmFloor,
    };

    void LogEvent(string name, Dictionary<string, object?> payload)
    {
        payload["adunit"] = AdUnitId;
        payload["adunit_tag"] = Tag;
        payload["mediation"] = Mediation;
        payload["ad_slot_id"] = AdSlotId;
        payload["funnel_id"] = FunnelId;
        payload["request_slot_id"] = RequestSlotId();
        adManager.Analytics.LogEvent(name + Format.EventSuffix, payload);
    }
}
