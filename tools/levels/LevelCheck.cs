using Tiles;

namespace Levels;

/// <summary>Proves stored levels: they are those of the plan, follow the rules, and each of their deals can be won without help.</summary>
sealed class LevelCheck(LevelMaker maker, LevelRecords records)
{
    public IEnumerable<string> FindFaults(ILevelStore store)
    {
        var lines = store.ReadLines();
        var plans = store.Chapters.SelectMany(chapter => chapter.Levels).ToList();
        if (lines.Count != plans.Count) return [$"There are {lines.Count} records for {plans.Count} levels."];
        if (store.FindFault() is { } fault) return [fault];
        return plans.Select((plan, i) => (plan, line: lines[i])).AsParallel().AsOrdered()
            .SelectMany(level => FindFaults(level.plan, level.line).Select(fault => $"Level {level.plan.Number}, {level.plan.Name}: {fault}"));
    }

    public IEnumerable<string> FindFaults(LevelPlan plan, string line)
    {
        var (record, level) = records.Read(line);
        if (!level.IsValid)
        {
            yield return "the record cannot be read";
            yield break;
        }

        if (maker.Describe(plan, level.TileIcons.Count, level.Seeds) != line)
        {
            yield return "it is not what the plan says";
            yield break;
        }

        if (record.LayoutConfig!.TileIcons!.Sum() != level.CountCellsSupportingTileIcons()) yield return "the icons do not add up to the tiles";
        if (record.LayoutConfig.TileIcons!.Any(count => count % 3 != 0)) yield return "an icon does not come in threes";
        if (level.TileIcons.Count > LevelMaker.MaxIconTypes) yield return "it has too many kinds to tell apart";
        if (level.TileIcons.Count < LevelMaker.GetMinIconTypes(plan, level)) yield return "it has so few kinds that it plays itself";
        if (level.CountCellsOfType(TileType.Match4) != (level.Type == LevelType.Match4 ? 4 : 0)) yield return "it has a wrong number of match-four tiles";

        var teleporting = level.IterateFromTopToBottom(cell => cell.TileType == TileType.Teleporting).Select(cell => cell.Position).ToHashSet();
        var order = level.CustomDataTeleportingTiles?.PositionsOrder ?? [];
        if (!teleporting.SetEquals(order) || order.Count != teleporting.Count) yield return "the order of the teleporting tiles is not complete";

        if (Visibility.FindMostHidden(level) is { Share: > Visibility.MaxHidden } hidden) yield return $"{hidden.Share:P0} of the tile at {hidden.Position} are hidden when it is free";
        if (level.Seeds.Length < 2) yield return "it has too few tested deals";
        foreach (var seed in level.Seeds.Where(seed => !LevelMaker.IsMixed(level, seed))) yield return $"deal {seed} begins with little but one picture";
        foreach (var seed in level.Seeds.Where(seed => !LevelMaker.IsAlwaysWon(level, seed))) yield return $"a careful player loses deal {seed}";
    }
}
