namespace Tiles;

/// <summary>Shows the ads of the game. Without an ad network there are none to show.</summary>
public sealed class TileGameAdManager : ITileGameAdManager
{
    public event Action<bool>? IsShowingAdChanged;

    /// <summary>False while there is no ad network, and so no ad to wait for.</summary>
    public bool Initialized => false;

    /// <summary>Where the settings of the ads allow one.</summary>
    public IReadOnlySet<string> Placements { get; set; } = new HashSet<string>();

    /// <summary>True when an ad was shown.</summary>
    public Task<bool> ShowInterstitialAsync(string placement) => Task.FromResult(false);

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

    /// <summary>False while no rewarded video is loaded.</summary>
    public bool HasCachedRewardedVideo => false;

    /// <summary>True when the player watched the video to its reward.</summary>
    public Task<bool> ShowRewardedVideoAsync(string placement) => Task.FromResult(false);

    public void ShowBanner(string screenName) { }

    public void HideBanner() { }
}
