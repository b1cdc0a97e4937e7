/*
 * Checks the way between a level record in JSON and a Level, in both directions. Read wraps the
 * layout data in a whole record and hands it to the JSON converter, which uses the shared
 * LevelConverter. Damage inside the data gives a level that is marked as not valid, while text
 * that is no JSON gives null. Cells are written as runs of a count and a type letter, so "79e1s"
 * stands for 79 cells of e and one of s.
 */
using Engine;

namespace Tiles.Tests;

public class LevelConverterTests
{
    static readonly LevelConverter Converter = TestLevels.Converter;

    static readonly LevelJsonConverter Json = new(Converter);

    /// <summary>
    /// The counts in "tt" must cover the tiles: 30 + 33 fill the 63 cells of the second layer, and
    /// the stack "2t1j" makes 3. In a match-four level four t tiles are accepted, though they are
    /// no multiple of three.
    /// </summary>
    [Theory]
    [InlineData("""{"ls":[{"c":[5,3,72]}],"tt":[3]}""")]
    [InlineData("""{"ls":[{"c2":"80e"},{"c2":"63t","w":0,"h":0}],"tt":[30,33]}""")]
    [InlineData("""{"ls":[{"c2":"2e1s","w":3,"h":1}],"tt":[3],"cds":{"2,0,0":"2t1j"}}""")]
    [InlineData("""{"ls":[{"c2":"72e4g4t"}],"tt":[4]}""", LevelType.Match4)]
    public void A_sound_layout_is_read(string data, string type = LevelType.Classic)
    {
        var level = Read(data, type);

        Assert.True(level.IsValid);
        // Filling the level while reading must not count as an edit.
        Assert.False(level.IsDirty);
    }

    /// <summary>
    /// The runs must fill the layer exactly, so both 79 and 81 cells fail on the first layer of 80.
    /// A stack needs known contents, with no stack inside it, and icon counts must be multiples of
    /// three that agree with the tiles: one t and a stack of three make 4, not 3.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("""{"ls":null}""")]
    [InlineData("""{"ls":[{"c2":"80e"}]}""")]
    [InlineData("""{"ls":[null]}""")]
    [InlineData("""{"tt":null}""")]
    [InlineData("""{"ls":[{"c2":"79e"}]}""")]
    [InlineData("""{"ls":[{"c2":"81e"}]}""")]
    [InlineData("""{"ls":[{"c2":"80x"}]}""")]
    [InlineData("""{"ls":[{"c2":"80"}]}""")]
    [InlineData("""{"ls":[{"c2":"e80"}]}""")]
    [InlineData("""{"ls":[{"c2":"9999999999e"}]}""")]
    [InlineData("""{"ls":[{"c2":"1e","w":100000,"h":100000}]}""")]
    [InlineData("""{"ls":[{"c2":"79e1s"}]}""")]
    [InlineData("""{"ls":[{"c2":"79e1s"}],"cds":{"7,9,0":"2x"}}""")]
    [InlineData("""{"ls":[{"c2":"79e1s"}],"cds":{"7,9,0":"1t1s"}}""")]
    [InlineData("""{"ls":[{"c2":"79e1s"}],"cds":{"7,9,0":"2000000000t"}}""")]
    [InlineData("""{"ls":[{"c2":"79e1j"}],"cd":{"7,9,0":"first"}}""", LevelType.TeleportingTiles)]
    [InlineData("{}", "match_four_stacks")]
    // Tiles that would stay in the hand for ever.
    [InlineData("""{"ls":[{"c2":"76e4t"}],"tt":[4]}""")]
    [InlineData("""{"ls":[{"c2":"74e6t"}],"tt":[3]}""")]
    [InlineData("""{"ls":[{"c2":"77e3t"}],"tt":[3,3]}""")]
    [InlineData("""{"ls":[{"c2":"78e1t1s"}],"tt":[3],"cds":{"7,9,0":"3t"}}""")]
    [InlineData("""{"ls":[{"c2":"76e4g"}]}""")]
    [InlineData("""{"ls":[{"c2":"77e3g"}]}""", LevelType.Match4)]
    [InlineData("""{"ls":[{"c2":"72e8g"}]}""", LevelType.Match4)]
    public void A_damaged_record_gives_a_level_that_is_not_valid(string data, string type = LevelType.Classic) =>
        Assert.False(Read(data, type).IsValid);

