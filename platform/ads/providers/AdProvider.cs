using Engine;

namespace Halvark.Ads;

/// <summary>A source of adverts: a network, a mediation between networks, or the maker's own films.</summary>
public abstract class AdProvider
{
    readonly AdEvents interstitialEvents = new(), rewardedVideoEvents = new();

    /// <summary>The settings of ad units name their provider by it.</summary>
    public abstract string Name { get; }

    /// <summary>Nothing is requested before.</summary>
    public bool Initialized { get; protected set; }

    public Action<AdInfo>? BannerAdClicked { get; set; }

    /// <summary>A banner was loaded and is seen.</summary>
    public Action<AdInfo>? BannerAdLoaded { get; set; }

    /// <summary>Units that are there without being named in the settings.</summary>
    public virtual IAdSlotLayout? InterstitialAdSlot => null;

    public virtual BannerType BannerType => BannerType.Banner;

    /// <summary>Set before <see cref="Start"/>.</summary>
    protected AdManager AdManager { get; private set; } = null!;

    public AdEvents EventsOf(AdFormat format) => format == AdFormat.Interstitial ? interstitialEvents : rewardedVideoEvents;

    /// <summary>Ends when adverts can be requested, or when it is clear that this system has none of the provider's.</summary>
    public async Task Init(AdManager adManager)
    {
        AdManager = adManager;
        Initialized = await Start();
    }

    /// <summary>
    /// Ends with exactly one message of <see cref="EventsOf"/>, loaded or failed to load, which may come at once.
    /// </summary>
    /// <param name="cpmFloor">What the advert must pay, in US dollars for a thousand; below 0: anything.</param>
    public abstract void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings);

    /// <summary>Shows a loaded advert. Ends after it was closed or failed to display, with true when the reward is earned.</summary>
    public abstract Task<bool> Show(AdFormat format, string adUnitId);

    /// <summary>Whether an advert that was loaded can no longer be shown.</summary>
    public virtual bool HasExpired(AdFormat format, string adUnitId) => false;

    public virtual void ShowBanner(BannerPosition position, float cpmFloor) { }

    public virtual void HideBanner() { }

    public virtual void ShowMediationDebugger() { }

    /// <summary>Adverts of other programs take the sound away from the game and may not give it back.</summary>
    protected static void TakeSoundBack() => App.Current.Audio.Restart();

    /// <summary>False: this system does not have what the provider needs.</summary>
    protected virtual Task<bool> Start() => Task.FromResult(true);
}
