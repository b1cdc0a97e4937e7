namespace Tiles;

/// <summary>What a power-up button tells about its stock, or about how more can be had.</summary>
public enum PowerupStatusBadgeStates
{
    Empty,
    Plus,
    Counter,
    Locked,
    AdLoading,
    AdNoNetwork,
    AdReady,
    RedPip,
    Coins,
    Shop,
}
