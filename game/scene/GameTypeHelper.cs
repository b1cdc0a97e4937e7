namespace Tiles;

/// <summary>What belongs to a game type.</summary>
public sealed record GameTypeHelper(string GameType, IPowerUpHelper PowerUpHelper, ITileIconCountProvider TileIconCountProvider);
