namespace Tiles;

/// <summary>Ads as the game sees them. A false answer means that there was none, and the flow goes on.</summary>
public interface ITileGameAdManager
{
    event Action<bool>? IsShowingAdChanged;

    event Action<bool>? InterstitialAdWatched;

    /// <summary>After every rewarded video, with true when it was watched to its reward.</summary>
    event Action<bool>? RewardedAdWatched;

    /// <summary>False until the ad networks can be asked.</summary>
    bool Initialized { get; }

    /// <summary>The game is paused and silent meanwhile.</summary>
    bool IsShowingAd { get; }

    /// <summary>False while no rewarded video is loaded.</summary>
    bool HasCachedRewardedVideo { get; }

    /// <summary>Whether the settings of the ads know this place of the game.</summary>
    bool IsPlacement(string placement);

    /// <summary>True when an ad was shown.</summary>
    Task<bool> ShowInterstitialAsync(string placement);

    /// <summary>True when the player watched the video to its reward.</summary>
    Task<bool> ShowRewardedVideoAsync(string placement);

    void ShowBanner(string screenName);

    void HideBanner();
}
