namespace Tiles;

/// <summary>Whether the game stands still. It does while anybody has a reason for it.</summary>
public sealed class GamePause
{
    const string AdReason = "ad_is_being_showed";

    readonly HashSet<string> pauseReasons = [];

    public GamePause(ITileGameAdManager adManager) =>
        adManager.IsShowingAdChanged += isShowingAd => SetPause(isShowingAd, AdReason);

    public event Action<bool>? IsPausedChanged;

    public bool IsPaused => pauseReasons.Count > 0;

    public void SetPause(bool isPaused, string reason)
    {
        var wasPaused = IsPaused;
        if (isPaused) pauseReasons.Add(reason);
        else pauseReasons.Remove(reason);
        if (IsPaused != wasPaused) IsPausedChanged?.Invoke(IsPaused);
    }
}
