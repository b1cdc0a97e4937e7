namespace Tiles;

/// <summary>What the card of a piece tells about the advert that opens it.</summary>
public enum AdIconState
{
    OldIcons = 0,
    NoNetwork = 1,
    AdLoading = 2,
    AdReady = 3,
}
