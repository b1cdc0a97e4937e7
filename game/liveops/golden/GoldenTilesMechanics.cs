using Engine;

namespace Tiles;

/// <summary>
/// Counts the golden tiles that are collected in a game, and chips those that lie open and are left there: at the fourth
/// other tap they are gold no more.
/// </summary>
public sealed class GoldenTilesMechanics(AppEvents appEvents) : IInitializable, IDisposable
{
    List<Tile> goldenTiles = [];

    public int CollectedGoldenTilesOnLevel { get; private set; }

    /// <summary>Still on the board, and still gold.</summary>
    public IReadOnlyList<Tile> GoldenTiles => goldenTiles;

    /// <summary>Earlier than any game counts its moves: a tile that a tap lays open is spared by that tap.</summary>
    public void Initialize() => appEvents.TileMovedToHand += OnTileCollected;

    public void Dispose() => appEvents.TileMovedToHand -= OnTileCollected;

    public void BeginLevel(IEnumerable<Tile> tiles)
    {
        CollectedGoldenTilesOnLevel = 0;
        SetGoldenTiles(tiles);
    }

    public void SetGoldenTiles(IEnumerable<Tile> tiles)
    {
        foreach (var tile in goldenTiles) tile.CollectedByDestruction -= OnTileCollectedByDestruction;
        goldenTiles = [.. tiles];
        foreach (var tile in goldenTiles) tile.CollectedByDestruction += OnTileCollectedByDestruction;
    }

    public void IncrementCollectedGoldenTilesOnLevel(int count) => CollectedGoldenTilesOnLevel += count;

    void OnTileCollectedByDestruction(Tile tile) => OnTileCollected(tile, tappedByPlayer: false);

    void OnTileCollected(Tile collected, bool tappedByPlayer)
    {
        if (collected.IsGoldenTile && goldenTiles.Remove(collected)) CollectedGoldenTilesOnLevel++;
        if (!tappedByPlayer) return;
        for (var i = goldenTiles.Count - 1; i >= 0; i--)
        {
            var tile = goldenTiles[i];
            if (!tile.IsSelectable || tile.HadTilesAboveLastMove || tile.IsOnSameStackAs(collected)) continue;
            tile.SetChippingPhase(Math.Max(0, tile.ChippingPhase - 1), shouldPlayChippingParticles: true);
            if (tile.ChippingPhase == 0) goldenTiles.RemoveAt(i);
        }
    }
}
