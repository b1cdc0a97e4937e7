/*
 * Tests how the board tracks which tiles can be taken as tiles come and go. Adding or removing a
 * tile updates those it covers, on lower layers and deeper in the same stack. Stacks must be
 * announced with InitializeStacks before their tiles are added.
 */
using Engine;

namespace Tiles.Tests;

public class BoardTests
{
    readonly TestTiles tiles = new();
    readonly Board board = new();

    [Fact]
    public void Taking_a_tile_frees_what_only_it_covered()
    {
        var (alone, shared) = (tiles.At(0, 0, 0), tiles.At(1, 0, 0));
        // On layer 1 a tile covers its own x and the next one: left covers x 0 and 1, right covers
        // 1 and 2. So shared lies under both, alone under left.
        var (left, right) = (tiles.At(0, 0, 1), tiles.At(1, 0, 1));
        foreach (var tile in (Tile[])[alone, shared, left, right]) board.AddTile(tile);
        Assert.False(alone.IsSelectable);

        board.RemoveTile(left);
        Assert.True(alone.IsSelectable);
        Assert.False(shared.IsSelectable);
        board.AddTile(left);
        Assert.False(alone.IsSelectable);
    }

    [Fact]
    public void Faulty_calls_change_nothing()
    {
        var tile = tiles.At(1, 1, 3);
        board.AddTile(tile);
        var second = tiles.At(1, 1, 3);
        // The state is set by hand first, so that a refused add which still touched the tile would
        // show.
        second.State = TileStates.InHand;
        board.AddTile(second);
        board.AddTile(tiles.At(0, 0, -1));
        board.RemoveTile(tiles.At(0, 0, 3));
        board.RemoveTile(tiles.At(0, 0, 9));

        Assert.Equal(1, board.TilesCount);
        Assert.Same(tile, board[new(1, 1, 3, 0)]);
        Assert.Equal(TileStates.InHand, second.State);
        // A tile on layer 3 makes layers 0 to 3 exist; neither the refused calls nor clearing
        // changes that number.
        Assert.Equal(4, board.LayerCount);
        Assert.Null(board.GetTilesOfLayer(-1));
        Assert.Null(board.GetTilesOfLayer(4));
        board.ClearTiles();
        Assert.True(board.IsEmpty);
        Assert.Equal(4, board.LayerCount);
    }

    [Fact]
    public void Only_the_top_of_a_stack_can_be_taken()
    {
        board.InitializeStacks(new Dictionary<Int3, char[]> { [new(2, 2, 0)] = ['t', 't', 't'] });
        // The fourth coordinate is the depth in the stack, with 0 on top.
        var stack = Enumerable.Range(0, 3).Select(depth => tiles.At(2, 2, 0, depth)).ToArray();
        foreach (var tile in stack) board.AddTile(tile);
        Assert.Equal([true, false, false], stack.Select(tile => tile.IsSelectable));

        board.RemoveTile(stack[0]);
        Assert.True(stack[1].IsSelectable);
        board.AddTile(stack[0]);
        Assert.Equal([true, false, false], stack.Select(tile => tile.IsSelectable));
        // The middle tile goes first, while the top still covers it; the last one must still come
        // free once both are gone.
        board.RemoveTile(stack[1]);
        board.RemoveTile(stack[0]);
        Assert.True(stack[2].IsSelectable);
    }

    [Fact]
    public void A_tile_over_a_stack_covers_only_its_top()
    {
        board.InitializeStacks(new Dictionary<Int3, char[]> { [new(0, 0, 0)] = ['t', 't'] });
        var (top, deeper) = (tiles.At(0, 0, 0), tiles.At(0, 0, 0, 1));
        foreach (var tile in (Tile[])[top, deeper, tiles.At(0, 0, 1)]) board.AddTile(tile);
        Assert.False(top.IsSelectable);
        board.RemoveTile(top);
        // The tile on layer 1 is still there, but its cover counted for the top alone and does not
        // pass to the next tile.
        Assert.True(deeper.IsSelectable);
    }

    [Fact]
    public void A_random_tile_passes_the_filter_or_is_null()
    {
        board.AddTile(tiles.At(0, 0, 0, icon: 7));
        // Layer 1 stays empty between the two tiles, so the choice must cope with a gap.
        board.AddTile(tiles.At(1, 0, 2, icon: 8));
        Assert.Equal(7, board.GetRandomTile(new(1), tile => tile.TileIcon == 7)!.TileIcon);
        Assert.Null(board.GetRandomTile(new(1), tile => tile.TileIcon == 9));
        board.ClearTiles();
        Assert.Null(board.GetRandomTile(new(1)));
    }
}
