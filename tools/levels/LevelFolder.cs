using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tiles;
using Tiles.ChapterManagement;

namespace Levels;

/// <summary>The built-in chapters and their packs, one for each chapter.</summary>
static class LevelFolder
{
    public const string ConfigPath = $"{Folder}/config.json";
    public const string ExamplesPath = "content/BuiltInLevelConfigs.json";

    const string Folder = "content/BuiltInLevels";

    static string PackPath(int chapter) => $"{Folder}/levels-{chapter}.jsonl";

    public static void Write(ChapterPlan chapter, IEnumerable<string> lines) =>
        File.WriteAllText(PackPath(chapter.Id), string.Concat(lines.Select(line => line + "\n")));

    public static IEnumerable<string> ReadLines(int chapter) => File.ReadLines(PackPath(chapter));

    public static string DescribeConfig(IReadOnlyList<ChapterPlan> chapters)
    {
        var config = new JObject
        {
            ["id"] = 1,
            ["levels"] = new JArray(chapters.Select(DescribePack)),
            ["chapters"] = new JArray(chapters.Select(DescribeChapter)),
        };
        return config.ToString(Formatting.Indented).ReplaceLineEndings("\n") + "\n";
    }

    /// <summary>Of each kind the first level, for trying things out.</summary>
    public static string DescribeExamples(IEnumerable<string> lines)
    {
        var levels = lines.Select(JObject.Parse).ToList();
        var examples = LevelTypeVariation.AllTypes.Select(type => new JObject
        {
            ["levelType"] = type,
            ["levelData"] = levels.First(level => type == (string)level["type"]! + (level["data"]!["cds"] == null ? "" : "_stacks")),
        });
        return new JObject { ["levelsData"] = new JArray(examples) }.ToString(Formatting.None) + "\n";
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
        ["config"] = new JObject
        {
            ["ui_theme_asset_bundle_key"] = chapter.Theme,
            ["icons_offset"] = chapter.IconsOffset,
            ["difficulty_schema_2"] = DescribeHelp(),
        },
        ["rewards"] = new JArray(Reward(RewardTypes.Chest, 1, Reward(RewardTypes.Coins, 50 * chapter.Id), Reward(RewardTypes.PowerUpMagicMatch, 1), Reward(RewardTypes.PowerUpUndo, 2))),
        ["levels"] = new JArray(chapter.Levels.Select(level =>
            new JObject { ["v"] = level.IsHard ? LevelVisualsConstants.HardLevel : LevelVisualsConstants.RegularLevel })),
    };

    /// <summary>Who needs many tries and much help gets fewer kinds of tiles.</summary>
    static JObject DescribeHelp() => new()
    {
        ["ranges"] = new JArray(Range(0, 30, -3), Range(30, 60, -2), Range(60, 85, -1), Range(85, 100, 0)),
        ["prev_levels_amount"] = 3,
        ["retry_weight"] = 0.6,
        ["revive_weight"] = 0.2,
        ["powerup_magicmatch_weight"] = 0.1,
        ["powerup_shuffle_weight"] = 0.05,
        ["powerup_undo_weight"] = 0.05,
        ["max_level_usage_prev"] = 4,
        ["max_level_usage_current"] = 4,
        ["types_min"] = 3,
        ["types_max"] = LevelMaker.MaxIconTypes,
    };

    static JObject Range(int from, int to, int difference) => new() { ["from"] = from, ["to"] = to, ["diff"] = difference };

    static JObject Reward(string type, int quantity, params JObject[] content)
    {
        var reward = new JObject { ["reward_type"] = type, ["quantity"] = quantity };
        if (content.Length > 0) reward["content"] = new JArray(content);
        return reward;
    }
}
