/*
 * Tracks which tile of a stack is uppermost as tiles come and go, and keeps IsTopTileOnStack of
 * the tiles in step. A tile's W is its slot, so it must lie below the tile count and stay the same
 * between Add and Remove.
 */
namespace Tiles;

/// <summary>The tiles of one stack cell; depth 0 is the top.</summary>
public sealed class TilesStack(int tilesCount)
{
    /// <summary>
    /// Larger than any slot, so the first tile added to an empty stack becomes the top.
    /// </summary>
    public const int EmptyStackTopTileDepth = int.MaxValue;

    readonly Tile?[] tiles = new Tile?[tilesCount];

    public int TopTileDepth { get; private set; } = EmptyStackTopTileDepth;

    public void Add(Tile tile)
    {
        var depth = tile.Position.W;
        if (tiles[depth] == tile) return;
        if (depth < TopTileDepth)
        {
            tile.IsTopTileOnStack = true;
            if (TopTileDepth != EmptyStackTopTileDepth && tiles[TopTileDepth] is { } previousTop) previousTop.IsTopTileOnStack = false;
            TopTileDepth = depth;
        }
        else
        {
            tile.IsTopTileOnStack = false;
        }
        tiles[depth] = tile;
    }

    public void Remove(Tile tile)
    {
        var depth = tile.Position.W;
        if (tiles[depth] != tile) return;
        tiles[depth] = null;
        if (depth != TopTileDepth) return;

        // The removed tile was the top, so the search can start at its depth. With tiles at 0, 1
        // and 2, removing 0 makes 1 the top.
        var next = Array.FindIndex(tiles, depth, deeper => deeper != null);
        TopTileDepth = next < 0 ? EmptyStackTopTileDepth : next;
        if (next >= 0) tiles[next]!.IsTopTileOnStack = true;
    }
}
