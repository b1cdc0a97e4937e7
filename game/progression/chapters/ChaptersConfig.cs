/*
 * Holds the chapters and level packs read from JSON, and answers which chapter or pack a level
 * number belongs to. IsValid comes first, since the other methods rely on the lists being there
 * and on the packs covering the chapters. Initialize then gives each chapter its range of numbers,
 * and the chapter lookups find nothing useful until that is done. Packs carry their own ranges and
 * need no such step.
 */
using Engine;
using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>The chapters of the map in play order, and the packs that hold their levels.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ChaptersConfig<TChapterConfig, TGameSpecificChapterConfig>
    where TChapterConfig : ChapterConfig<TGameSpecificChapterConfig>
    where TGameSpecificChapterConfig : class
{
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("levels")]
    public List<LevelPackConfig>? LevelPackConfigs { get; set; }

    [JsonProperty("chapters")]
    public List<TChapterConfig>? Chapters { get; set; }

    /// <summary>
    /// With no chapters the index is -1, which takes none of them and gives 0.
    /// </summary>
    public int LevelsCount => CountLevelsInChapters(Chapters!.Count - 1);

    /// <summary>Numbers the levels through all chapters, from 1.</summary>
    public void Initialize()
    {
        var start = 1;
        foreach (var chapter in Chapters!)
        {
            // Chapters of 10 and 15 levels get 1 to 10 and 11 to 25. The order in the list
            // therefore decides the numbers.
            chapter.Initialize(start);
            start += chapter.LevelsCount;
        }
    }

    /// <summary>The levels of the chapters up to and with this index, or -1 when there is no such chapter.</summary>
    public int CountLevelsInChapters(int endIndex) =>
        endIndex < Chapters!.Count ? Chapters.Take(endIndex + 1).Sum(chapter => chapter.LevelsCount) : -1;

    /// <summary>
    /// Gives -1 outside all ranges. A chapter without levels finishes before it starts, so it
    /// matches no number.
    /// </summary>
    public int GetChapterIndexForLevel(int levelNumber) =>
        Chapters!.FindIndex(chapter => chapter.LevelNumberStart <= levelNumber && levelNumber <= chapter.LevelNumberFinish);

    public TChapterConfig? GetChapter(int levelNumber) =>
        Chapters != null && GetChapterIndexForLevel(levelNumber) is >= 0 and var index ? Chapters[index] : null;

    public ChapterLevelConfig? GetChapterLevelConfig(int levelNumber) => GetChapter(levelNumber)?.GetChapterLevelConfig(levelNumber);

    /// <summary>
    /// Where packs overlap, the first in the list wins.
    /// </summary>
    public LevelPackConfig? GetLevelPack(int levelNumber) =>
        LevelPackConfigs?.Find(pack => pack.From <= levelNumber && levelNumber <= pack.To);

    public bool IsLastLevel(int levelNumber) => levelNumber == LevelPackConfigs!.Max(pack => pack.To);

    /// <summary>Whether every level of every chapter is in a pack. The first reason against it is logged.</summary>
    public bool IsValid()
    {
        if (FindFault() is not { } reason) return true;
        Log.Exception(new InvalidDataException($"Chapter set config {Id} is not valid. {reason}"));
        return false;
    }

    /// <summary>
    /// The order of the checks matters: each one rules out nulls that the later ones would trip
    /// over.
    /// </summary>
    string? FindFault()
    {
        if (Chapters == null) return "Chapters is null.";
        if (LevelPackConfigs == null) return "LevelPackConfigs is null.";
        if (Chapters.FindIndex(chapter => chapter?.Config == null) is >= 0 and var index) return $"Chapter {index} has no config.";
        // A null entry fails this pattern too.
        if (!LevelPackConfigs.TrueForAll(pack => pack is { Hash.Length: > 0, FileUrl.Length: > 0 })) return "A levelPack has no hash or no file.";
        // Summed as long, so that huge counts cannot overflow.
        var levelsCount = Chapters.Sum(chapter => (long)chapter.LevelsCount);
        if (levelsCount < 1) return "There are 0 levels.";

        long covered = 0;
        foreach (var pack in LevelPackConfigs.OrderBy(pack => pack.From))
        {
            // Packs may overlap but not leave a gap. After 1 to 20 and 15 to 40, covered is 40; a
            // pack from 42 ends the loop, and level 41 is the first one missing.
            if (pack.From > covered + 1) break;
            covered = Math.Max(covered, pack.To);
        }

        if (covered < levelsCount) return $"There is no levelPack for level {covered + 1}";

        // Packs must also end exactly with the chapters: 1 to 50 for 40 levels passes the check
        // above but fails here. An empty pack list has already returned, so Max has something to
        // work on.
        var last = LevelPackConfigs.Max(pack => pack.To);
        return last == levelsCount ? null : $"There are {levelsCount} levels in chapters, but {last} in level packs";
    }
}
