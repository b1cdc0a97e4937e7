namespace Halvark;

/// <summary>Shows advertisements.</summary>
public interface IAdManager : ISDKModule
{
    event Action? AdWillBeShown;

    event Action? AdWasShown;

    bool IsShowingAd { get; }

    bool HasCachedInterstitial { get; }

    bool HasCachedRewardedVideo { get; }

    bool DebugLogsEnabled { get; set; }

    BannerType GetBannerType();

    /// <summary>Ends with false when there was nothing to show.</summary>
    Task<bool> ShowInterstitial(string placement);

    /// <summary>Ends with true when the player has earned the reward.</summary>
    Task<bool> ShowRewardedVideo(string placement);
}
