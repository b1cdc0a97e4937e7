/*
 * Tests which cells a tile covers. Layers of the other parity are shifted by half a tile, so four
 * cells count there; on layers of the same parity it is the tile's own cell.
 */
namespace Tiles.Tests;

public class TilePositionProviderTests
{
    // The order counts: it is the order in which tiles hear that they are covered.
    [Theory]
    [InlineData("3,4,0,0", "")]
    [InlineData("3,4,1,0", "3,4,0,0 4,4,0,0 3,5,0,0 4,5,0,0")]
    [InlineData("3,4,2,0", "2,4,1,0 3,3,1,0 2,3,1,0 3,4,1,0 3,4,0,0")]
    [InlineData("2,3,3,1", "2,3,2,1 3,3,2,1 2,4,2,1 3,4,2,1 2,3,0,1 3,3,0,1 2,4,0,1 3,4,0,1 2,3,1,1")]
    public void A_tile_covers_four_cells_of_shifted_layers_and_its_own_cell_of_the_others(string position, string expected)
    {
        var below = new List<Vector4Int>();
        TilePositionProvider.FillAllPositionsBelow(position.ToVector4IntFromShortString(), below);
        Assert.Equal(expected, string.Join(' ', below.Select(covered => covered.ToShortString())));
    }

    [Fact]
    public void Above_is_the_reverse_of_below()
    {
        var above = new Vector4Int[4];
        var below = new Vector4Int[4];
        // Layers 0 and 1 cover both directions of the shift.
        for (var z = 0; z < 2; z++)
        {
            var position = new Vector4Int(3, 4, z, 0);
            TilePositionProvider.FillPositionsAbove(position, above);
            foreach (var higher in above)
            {
                TilePositionProvider.FillPositionsBelow(higher, below);
                Assert.Contains(position, below);
            }
        }
    }
}
