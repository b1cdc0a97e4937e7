/*
 * Checks the level data in the content folder: the packs against the index in config.json, the
 * first level against the needs of the tutorial, and the scrapbooks against the number and
 * validity of their levels.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

public class BuiltInLevelsTests
{
    [Fact]
    public void The_built_in_chapters_and_packs_hold_every_level_in_order()
    {
        var config = JsonConvert.DeserializeObject<TileGameChaptersConfig>(ContentFiles.Read("BuiltInLevels/config.json"))!;

        Assert.True(config.IsValid());
        foreach (var pack in config.LevelPackConfigs!)
        {
            // The address in the index becomes a path in the content folder by losing its scheme
            // and gaining the extension.
            var ids = ContentFiles.Read(pack.FileUrl.Replace("resources://", "") + ".jsonl")
                .Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(line => JsonConvert.DeserializeObject<LevelConfig>(line)!.Id);
            // Both ends belong to the pack, hence the + 1: from 11 to 20 there must be ten ids. A
            // gap, a repeated id or a wrong order fails.
            Assert.Equal(Enumerable.Range(pack.From, pack.To - pack.From + 1), ids);
        }
    }

    /// <summary>The guided game swaps icons among three kinds and three free tiles.</summary>
    [Fact]
    public void The_first_level_can_be_played_as_the_tutorial()
    {
        var level = TestLevels.BuiltIn().First();

        Assert.Equal(LevelType.Classic, level.Type);
        Assert.True(level.TileIcons.Count >= 3);
        // The free tiles are counted on the deal of seed 1.
        Assert.True(new HeadlessGame(level, seed: 1).SelectableTiles.Count() >= 3);
    }

    [Fact]
    public void Every_picture_of_a_scrapbook_has_a_level_for_each_of_its_pieces()
    {
        var files = ContentFiles.Find("server/scrapbooks", "*.json").ToList();
        // Without this check an empty folder would pass, since the loop would have nothing to
        // test.
        Assert.NotEmpty(files);
        foreach (var file in files)
        {
            var pictures = JArray.Parse(File.ReadAllText(file)).Select(picture => picture["config"]!["segments"]!.ToObject<LevelConfig[]>()!).ToList();
            // Comparing the whole list checks two numbers at once: six pictures in each file and
            // four pieces in each picture.
            Assert.Equal([4, 4, 4, 4, 4, 4], pictures.Select(pieces => pieces.Length));
            Assert.All(pictures.SelectMany(pieces => pieces), piece => Assert.True(TestLevels.Converter.ConvertFromLevelConfig(piece).IsValid));
        }
    }
}
