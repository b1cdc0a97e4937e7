namespace Tiles;

/// <summary>What belongs to a game type.</summary>
public sealed record GameTypeHelper(
    string GameType,
    IGameEventLogger GameEventLogger,
    IHomeScreenTransition HomeScreenTransition,
    IGameBackgroundSpriteProvider GameBackgroundSpriteProvider,
    IGameFinishFlow GameFinishFlow,
    IPowerUpHelper PowerUpHelper,
    ITileIconProvider TileIconProvider,
    ITileIconCountProvider TileIconCountProvider);
