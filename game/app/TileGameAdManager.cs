namespace Tiles;

/// <summary>Shows the ads of the game. Without an ad network there are none to show.</summary>
public sealed class TileGameAdManager
{
    public event Action<bool>? IsShowingAdChanged;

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
}
