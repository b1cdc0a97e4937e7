/*
 * Changes the board in step with the tile animations. UseInternal announces the shuffle and notes
 * the tiles on the board; the first mid-shuffle event then has the shuffler deal the icons, and
 * the power-up completes when the last noted tile reports its end.
 */
namespace Tiles;

/// <summary>Deals new icons to all tiles on the board.</summary>
public sealed class PowerUpShuffle : BasePowerUp
{
    readonly GameEvents gameEvents;
    readonly IShuffler shuffler;
    readonly HashSet<Tile> shufflingTiles = [];
    bool isExpectingMidShuffleEvent;

    public PowerUpShuffle(PowerUpServices services, IShuffler shuffler, IGameProcess gameProcess)
        : base(services, PowerUpKinds.Shuffle)
    {
        this.shuffler = shuffler;
        gameEvents = services.GameEvents;
        gameEvents.TileAnimationMidShuffle += OnTileAnimationMidShuffle;
        gameEvents.TileAnimationCompleteShuffle += OnTileAnimationCompleteShuffle;
        gameProcess.GameStopped += _ => shufflingTiles.Clear();
    }

    public override bool CanUse() => base.CanUse() && !Board.IsEmpty;

    protected override bool UseInternal()
    {
        if (!CanUse()) return false;
        isExpectingMidShuffleEvent = true;
        shufflingTiles.Clear();
        gameEvents.InvokeBoardShuffling();
        shufflingTiles.UnionWith(Board);
        return true;
    }

    // The icons change while the tiles are turned away.
    void OnTileAnimationMidShuffle(Tile tile)
    {
        // The event comes with a single tile, but the shuffle covers the whole board, so the flag
        // lets just the first event after each use through.
        if (!isExpectingMidShuffleEvent) return;
        isExpectingMidShuffleEvent = false;
        shuffler.Shuffle(Board);
    }

    void OnTileAnimationCompleteShuffle(Tile tile)
    {
        // Remove is false for a tile that is not noted, so a repeated or late event cannot
        // complete the power-up again.
        if (shufflingTiles.Remove(tile) && shufflingTiles.Count == 0) Complete();
    }
}
