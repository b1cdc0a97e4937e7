namespace Halvark;

/// <summary>Without an ad network there is nothing to show.</summary>
public class AdManager : IAdManager
{
    public event Action? AdWillBeShown { add { } remove { } }

    public event Action? AdWasShown { add { } remove { } }

    public bool AutoInit { get; set; } = true;

    public bool Initialized { get; private set; }

    public bool IsShowingAd => false;

    public bool HasCachedInterstitial => false;

    public bool HasCachedRewardedVideo => false;

    public bool DebugLogsEnabled { get; set; }

    public Task Init()
    {
        Logger.Log("[KVQSDK][Ads] Init");
        Initialized = true;
        return Task.CompletedTask;
    }

    public BannerType GetBannerType() => BannerType.Banner;

    public Task<bool> ShowInterstitial(string placement) => Task.FromResult(false);

    public Task<bool> ShowRewardedVideo(string placement) => Task.FromResult(false);
}
