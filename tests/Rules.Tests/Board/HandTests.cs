/*
 * Tests a hand of seven places that removes three tiles with the same icon. Add feeds it tiles by
 * icon, and the tests watch its events, its count and what remains.
 */
namespace Tiles.Tests;

public class HandTests
{
    readonly TestTiles tiles = new();
    readonly Hand hand = new(new StopwatchesContainerMock(), 7, new(LevelType.Classic)
    {
        TileMatchers = [new TileMatcherClassicTiles()],
        VictoryConditions = [],
    });

    [Fact]
    public void A_set_is_announced_while_it_is_still_held()
    {
        // The handler notes the count during the event: 4 means that the set had not been removed
        // yet.
        var held = 0;
        hand.TilesMatched += set =>
        {
            Assert.All(set, tile => Assert.Equal(TileStates.InHand, tile.State));
            held = hand.Tiles.Count;
        };
        Add(1, 2, 1);
        // -1 stands for no match so far.
        Assert.Equal(-1, hand.TimeToMatch);
        Add(1);

        Assert.Equal(4, held);
        Assert.Equal(0, hand.TimeToMatch);
        Assert.Equal([2], hand.Tiles.Select(tile => tile.TileIcon));
    }

    [Fact]
    public void It_warns_from_five_tiles_until_it_is_full()
    {
        var warnings = new List<int>();
        hand.WarningTriggered += () => warnings.Add(hand.Tiles.Count);
        Add(1, 2, 3, 4, 5, 6, 7);
        // The seventh tile fills the hand and gives no warning.
        Assert.Equal([5, 6], warnings);
        Assert.True(hand.IsFull);
    }

    [Fact]
    public void Only_magic_match_adds_to_a_full_hand()
    {
        // The first seven fill the hand without a set; the eighth is refused even though it would
        // complete one.
        Add(1, 1, 3, 4, 5, 6, 7, 1);
        Assert.Equal(7, hand.Tiles.Count);
        var magic = tiles.At(0, 0, 0, icon: 1);
        magic.IsMovedByMagicMatch = true;
        hand.AddTile(magic);
        // The magic tile makes eight for a moment, then three leave: 8 - 3 = 5.
        Assert.Equal(5, hand.Tiles.Count);
        Assert.Equal(7, hand.RemoveLastTile()!.TileIcon);
    }

    [Fact]
    public void A_tile_knows_before_it_moves_that_it_does_not_fly()
    {
        var tile = tiles.At(0, 0, 0);
        var seen = false;
        // The flag is read inside the event, because setting it after the state change would be
        // too late for listeners.
        tile.StateChanged += moved => seen = moved.MoveImmediate;
        hand.AddTile(tile, moveImmediate: true);
        Assert.True(seen);
    }

    void Add(params int[] icons)
    {
        foreach (var icon in icons) hand.AddTile(tiles.At(0, 0, 0, icon: icon));
    }
}
