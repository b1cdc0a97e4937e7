using Newtonsoft.Json;
using Tiles;

namespace Levels;

/// <summary>Proves the stored levels: their records follow the rules, and each of their deals can be won without help.</summary>
static class LevelCheck
{
    public static List<string> FindFaults(IReadOnlyList<ChapterPlan> chapters, LevelRecords records)
    {
        var config = JsonConvert.DeserializeObject<TileGameChaptersConfig>(File.ReadAllText(LevelFolder.ConfigPath))!;
        if (!config.IsValid()) return ["The chapters are not valid."];

        var lines = config.LevelPackConfigs!.SelectMany((_, i) => LevelFolder.ReadLines(i + 1)).ToList();
        if (lines.Count != config.LevelsCount) return [$"There are {lines.Count} records for {config.LevelsCount} levels."];
        // Players who have a pack get a new one only when its hash changes.
        if (File.ReadAllText(LevelFolder.ConfigPath) != LevelFolder.DescribeConfig(chapters)) return ["The chapters are not those of the plan and the packs."];
        if (File.ReadAllText(LevelFolder.ExamplesPath) != LevelFolder.DescribeExamples(lines)) return ["The examples are not those of the packs."];
        if (chapters.Any(chapter => chapter.Levels[^1].IsHard)) return ["The last level of a chapter cannot look hard."];
        return [.. lines.AsParallel().AsOrdered().SelectMany((line, i) => FindFaults(i + 1, records.Read(line)).Select(fault => $"Level {i + 1}: {fault}"))];
    }

    static IEnumerable<string> FindFaults(int number, (LevelConfig Record, Level Level) stored)
    {
        var (record, level) = stored;
        if (!level.IsValid)
        {
            yield return "the record cannot be read";
            yield break;
        }

        if (level.Id != number) yield return $"its id is {level.Id}";
        if (record.LayoutConfig!.TileIcons!.Sum() != level.CountCellsSupportingTileIcons()) yield return "the icons do not add up to the tiles";
        if (record.LayoutConfig.TileIcons!.Any(count => count % 3 != 0)) yield return "an icon does not come in threes";
        if (level.TileIcons.Count > LevelMaker.MaxIconTypes) yield return "it has too many kinds to tell apart";
        if (level.CountCellsOfType(TileType.Match4) != (level.Type == LevelType.Match4 ? 4 : 0)) yield return "it has a wrong number of match-four tiles";

        var teleporting = level.IterateFromTopToBottom(cell => cell.TileType == TileType.Teleporting).Select(cell => cell.Position).ToHashSet();
        if (!teleporting.SetEquals(level.CustomDataTeleportingTiles?.PositionsOrder ?? [])) yield return "the order of the teleporting tiles is not complete";

        if (level.Seeds.Length < 2) yield return "it has too few tested deals";
        foreach (var seed in level.Seeds.Where(seed => !LevelMaker.IsMixed(level, seed))) yield return $"deal {seed} begins with little but one picture";
        foreach (var seed in level.Seeds.Where(seed => !LevelMaker.IsAlwaysWon(level, seed))) yield return $"a careful player loses deal {seed}";
    }
}
