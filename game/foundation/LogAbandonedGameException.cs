namespace Tiles;

/// <summary>The end of an abandoned game could not be logged.</summary>
public sealed class LogAbandonedGameException(Exception exception) : TileGameException(exception);
