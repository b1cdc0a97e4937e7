/*
 * Tests what a single tile keeps about itself: the tiles above it, its memory of the last move,
 * the immediate flag and its golden look. The move count comes from the shared helper, so
 * CountMove ages that memory.
 */
namespace Tiles.Tests;

public class TileTests
{
    readonly TestTiles tiles = new();

    [Fact]
    public void A_tile_is_covered_until_the_last_tile_above_has_left()
    {
        var tile = tiles.At(0, 0, 0);
        var changes = new List<bool>();
        tile.HasTilesAboveChanged += changed => changes.Add(changed.HasTilesAbove);

        tile.AddTileAbove(new(0, 0, 1, 0));
        tile.AddTileAbove(new(0, 0, 2, 0));
        // The same position twice counts once, so a single removal clears it.
        tile.AddTileAbove(new(0, 0, 2, 0));
        tile.RemoveTileAbove(new(0, 0, 2, 0));
        Assert.False(tile.IsSelectable);
        tile.RemoveTileAbove(new(0, 0, 1, 0));

        Assert.True(tile.IsSelectable);
        // The event tells of the change between covered and free, not of each tile above.
        Assert.Equal([true, false], changes);
    }

    [Fact]
    public void A_tile_remembers_for_one_move_that_it_was_covered()
    {
        var tile = tiles.At(0, 0, 0);
        Assert.False(tile.HadTilesAboveLastMove);
        tile.AddTileAbove(new(0, 0, 1, 0));
        tiles.CountMove();
        tile.RemoveTileAbove(new(0, 0, 1, 0));
        // The cover left during the current move, so the memory holds until the next one is
        // counted.
        Assert.True(tile.HadTilesAboveLastMove);
        tiles.CountMove();
        Assert.False(tile.HadTilesAboveLastMove);
    }

    [Fact]
    public void An_immediate_move_lasts_for_one_change_of_state()
    {
        var tile = tiles.At(0, 0, 0);
        var seen = new List<bool>();
        tile.StateChanged += changed => seen.Add(changed.MoveImmediate);

        tile.MoveImmediate = true;
        tile.State = TileStates.OnBoard;
        tile.State = TileStates.InHand;
        tile.State = TileStates.Matched;

        // Three assignments give two events; the first event uses up the flag, so the second sees
        // false.
        Assert.Equal([true, false], seen);
    }

    /// <summary>
    /// Without a phase the view starts at 4, and switching it off gives 0 whatever phase is passed.
    /// </summary>
    [Theory]
    [InlineData(true, null, 4)]
    [InlineData(true, 2, 2)]
    [InlineData(false, 2, 0)]
    public void The_golden_view_sets_the_chipping_phase(bool isEnabled, int? phase, int expected)
    {
        var tile = tiles.At(0, 0, 0);
        tile.SetGoldenTileViewEnabled(isEnabled, phase);
        Assert.Equal(expected, tile.ChippingPhase);
        // The look alone does not make the tile golden.
        Assert.False(tile.IsGoldenTile);
    }
}
