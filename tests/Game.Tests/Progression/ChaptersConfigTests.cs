/*
 * Checks the arithmetic of TileGameChaptersConfig: numbering levels across chapters, finding the
 * entry of a level, and judging whether chapters and packs fit together. The configurations are
 * built in memory by Read or parsed from JSON, with no game host. Lookups come after Initialize,
 * while IsValid is asked without it.
 */
using Halvark;

namespace Tiles.Tests;

public class ChaptersConfigTests
{
    [Fact]
    public void Levels_are_numbered_through_all_chapters()
    {
        // The chapters span levels 1 to 10, none, 11 to 30 and 31 to 35. The empty one keeps index
        // 1, so level 11 belongs to index 2; 36 and 0 lie outside and give -1.
        var config = Read([10, 0, 20, 5], (1, 35));
        config.Initialize();

        Assert.Equal(35, config.LevelsCount);
        Assert.Equal([0, 2, 2, 3, -1, -1], new[] { 10, 11, 30, 31, 36, 0 }.Select(config.GetChapterIndexForLevel));
        Assert.Equal((31, 35), (config.GetChapter(33)!.LevelNumberStart, config.GetChapter(33)!.LevelNumberFinish));
        Assert.Null(config.GetChapter(36));
        Assert.True(config.IsLastLevel(35));
    }

    [Fact]
    public void Levels_without_an_entry_have_no_visuals()
    {
        // The second chapter starts at level 3, so its three entries belong to levels 3, 4 and 5.
        // Level 2 has no list and level 6 is past the end of one, hence null.
        var config = JSON.Deserialize<TileGameChaptersConfig>(
            """{"chapters":[{"levels_number":2,"config":{}},{"levels_number":10,"config":{},"levels":[{"v":"r"},{"v":"h"},{}]}],"levels":[]}""")!;
        config.Initialize();

        Assert.Equal([null, false, true, false, null], new[] { 2, 3, 4, 5, 6 }.Select(level => config.GetChapterLevelConfig(level)?.IsHardVisualsLevel));
    }

    [Fact]
    public void A_configuration_is_valid_when_its_packs_hold_exactly_its_levels()
    {
        Assert.True(Read([60, 40], (51, 100), (1, 50)).IsValid());
        // Packs may overlap, here in levels 50 to 60, but a gap such as the missing level 51 below
        // is refused.
        Assert.True(Read([100], (1, 60), (50, 100)).IsValid());

        Assert.False(Read([120], (1, 50), (51, 100)).IsValid());
        Assert.False(Read([100], (1, 50), (52, 100)).IsValid());
        Assert.False(Read([100], (1, 50), (51, 150)).IsValid());
        Assert.False(Read([], (1, 1)).IsValid());
        // Added as ints, these two counts would wrap around to -2.
        Assert.False(Read([int.MaxValue, int.MaxValue], (1, 50)).IsValid());
    }

    /// <summary>
    /// Missing or null parts must make IsValid return false and not throw.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"chapters":[]}""")]
    [InlineData("""{"chapters":[{"levels_number":1}],"levels":[{"from":1,"to":1,"sha256":"a","file":"b"}]}""")]
    [InlineData("""{"chapters":[{"levels_number":1,"config":{}}],"levels":[{"from":1,"to":1,"sha256":null,"file":"b"}]}""")]
    [InlineData("""{"chapters":[{"levels_number":1,"config":{}}],"levels":[null]}""")]
    [InlineData("""{"chapters":[null],"levels":[{"from":1,"to":1}]}""")]
    public void A_damaged_configuration_is_not_valid(string json) =>
        Assert.False(JSON.Deserialize<TileGameChaptersConfig>(json)!.IsValid());

    static TileGameChaptersConfig Read(int[] levelsInChapters, params (int From, int To)[] packs) => new()
    {
        Chapters = [.. levelsInChapters.Select(count => new TileGameChapterConfig { LevelsCount = count, Config = new() })],
        LevelPackConfigs = [.. packs.Select(pack => new Tiles.ChapterManagement.LevelPackConfig { From = pack.From, To = pack.To, Hash = "a", FileUrl = "b" })],
    };
}
