/*
 * Brings up the advert providers and ties the settings, the rules, the analytics and the two
 * full-screen formats together. The constructor only links the parts. Init runs Start once: it
 * waits for the settings if needed, starts the providers in order, prepares the loaders, and then
 * sets Initialized, after which the first requests and a banner already wished for go out. Later
 * updates of the settings reach both formats through ApplyConfig. DependenciesReady hooks
 * CountEvent into the analytics, which feeds Stats.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Starts the providers of adverts and keeps their slots filled. What fills the screen is shown by <see cref="FullScreenAds"/>.</summary>
public partial class AdManager : IAdManager
{
    const string DebugLogsKey = "KVQ_AdManager_EnableDebugLogs";

    /// <summary>Seconds of play that the first start waits for the settings.</summary>
    const double MediationInitMaxDelay = 20;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
    readonly List<AdProvider> providers = [];
    readonly FullScreenAds interstitials, rewardedVideos;
    readonly InterstitialRules rules;
    readonly MLAdCheckInterstitialController interstitialController;
    /// <summary>
    /// Null until the first Init. Later calls get the same task, so a start that has failed stays
    /// failed for this run.
    /// </summary>
    Task? start;

    public AdManager(IProxy proxy)
    {
        // The parts are given a manager that is still being built, so their constructors must not
        // use what is assigned further down. The rules have to come before the controller that
        // takes them.
        Proxy = proxy;
        Analytics = new(this);
        ConfigManager = new(proxy);
        rules = new(this);
        interstitialController = new(this, rules);
        interstitials = new(this, AdFormat.Interstitial);
        rewardedVideos = new(this, AdFormat.RewardedVideo);
        blocker = new(this);
    }

    /// <summary>Raised while <see cref="Initialized"/> is still false.</summary>
    public event Action? InitializeCompleted;

    public bool AutoInit { get; set; } = true;

    public bool Initialized { get; private set; }

    public IProxy Proxy { get; }

    public AdStats Stats { get; } = new();

    public AdsConfig? Config => ConfigManager.Config;

    public AnalyticsHelper Analytics { get; }

    /// <summary>Null before the providers start.</summary>
    public AdProvider? PrimaryProvider => providers is [var first, ..] ? first : null;

    public bool DebugLogsEnabled
    {
        get => PreferencesEx.GetBool(DebugLogsKey);
        set => PreferencesEx.SetBool(DebugLogsKey, value);
    }

    internal AdsConfigManager ConfigManager { get; }

    /// <summary>
    /// Made at first use, at the latest when Start attaches its handlers.
    /// </summary>
    internal PublisherSignals PublisherSignals => field ??= new(this);

    internal CustomCounters CustomCounters { get; } = new();

    /// <summary>Null before the providers start.</summary>
    internal FakeAdProvider? Fakes => Find<FakeAdProvider>();

    public void DependenciesReady()
    {
        // Two sources lead to the same CountEvent: the game's pipeline and the platform's own
        // analytics.
        Proxy.Analytics.AddPostprocessors([new AnalyticsProcessor(CountEvent)], EventCategories.Global);
        Proxy.RegisterPlatformAnalyticsProcessor(CountEvent);
    }

    /// <summary>Ends when adverts can be shown. A second call starts nothing.</summary>
    public Task Init() => start ??= Start();

    public void RegisterCustomCounter(string key, Func<int> access) => CustomCounters.RegisterCustomCounter(key, access);

    public void UnregisterCustomCounter(string key) => CustomCounters.UnregisterCustomCounter(key);

    public void SetUserAttribute(string key, int value) => CustomCounters.SetUserAttribute(key, value);

    public void SetUserAttribute(string key, float value) => CustomCounters.SetUserAttribute(key, value);

    public void RegisterCustomInterstitialRestriction(string analyticsKey, Func<string, bool> isAllowed) => rules.Register(analyticsKey, isAllowed);

    public void UnregisterCustomInterstitialRestriction(string analyticsKey) => rules.Unregister(analyticsKey);

    public void ShowDebugScreen() => DebugScreen.Show(this);

    public void ShowMediationDebugger() => PrimaryProvider?.ShowMediationDebugger();

    /// <summary>
    /// Everything but Interstitial means rewarded videos, which holds because AdFormat has a
    /// private constructor and just two instances.
    /// </summary>
    internal FullScreenAds AdsOf(AdFormat format) => format == AdFormat.Interstitial ? interstitials : rewardedVideos;

    /// <summary>
    /// The first of that type in starting order; null also while the list is still empty.
    /// </summary>
    internal T? Find<T>() where T : AdProvider => providers.OfType<T>().FirstOrDefault();

    /// <summary>Null when no provider has the name that the settings tell.</summary>
    internal AdUnit? CreateAdUnit(AdFormat format, AdUnitData data, IAdUnitSettings settings)
    {
        // Names are compared exactly, so a difference in case alone ends in the warning and null.
        if (providers.Find(provider => provider.Name == data.Mediation) is { } provider) return new(this, provider, format, data.Tag, settings);
        logger.Warning?.Log($"Unsupported mediation \"{data.Mediation}\" for {format} ad unit \"{data.AdUnitId}\"");
        return null;
    }

    internal void CheckIfAdsExpired()
    {
        interstitials.CheckIfExpired();
        rewardedVideos.CheckIfExpired();
        Fakes?.CheckIfAdsExpired();
    }

    /// <summary>In the order in which they start, the primary one first.</summary>
    protected virtual IEnumerable<AdProvider> CreateProviders() =>
    [
        AdProviderFactory.Create(Config?.Mediation),
        new NativeAdProvider("google", "Google", "com.halvark.googleadprovider.GoogleAdProvider"),
        new MetaAdProvider(),
        new LiftoffAdProvider(),
        new NativeAdProvider("inmobi", "InMobi", "com.halvark.inmobiadprovider.InMobiAdProvider"),
        new NativeAdProvider("bidmachine", "BidMachine", "com.halvark.bidmachineadprovider.BidMachineAdProvider"),
        new FakeAdProvider(),
        new HalvarkAdProvider(),
    ];

    /// <summary>
    /// Nothing is caught here: an exception on the way leaves Initialized false and fails the task
    /// that Init hands out.
    /// </summary>
    async Task Start()
    {
        // The first picture does not wait for any of this.
        await Wait.EndOfFrame();
        logger.Info?.Log($"Init {PackageVersion.Version}");
        // The argument only switches the logs on. The choice is stored as a preference, so a later
        // run without the argument keeps it.
        if (!string.IsNullOrEmpty(CommandLine.Get("adlogs"))) DebugLogsEnabled = true;

        DebugScreenOverlay.Create(this);

        // The settings are the first to hear of an update, so that all others find the new ones.
        interstitialController.Init();
        Proxy.ApplicationPaused += (paused, _) =>
        {
            // Only the return to the game matters, since adverts may have run out during the
            // pause.
            if (!paused) CheckIfAdsExpired();
        };
        // Handlers run in the order in which they are attached. Clearing the signals has to come
        // before setting them, or an update would leave none.
        Proxy.RemoteConfig.Updated += ApplyConfig;
        Proxy.RemoteConfig.Updated += PublisherSignals.ClearSignals;
        Proxy.RemoteConfig.Updated += PublisherSignals.SetSignals;

        // Only the very first startup waits, for whichever ends first: the fetch or 20 seconds of
        // play. WhenAny does not throw when the fetch fails, so the start goes on regardless.
        if (Proxy.AppInfo.FirstStartup) await Task.WhenAny(Proxy.RemoteConfig.FetchingTask, Wait.GameSeconds(MediationInitMaxDelay).AsTask());
        await Wait.NextFrame();
        await StartProviders();

        Proxy.SessionStarted += () =>
        {
            interstitials.ResetRequestLimits();
            rewardedVideos.ResetRequestLimits();
        };
        interstitials.InitLoaders(Config!.InterstitialAdSlots);
        rewardedVideos.InitLoaders(Config.RewardedAdSlots);
        // Interstitials get one more root for each provider that brings its own slot; the others
        // return null and are passed over.
        foreach (var provider in providers)
        {
            if (provider.InterstitialAdSlot is { } own) interstitials.AddRoot($"{provider.Name}_interstitial", own);
        }

        // Each fake selector is handed the one it replaces. Doing this twice would wrap the
        // wrapper.
        if (Fakes is { } fakes)
        {
            interstitials.Selector = new FakeAdUnitSelector(this, AdFormat.Interstitial, fakes, interstitials.Selector);
            rewardedVideos.Selector = new FakeAdUnitSelector(this, AdFormat.RewardedVideo, fakes, rewardedVideos.Selector);
        }

        // The handler attached above hears only of later updates, so the present settings are
        // applied by hand, now that loaders and selectors are in place.
        ApplyConfig();

        InitializeCompleted?.SafeInvoke();
        // Has to be true before the ShowBanner below, which otherwise returns early. The banner
        // handlers are attached before it too, so that the first load is reported.
        Initialized = true;
        PrimaryProvider!.BannerAdClicked += HandleBannerClicked;
        PrimaryProvider.BannerAdLoaded += HandleBannerLoaded;
        // Not awaited, so Init ends without sitting out the delays before the first requests.
        RequestFirst(AdFormat.Interstitial).Forget();
        RequestFirst(AdFormat.RewardedVideo).Forget();
        if (IsBannerWanted) ShowBanner();
    }

    /// <summary>One after the other. One that fails ends the adverts of this run.</summary>
    async Task StartProviders()
    {
        // CreateProviders reads the settings to choose the primary provider, so this must follow
        // the wait for them. From here on PrimaryProvider is set, though its Init has yet to run.
        providers.AddRange(CreateProviders());
        SeedMilestones();
        var begin = App.Current.Clock.GetUtcNow();
        logger.Info?.Log("Waiting for ad provider to be initialized");
        foreach (var provider in providers) await provider.Init(this);
        Analytics.LogEvent("Ad_Manager_Initialized", new() { ["time"] = (App.Current.Clock.GetUtcNow() - begin).TotalMilliseconds });
        logger.Info?.Log("Ad provider initialized");
    }

    /// <summary>The pipeline counts impressions for its milestones, and must not begin anew after it has lost its file.</summary>
    void SeedMilestones()
    {
        // The counts come from the lifetime statistics, the total being their sum: 12
        // interstitials and 5 rewarded videos seed 12, 5 and 17.
        var (counter, lifetime) = (Proxy.Analytics.EventCounter, Stats.Lifetime);
        counter.SetEventCount("Ad_Impression_Interstitial", lifetime.InterstitialImpressionCount);
        counter.SetEventCount("Ad_Impression_Rewarded", lifetime.RewardedVideoImpressionCount);
        counter.SetEventCount("Ad_Impression", lifetime.InterstitialImpressionCount + lifetime.RewardedVideoImpressionCount);
    }

    void ApplyConfig()
    {
        interstitials.ApplyConfig(Config!);
        rewardedVideos.ApplyConfig(Config!);
    }

    /// <summary>Leaves the game's own start alone. The delay may change while it runs.</summary>
    async Task RequestFirst(AdFormat format)
    {
        // The delay is read anew every quarter of a second. If it falls from 30 to 10 seconds when
        // 12 have passed, the request goes out at the next check; a delay of 0 requests at once.
        var begin = App.Current.Clock.GetUtcNow();
        logger.Info?.Log($"Initial delay before {format} request {Config!.PrefetchDelayOf(format)} seconds");
        while ((App.Current.Clock.GetUtcNow() - begin).TotalSeconds < Config!.PrefetchDelayOf(format)) await Wait.Seconds(0.25);
        AdsOf(format).Request();
    }

    /// <summary>
    /// The argument type is accepted only to fit the handler's signature; Stats is not given it.
    /// </summary>
    void CountEvent(string name, string? argumentType, string? argumentValue, IReadOnlyDictionary<string, object?>? payload) =>
        Stats.ProcessAnalyticsEvent(name, argumentValue, payload);
}
