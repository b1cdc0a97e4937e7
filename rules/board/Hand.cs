/*
 * Keeps collected tiles in order of arrival and clears out complete sets. AddTile appends a tile,
 * then asks each matcher of the level type for a set; MatchTiles announces a set and removes it,
 * so the hand shrinks again within the same call. RemoveLastTile takes the newest tile off the
 * list and leaves the tile's state to the caller.
 */
using Engine;

namespace Tiles;

public sealed class Hand(IStopwatchesContainer stopwatchesContainer, int maxTilesCount, LevelTypeConfig levelTypeConfig) : IHand
{
    const int WarningTilesCount = 5;

    readonly List<Tile> tiles = new(maxTilesCount);

    public event Action<Tile[]>? TilesMatched;
    public event Action? WarningTriggered;

    public IReadOnlyList<Tile> Tiles => tiles;
    public int TimeToMatch { get; private set; } = -1;
    public bool IsFull => tiles.Count >= MaxTilesCount;
    public int MaxTilesCount { get; } = maxTilesCount;

    public void AddTile(Tile tile, bool moveImmediate = false)
    {
        // Magic match completes a set, so its tiles may pass through a full hand.
        if (IsFull && !tile.IsMovedByMagicMatch)
        {
            Log.Error("Hand is already full! It's not possible to add more tiles!");
            return;
        }

        tiles.Add(tile);
        // Goes before the state, because the setter of State raises StateChanged and then clears
        // this flag.
        tile.MoveImmediate = moveImmediate;
        tile.State = TileStates.InHand;

        var isMatched = false;
        foreach (var matcher in levelTypeConfig.TileMatchers)
        {
            // The loop goes on after a match, so the next matcher sees the list without the
            // removed set.
            if (matcher.GetTilesToMatch(tiles, tile) is not { } matchingTiles) continue;
            MatchTiles(matchingTiles);
            isMatched = true;
        }
        // With room for 7, a tile that matches nothing warns at 5 and 6 held, but not at 7, when
        // the hand is full.
        if (!isMatched && !IsFull && tiles.Count >= WarningTilesCount) WarningTriggered?.Invoke();
    }

    public Tile? RemoveLastTile()
    {
        if (tiles.Count == 0) return null;
        var tile = tiles[^1];
        tiles.RemoveAt(tiles.Count - 1);
        return tile;
    }

    public int GetIndexOfTile(Tile tile) => tiles.IndexOf(tile);

    void MatchTiles(Tile[] matchingTiles)
    {
        if (TimeToMatch < 0) TimeToMatch = stopwatchesContainer.GetTimeMilliseconds(StopwatchIds.Game);
        TilesMatched?.Invoke(matchingTiles);
        foreach (var tile in matchingTiles)
        {
            tiles.Remove(tile);
            tile.State = TileStates.Matched;
        }
    }
}
