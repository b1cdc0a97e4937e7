/*
 * Tests the order in which a board layer keeps its tiles. Removed tiles leave gaps that later ones
 * fill, so the order differs from that of adding.
 */
namespace Tiles.Tests;

public class BoardLayerTests
{
    [Fact]
    public void The_next_tile_takes_the_place_that_was_freed_last()
    {
        var tiles = new TestTiles();
        var layer = new BoardLayer();
        for (var x = 0; x < 5; x++) Assert.True(layer.TryAdd(tiles.At(x, 0, 0)));
        Assert.False(layer.TryAdd(tiles.At(4, 0, 0)));
        layer.Remove(new(1, 0, 0, 0));
        layer.Remove(new(3, 0, 0, 0));
        Assert.False(layer.Remove(new(3, 0, 0, 0)));
        for (var x = 5; x < 8; x++) layer.TryAdd(tiles.At(x, 0, 0));

        // Place 3 was freed last, so 5 goes there, 6 goes to place 1, and 7 is appended.
        Assert.Equal([0, 6, 2, 5, 4, 7], layer.Select(tile => tile.Position.X));
        Assert.Equal(6, layer.Count);

        layer.Clear();
        layer.TryAdd(tiles.At(1, 0, 0));
        layer.TryAdd(tiles.At(0, 0, 0));
        // Clearing must also forget freed places, or this order could change.
        Assert.Equal([1, 0], layer.Select(tile => tile.Position.X));
    }
}
