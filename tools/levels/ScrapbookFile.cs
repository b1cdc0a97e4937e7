/*
 * Keeps the levels of one scrapbook plan in a JSON file named after it. ReadLines takes the levels
 * out as single lines, and Describe builds the whole document again from such lines and the plan.
 * Write stores that text, and FindFault compares it with the file.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Levels;

/// <summary>A scrapbook: the list of pictures that the server puts into its document, each with a level for every piece.</summary>
sealed class ScrapbookFile(string planPath) : ILevelStore
{
    const string Folder = "content/server/scrapbooks";

    public string Name { get; } = Path.GetFileNameWithoutExtension(planPath);
    public IReadOnlyList<ChapterPlan> Chapters { get; } = Plan.Read(planPath);

    string FilePath => $"{Folder}/{Name}.json";

    /// <summary>
    /// Without a file the list is empty, so make treats the levels as new.
    /// </summary>
    public IReadOnlyList<string> ReadLines() => File.Exists(FilePath)
        ? [.. JArray.Parse(File.ReadAllText(FilePath)).SelectMany(picture => picture["config"]!["segments"]!).Select(level => level.ToString(Formatting.None))]
        : [];

    public void Write(IReadOnlyList<string> lines)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(FilePath, Describe(lines));
    }

    /// <summary>
    /// Puts the stored levels into a fresh document, so a difference lies in what surrounds them:
    /// names, numbers, rewards or formatting.
    /// </summary>
    public string? FindFault() => File.ReadAllText(FilePath) == Describe(ReadLines()) ? null : "The pictures are not those of the plan.";

    string Describe(IReadOnlyList<string> lines) =>
        new JArray(Chapters.Select(picture => DescribePicture(picture, lines))).ToString(Formatting.Indented).ReplaceLineEndings("\n") + "\n";

    /// <summary>
    /// Level numbers start at 1 and run through all pictures, hence the index. JRaw writes each
    /// line unchanged, even in the indented document.
    /// </summary>
    static JObject DescribePicture(ChapterPlan picture, IReadOnlyList<string> lines) => new()
    {
        ["number"] = picture.Id,
        ["config"] = new JObject
        {
            ["asset_key"] = picture.Name,
            ["segments"] = new JArray(picture.Levels.Select(level => new JRaw(lines[level.Number - 1]))),
        },
        ["rewards"] = LevelRecords.ToJson(Prizes.OfChapter(picture)),
        ["level_config_id"] = picture.Id,
    };
}