    [Fact]
    public void Layers_have_the_size_of_their_index_unless_told_otherwise()
    {
        var level = Read("""{"ls":[{"c2":"80e"},{"c2":"63e"},{"c2":"6e","w":3,"h":2}]}""");

        // Without "w" and "h" the first layer has 8 by 10 cells and the second 7 by 9. The third
        // has only 6 cells and needs its own size.
        Assert.Equal([(8, 10), (7, 9), (3, 2)], level.Layers.Select(layer => (layer.Width, layer.Height)));
    }

    [Fact]
    public void Tiles_in_stacks_count_towards_the_icons()
    {
        // The second entry of "cds" points to a cell that is no stack and is left out of the
        // counts. Three t on the board and two in the stack make 5, and with the one j the icon
        // gets 6 in place of the 3 in the record.
        var level = Read("""{"ls":[{"c2":"1s3t76e"}],"tt":[3],"cds":{"0,0,0":"2t1j","1,0,0":"9t"}}""");

        Assert.Equal("ttj", new(level.CustomDataStackTiles.GetStackedTileTypesOnCellPosition(default)));
        Assert.Equal((5, 1), (level.CountCellsOfType('t'), level.CountCellsOfType('j')));
        Assert.Equal(6, level.TileIcons[0].Count);
    }

    [Fact]
    public void Teleporting_tiles_are_ordered_by_their_places()
    {
        // The value of each entry is the place in the order, so the cell with "0" comes first
        // although it is written last.
        var level = Read("""{"ls":[{"c2":"80j"}],"cd":{"1,2,0":"1","3,4,0":"0"}}""", LevelType.TeleportingTiles);

        Assert.Equal([new(3, 4, 0), new Int3(1, 2, 0)], level.CustomDataTeleportingTiles!.PositionsOrder);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_is_the_same_after_writing_and_reading(bool legacy)
    {
        // Eight tiles on the first layer and one on the second make the 9 that 6 + 3 ask for.
        var level = Read("""{"ls":[{"c2":"3t1e5t71e"},{"c2":"62e1t"}],"tt":[6,3]}""");

        var copy = Json.Deserialize(Json.SerializeToJson(level, "1", legacy))!;

        Assert.True(copy.IsValid);
        Assert.Equal(Cells(level), Cells(copy));
        Assert.Equal([6, 3], copy.TileIcons.Select(icon => icon.Count));
    }

    [Fact]
    public void Writing_can_leave_out_columns()
    {
        var level = Read("""{"ls":[{"c2":"80t"},{"c2":"63t"}]}""");

        var layers = Converter.ConvertToLevelConfig(level, "1", maxWidth: 7).LayoutConfig!.Layers!;

        // The limit is for even layers; odd ones are one column narrower. So 8 by 10 becomes 7 by
        // 10, 70 cells, and 7 by 9 becomes 6 by 9, 54 cells.
        Assert.Equal([("70t", 7), ("54t", 6)], layers.Select(layer => (layer.CellsRle2!, layer.Width)));
    }

    [Fact]
    public void A_text_that_is_no_record_gives_no_level() => Assert.Null(Json.Deserialize("{"));

    /// <summary>
    /// The doubled dollar sign leaves single braces as plain JSON and fills in only the doubled
    /// ones.
    /// </summary>
    static Level Read(string data, string type = LevelType.Classic) =>
        Json.Deserialize($$"""{"id":7,"type":"{{type}}","data":{{data}}}""")!;

    /// <summary>
    /// Joins the type letters of the cells layer by layer; it does not show the size of the layers.
    /// </summary>
    static string Cells(Level level) => string.Concat(level.Layers.SelectMany(layer => layer.Cells).Select(cell => cell.TileType));
}
