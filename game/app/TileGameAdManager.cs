namespace Tiles;

/// <summary>Shows the ads of the game. Without an ad network there are only rewarded videos, and a card stands in for them.</summary>
public sealed class TileGameAdManager(TileGameFrontNavigation navigation, INetworkStateProvider networkStateProvider) : ITileGameAdManager
{
    public event Action<bool>? IsShowingAdChanged;
    public event Action<bool>? InterstitialAdWatched { add { } remove { } }
    public event Action<bool>? RewardedAdWatched;

    public bool Initialized => true;

    /// <summary>Where the settings of the ads allow one.</summary>
    public IReadOnlySet<string> Placements { get; set; } = new HashSet<string>();

    public bool IsShowingAd
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            IsShowingAdChanged?.Invoke(value);
        }
    }

    public bool HasCachedRewardedVideo => networkStateProvider.IsConnected;

    public Task<bool> ShowInterstitialAsync(string placement) => Task.FromResult(false);

    public async Task<bool> ShowRewardedVideoAsync(string placement)
    {
        if (!HasCachedRewardedVideo) return false;
        IsShowingAd = true;
        var isWatched = false;
        try
        {
            isWatched = await navigation.Push<RewardedVideoCard>().CloseTask;
        }
        finally
        {
            IsShowingAd = false;
        }

        RewardedAdWatched?.Invoke(isWatched);
        return isWatched;
    }

    public void ShowBanner(string screenName) { }

    public void HideBanner() { }
}
