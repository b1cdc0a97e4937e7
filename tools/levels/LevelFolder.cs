using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tiles;
using Tiles.ChapterManagement;

namespace Levels;

/// <summary>The built-in chapters and their packs, one for each chapter.</summary>
static class LevelFolder
{
    public const string Path = "content/BuiltInLevels";

    static string PackPath(int chapter) => $"{Path}/levels-{chapter}.jsonl";

    public static void Write(ChapterPlan chapter, IEnumerable<string> lines) =>
        File.WriteAllText(PackPath(chapter.Id), string.Concat(lines.Select(line => line + "\n")));

    public static IEnumerable<string> ReadLines(int chapter) => File.ReadLines(PackPath(chapter));

    public static void WriteConfig(IReadOnlyList<ChapterPlan> chapters)
    {
        var config = new JObject
        {
            ["id"] = 1,
            ["levels"] = new JArray(chapters.Select(DescribePack)),
            ["chapters"] = new JArray(chapters.Select(DescribeChapter)),
        };
        File.WriteAllText($"{Path}/config.json", config.ToString(Formatting.Indented).ReplaceLineEndings("\n") + "\n");
    }

    static JObject DescribePack(ChapterPlan chapter) => new()
    {
        ["from"] = chapter.Levels[0].Number,
        ["to"] = chapter.Levels[^1].Number,
        ["sha256"] = LevelRecords.Hash(File.ReadAllText(PackPath(chapter.Id))),
        ["file"] = $"resources://BuiltInLevels/levels-{chapter.Id}",
    };

    static JObject DescribeChapter(ChapterPlan chapter) => new()
    {
        ["id"] = chapter.Id,
        ["name"] = chapter.Name,
        ["levels_number"] = chapter.Levels.Count,
        ["config"] = new JObject { ["ui_theme_asset_bundle_key"] = chapter.Theme, ["icons_offset"] = chapter.IconsOffset },
        ["rewards"] = new JArray(Reward(RewardTypes.Chest, 1, Reward(RewardTypes.Coins, 50 * chapter.Id), Reward(RewardTypes.PowerUpMagicMatch, 1), Reward(RewardTypes.PowerUpUndo, 2))),
        ["levels"] = new JArray(chapter.Levels.Select(level =>
            new JObject { ["v"] = level.IsHard ? LevelVisualsConstants.HardLevel : LevelVisualsConstants.RegularLevel })),
    };

    static JObject Reward(string type, int quantity, params JObject[] content)
    {
        var reward = new JObject { ["reward_type"] = type, ["quantity"] = quantity };
        if (content.Length > 0) reward["content"] = new JArray(content);
        return reward;
    }
}
