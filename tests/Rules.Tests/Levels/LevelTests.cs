/*
 * Checks the editable level: cells that know what lies below, icon counts, layers put in and taken
 * out, the active layer and details typed as text. Changing a cell's type or a detail's value has
 * effects elsewhere in the level, and the tests look at those effects. Odd layers are shifted by
 * half a cell, so a cell there rests on up to four cells of the layer below.
 */
using Engine;

namespace Tiles.Tests;

public class LevelTests
{
    /// <summary>
    /// The test framework makes a new instance of the class for each test, so changes to this level
    /// do not carry over.
    /// </summary>
    readonly Level level = new();

    [Fact]
    public void A_cell_knows_whether_a_tile_lies_below()
    {
        AddLayers(2);
        var above = level[new(3, 4, 1)]!;
        // A cell of the lowest layer counts as supported even when the level is empty.
        Assert.True(level[new(0, 0, 0)]!.HasTileBelow);
        Assert.False(above.HasTileBelow);

        // The cell at (3, 4) on the odd layer rests on columns 3 and 4 and rows 4 and 5. Its
        // neighbour at (5, 4) starts one column too far right to touch this tile.
        level[new(4, 5, 0)]!.TileType = TileType.ClassicTile;
        level[new(3, 4, 0)]!.TileType = TileType.Match4;
        Assert.True(above.HasTileBelow);
        Assert.False(level[new(5, 4, 1)]!.HasTileBelow);

        level[new(4, 5, 0)]!.TileType = TileType.Empty;
        // Two tiles lay below, so taking one away must not clear the flag.
        Assert.True(above.HasTileBelow);
        level[new(3, 4, 0)]!.TileType = TileType.Empty;
        Assert.False(above.HasTileBelow);
    }

    /// <summary>
    /// 22 tiles hold seven threes: three for the first icon and two for each other, and the odd
    /// tile goes to the second, giving 9, 7, 6. An icon gets at least 3 tiles, so 2 become 3, and
    /// at most 99.
    /// </summary>
    [Theory]
    [InlineData(22, 3, "9 7 6")]
    [InlineData(2, 1, "3")]
    [InlineData(400, 5, "81 81 81 79 78")]
    [InlineData(400, 1, "99")]
    public void Tiles_are_spread_over_the_icons_in_threes(int tiles, int icons, string expected)
    {
        level.LevelDetails.TileIconsCount.Value = icons;
        level.AddToCellsCountOfType(TileType.ClassicTile, tiles);
        // Match-four tiles carry no icon, so these 50 must not change the result.
        level.AddToCellsCountOfType(TileType.Match4, 50);
        Assert.Equal(expected, string.Join(' ', level.TileIcons.Select(icon => icon.Count)));
    }

    [Fact]
    public void The_number_of_icons_can_be_changed()
    {
        level.IsDirty = false;
        level.LevelDetails.TileIconsCount.Value = 4;
        Assert.True(level.IsDirty);
        var removed = new List<int>();
        level.TileIconRemoved += icon => removed.Add(icon.Id);
        level.LevelDetails.TileIconsCount.Value = 2;
        // Icons are removed from the end, the highest id first.
        Assert.Equal([3, 2], removed);
        Assert.Equal([0, 1], level.TileIcons.Select(icon => icon.Id));
    }

    [Fact]
    public void An_inserted_layer_moves_those_above_it_up()
    {
        AddLayers(2);
        level[new(1, 1, 0)]!.TileType = TileType.ClassicTile;
        var moved = level[new(1, 1, 1)]!;
        Assert.True(moved.HasTileBelow);
        var changes = 0;
        level.CellPositionsChanged += cells => changes = cells.Length;

        level.InsertLayers(1, 1);

        Assert.Equal(new Int3(1, 1, 2), moved.Position);
        // The tile is now two layers down, and the new layer between is empty.
        Assert.False(moved.HasTileBelow);
        // One event covers the 7 by 9 cells of the layer that moved.
        Assert.Equal(63, changes);
        Assert.Equal([0, 1, 2], level.Layers.Select(layer => layer.Index));
        Assert.Equal(3, level.LevelDetails.LayersCount.Value);
    }

    [Fact]
    public void Removing_a_layer_takes_its_tiles_and_stacks_out_of_the_counts()
    {
        AddLayers(1);
        level[new(0, 0, 0)]!.TileType = TileType.ClassicTile;
        level[new(1, 0, 0)]!.TileType = TileType.Stack;
        // The contents go straight into the dictionary, so the test adds them to the counts by
        // hand. Removing the layer must take off the single tile and both stacked ones.
        level.CustomDataStackTiles.StacksByCellPosition[new(1, 0, 0)] = ['t', 'j'];
        level.AddToCellsCountOfType('t', 1);
        level.AddToCellsCountOfType('j', 1);
        level.RemoveLastLayer();
        Assert.Equal(0, level.CountCellsSupportingTileIcons());
    }

    [Fact]
    public void The_active_layer_stays_within_the_level()
    {
        // With no layers there is nothing to activate, and the index stays at -1. With three, 7 is
        // cut to 2.
        level.ActiveLayer = 0;
        Assert.Equal(-1, level.ActiveLayer);
        AddLayers(3);
        level.ActiveLayer = 7;
        Assert.Equal(2, level.ActiveLayer);
        Assert.Equal([LayerStates.Inactive, LayerStates.BelowActive, LayerStates.Active], level.Layers.Select(layer => layer.State));
    }

    [Fact]
    public void The_width_counts_the_shift_of_odd_layers()
    {
        AddLayers(2);
        level[new(0, 0, 0)]!.TileType = TileType.ClassicTile;
        level[new(6, 0, 1)]!.TileType = TileType.ClassicTile;
        // The tile in column 6 of the odd layer reaches from 6.5 to 7.5, while the other begins at
        // 0.
        Assert.Equal(7.5f, level.GetWidth());
    }

    /// <summary>
    /// A number out of range is cut to the limit and stays valid, here 40 to 15. A text that is no
    /// number gives 0 and marks the detail as not valid.
    /// </summary>
    [Theory]
    [InlineData("40", 15, true)]
    [InlineData("many", 0, false)]
    public void A_detail_is_read_from_text(string text, int value, bool isValid)
    {
        var detail = level.LevelDetails.LayersCount;
        detail.SetValueFromString(text);
        Assert.Equal((value, isValid), (detail.Value, detail.IsValid));
    }

    void AddLayers(int count)
    {
        // The flag keeps the layer count in the details in step with the layers.
        for (var i = 0; i < count; i++) level.AddNewLayerToTop(shouldUpdateLevelDetails: true);
    }
}
