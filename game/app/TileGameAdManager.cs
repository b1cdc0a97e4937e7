using Halvark;
using Halvark.Ads;

namespace Tiles;

/// <summary>The ads of the game. While one is shown the game is paused and silent, and whatever fails, it goes on.</summary>
public sealed class TileGameAdManager() : AdManager(new PlatformProxy()), ITileGameAdManager
{
    IRecords records = null!;
    INetworkStateProvider networkStateProvider = null!;
    bool isShowingAd;
    bool isGameWaiting;

    public event Action<bool>? InterstitialAdWatched;
    public event Action<bool>? RewardedAdWatched;
    public event Action<bool>? IsShowingAdChanged;

    /// <summary>Also true while it is decided whether there will be one.</summary>
    public new bool IsShowingAd
    {
        get => isShowingAd;
        set
        {
            if (value == isShowingAd) return;
            isShowingAd = value;
            IsShowingAdChanged?.Invoke(value);
        }
    }

    public override bool HasCachedRewardedVideo => Initialized && base.HasCachedRewardedVideo;

    /// <summary>A new player is left alone until a level has been played.</summary>
    bool IsInterstitialAllowed => networkStateProvider.IsConnected && (!SDK.Stats.FirstStartup || records.LastLevelPlayedNumber > 0);

    public void Inject(IRecords records, INetworkStateProvider networkStateProvider, GameStatsProvider stats)
    {
        (this.records, this.networkStateProvider) = (records, networkStateProvider);

        // Testers also show adverts that the game has not asked for.
        AdWillBeShown += _ => IsShowingAd = true;
        AdWasShown += _ => IsShowingAd = isGameWaiting;
        RegisterCustomCounter("wins", () => stats.GamesWon);
    }

    public bool IsPlacement(string placement) => Config?.Placements?.ContainsKey(placement) == true;

    public async Task<bool> ShowInterstitialAsync(string placement)
    {
        var isShown = await Show(() => IsInterstitialAllowed || placement == Placements.AlwaysShow ? ShowInterstitial(placement).Task : Task.FromResult(false));
        if (isShown) InterstitialAdWatched?.Invoke(true);
        return isShown;
    }

    public async Task<bool> ShowRewardedVideoAsync(string placement)
    {
        var isWatched = await Show(() => ShowRewardedVideo(placement).Task);
        RewardedAdWatched?.Invoke(isWatched);
        return isWatched;
    }

    public void ShowBanner(string screenName)
    {
        if (IsBannerAllowed(screenName)) ShowBanner();
    }

    static bool IsBannerAllowed(string screenName) => screenName == TileGameAnalytics.GameScreenName;

    /// <summary>A request that comes while an ad is on the screen is refused, and must not wake the game below it.</summary>
    async Task<bool> Show(Func<Task<bool>> show)
    {
        if (IsShowingAd) return await show();
        IsShowingAd = isGameWaiting = true;
        try
        {
            return await show();
        }
        finally
        {
            IsShowingAd = isGameWaiting = false;
        }
    }
}
