namespace Tiles;

/// <summary>What belongs to a game type.</summary>
public sealed record GameTypeHelper(
    string GameType,
    IGameEventLogger GameEventLogger,
    IPowerUpHelper PowerUpHelper,
    ITileIconCountProvider TileIconCountProvider);
