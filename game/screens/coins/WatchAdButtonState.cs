namespace Tiles;

/// <summary>What a button that leads to an advert tells about it.</summary>
public enum WatchAdButtonState
{
    NoIcons = 0,
    AdLoading = 1,
    NoAdNoInternet = 2,
    AdReady = 3,
}
