namespace Halvark.Ads;

/// <summary>Loads adverts and shows them. A request that cannot be served fails at once and never throws.</summary>
public interface IAdManager : ISDKModule
{
    /// <summary>Raised before an interstitial or a rewarded video, and after it.</summary>
    event Action<AdWillBeShownEventArgs>? AdWillBeShown;

    event Action<AdWasShownEventArgs>? AdWasShown;

    event Action<AdWillBeShownEventArgs>? InterstitialWillBeShown;

    event Action<AdWasShownEventArgs>? InterstitialWasShown;

    event Action<AdWillBeShownEventArgs>? RewardedVideoWillBeShown;

    event Action<AdWasShownEventArgs>? RewardedVideoWasShown;

    event Action<AdWasShownEventArgs>? BannerAdWasShown;

    AdStats Stats { get; }

    /// <summary>Null before the start.</summary>
    AdsConfig? Config { get; }

    /// <summary>An advert fills the screen.</summary>
    bool IsShowingAd { get; }

    bool IsShowingBanner { get; }

    bool HasCachedInterstitial { get; }

    bool HasCachedRewardedVideo { get; }

    /// <summary>The ad networks tell all they do. Kept after the run.</summary>
    bool DebugLogsEnabled { get; set; }

    /// <summary>Asks all slots of the format to load.</summary>
    void RequestInterstitial();

    /// <summary>Shows one when the rules for this place of the game allow it.</summary>
    AdShowResult ShowInterstitial(string placement);

    /// <summary>Decides now. Null: there will be none.</summary>
    IDelayedAd? TryGetDelayedInterstitial(string placement);

    void RequestRewardedVideo();

    /// <summary>The player has asked for it: no rule stands against it.</summary>
    AdShowResult ShowRewardedVideo(string placement);

    IDelayedAd? TryGetDelayedRewardedVideo(string placement);

    /// <summary>Before the start has ended, the wish is kept.</summary>
    void ShowBanner();

    void HideBanner();

    BannerType GetBannerType();

    /// <summary>For players who test the game.</summary>
    void ShowDebugScreen();

    void ShowMediationDebugger();

    /// <summary>A number of the game that rules may count by.</summary>
    void RegisterCustomCounter(string key, Func<int> access);

    void UnregisterCustomCounter(string key);

    void SetUserAttribute(string key, int value);

    void SetUserAttribute(string key, float value);

    /// <summary>A rule of the game for interstitials. Its result is told to analytics under the key.</summary>
    void RegisterCustomInterstitialRestriction(string analyticsKey, Func<string, bool> isAllowed);

    void UnregisterCustomInterstitialRestriction(string analyticsKey);
}
