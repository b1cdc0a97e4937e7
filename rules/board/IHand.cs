namespace Tiles;

/// <summary>The tray that tapped tiles move into.</summary>
public interface IHand
{
    /// <summary>Raised with a complete set while its tiles are still held.</summary>
    event Action<Tile[]>? TilesMatched;

    /// <summary>The hand is filling up.</summary>
    event Action? WarningTriggered;

    /// <summary>The tiles held, oldest first.</summary>
    IReadOnlyList<Tile> Tiles { get; }

    /// <summary>Milliseconds of play until the first match, -1 before it.</summary>
    int TimeToMatch { get; }

    bool IsFull { get; }
    int MaxTilesCount { get; }

    void AddTile(Tile tile, bool moveImmediate = false);

    /// <summary>Takes back the newest tile, or null from an empty hand.</summary>
    Tile? RemoveLastTile();

    int GetIndexOfTile(Tile tile);
}
