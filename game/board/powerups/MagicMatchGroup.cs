namespace Tiles;

/// <summary>The tiles of one icon, as magic match looks at them.</summary>
public sealed class MagicMatchGroup
{
    readonly List<Tile> tilesInHand = [];
    readonly List<Tile> tilesSelectable = [];
    readonly List<Tile> tilesInvisible = [];

    public bool HasTiles => tilesInHand.Count + tilesSelectable.Count + tilesInvisible.Count > 0;

    public void AddTile(Tile tile) =>
        (tile.State == TileStates.InHand ? tilesInHand : tile.HasTilesAbove ? tilesInvisible : tilesSelectable).Add(tile);

    /// <summary>The highest layer with one of the tiles, -1 when all are in the hand.</summary>
    public int GetMaxLayer() => tilesSelectable.Concat(tilesInvisible).Select(tile => tile.Position.Z).DefaultIfEmpty(-1).Max();

    /// <summary>Chooses so many uncovered and covered tiles, if exactly the given number is in the hand.</summary>
    public bool TryMatch((int inHand, int selectable, int invisible) counts, List<Tile> tiles)
    {
        tiles.Clear();
        if (tilesInHand.Count != counts.inHand || tilesSelectable.Count < counts.selectable || tilesInvisible.Count < counts.invisible) return false;
        tiles.AddRange(tilesSelectable.Take(counts.selectable));
        tiles.AddRange(tilesInvisible.Take(counts.invisible));
        return true;
    }

    public void Clear()
    {
        tilesInHand.Clear();
        tilesSelectable.Clear();
        tilesInvisible.Clear();
    }
}
