/*
 * Keeps the levels of the map on disk as one pack of lines for each chapter, next to a config and
 * a set of examples that are both derived from the plan and the packs. Write saves the packs
 * first, because the config contains the hashes of what is on disk. FindFault makes both derived
 * texts again and compares them with the stored ones, so the Describe methods must give the same
 * text for the same input.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tiles;
using Tiles.ChapterManagement;

namespace Levels;

/// <summary>The levels of the map: the built-in chapters and their packs, one for each chapter.</summary>
sealed class LevelFolder(string planPath) : ILevelStore
{
    /// <summary>
    /// The paths are relative, so the tool has to run from the directory that holds content.
    /// </summary>
    const string Folder = "content/BuiltInLevels";
    const string ConfigPath = $"{Folder}/config.json";
    const string ExamplesPath = "content/BuiltInLevelConfigs.json";

    public string Name => "map";
    public IReadOnlyList<ChapterPlan> Chapters { get; } = Plan.Read(planPath);

    /// <summary>
    /// Packs that do not exist are skipped, which gives too few lines instead of an exception.
    /// LevelCheck compares the count before it calls FindFault, which needs the files.
    /// </summary>
    public IReadOnlyList<string> ReadLines() => [.. Chapters.Select(PackPath).Where(File.Exists).SelectMany(File.ReadLines)];

    public void Write(IReadOnlyList<string> lines)
    {
        // The level number is the index into all lines, so numbers must start at 1 and run on
        // through the chapters without a gap.
        foreach (var chapter in Chapters)
            File.WriteAllText(PackPath(chapter), string.Concat(chapter.Levels.Select(level => lines[level.Number - 1] + "\n")));
        File.WriteAllText(ConfigPath, DescribeConfig());
        File.WriteAllText(ExamplesPath, DescribeExamples(lines));
    }

    public string? FindFault()
    {
        var config = JsonConvert.DeserializeObject<TileGameChaptersConfig>(File.ReadAllText(ConfigPath))!;
        if (!config.IsValid()) return "The chapters are not valid.";
        // Players who have a pack get a new one only when its hash changes.
        if (File.ReadAllText(ConfigPath) != DescribeConfig()) return "The chapters are not those of the plan and the packs.";
        if (File.ReadAllText(ExamplesPath) != DescribeExamples(ReadLines())) return "The examples are not those of the packs.";
        return Chapters.Any(chapter => chapter.Levels[^1].IsHard) ? "The last level of a chapter cannot look hard." : null;
    }

    static string PackPath(ChapterPlan chapter) => $"{Folder}/levels-{chapter.Id}.jsonl";

    string DescribeConfig()
    {
        var config = new JObject
        {
            ["id"] = 1,
            ["levels"] = new JArray(Chapters.Select(DescribePack)),
            ["chapters"] = new JArray(Chapters.Select(DescribeChapter)),
        };
        // Indented JSON uses the line ends of the platform. They are made alike so that the
        // comparison in FindFault works on each system.
        return config.ToString(Formatting.Indented).ReplaceLineEndings("\n") + "\n";
    }

    /// <summary>Of each kind the first level, for trying things out.</summary>
    static string DescribeExamples(IEnumerable<string> lines)
    {
        // A record with cds in its data counts as the _stacks variation of its type. First throws
        // when a variation has no level, so the plan must contain each of them.
        var levels = lines.Select(JObject.Parse).ToList();
        var examples = LevelTypeVariation.AllTypes.Select(type => new JObject
        {
            ["levelType"] = type,
            ["levelData"] = levels.First(level => type == (string)level["type"]! + (level["data"]!["cds"] == null ? "" : "_stacks")),
        });
        return new JObject { ["levelsData"] = new JArray(examples) }.ToString(Formatting.None) + "\n";
    }

    /// <summary>
    /// Reads the pack back from disk, so it must be written by now. A chapter needs at least one
    /// level.
    /// </summary>
    static JObject DescribePack(ChapterPlan chapter) => new()
    {
        ["from"] = chapter.Levels[0].Number,
        ["to"] = chapter.Levels[^1].Number,
        ["sha256"] = LevelRecords.Hash(File.ReadAllText(PackPath(chapter))),
        ["file"] = $"resources://BuiltInLevels/levels-{chapter.Id}",
    };

    /// <summary>
    /// The settings of help are the same for each chapter; theme, icons, rewards and the looks of
    /// the levels come from the plan.
    /// </summary>
    static JObject DescribeChapter(ChapterPlan chapter) => new()
    {
        ["id"] = chapter.Id,
        ["name"] = chapter.Name,
        ["levels_number"] = chapter.Levels.Count,
        ["config"] = new JObject
        {
            ["ui_theme_asset_bundle_key"] = chapter.Theme,
            ["icons_offset"] = chapter.IconsOffset,
            ["difficulty_schema_2"] = Help.Describe(),
        },
        ["rewards"] = LevelRecords.ToJson(Prizes.OfChapter(chapter)),
        ["levels"] = new JArray(chapter.Levels.Select(level =>
            new JObject { ["v"] = level.IsHard ? LevelVisualsConstants.HardLevel : LevelVisualsConstants.RegularLevel })),
    };
}
