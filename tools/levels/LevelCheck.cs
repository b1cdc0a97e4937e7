/*
 * Checks stored levels against the plan and replays their deals. FindFaults for a store first
 * compares the whole set, then checks each level in parallel with the overload for a single plan
 * and line. That one rebuilds the record through LevelMaker, looks at the rules of the board, and
 * at last lets the careful and the careless player play it. FindTwins is a separate pass that
 * compares boards with each other. Faults come back as text, and an empty result means that none
 * were found.
 */
using Tiles;

namespace Levels;

/// <summary>Proves stored levels: they are those of the plan, follow the rules, each of their deals can be won without power-ups, and each defeat makes them easier.</summary>
/// <param name="maker">Knows what the levels of the plan are like.</param>
/// <param name="records">Reads the stored ones.</param>
/// <param name="noise">How far the shares of won games may be off.</param>
sealed class LevelCheck(LevelMaker maker, LevelRecords records, double noise)
{
    /// <summary>
    /// The results are worked out only when the caller enumerates them, but in the order of the
    /// plan.
    /// </summary>
    public IEnumerable<string> FindFaults(ILevelStore store)
    {
        var lines = store.ReadLines();
        var plans = store.Chapters.SelectMany(chapter => chapter.Levels).ToList();
        // Plans and lines are matched by index, so the counts must agree before anything else is
        // looked at.
        if (lines.Count != plans.Count) return [$"There are {lines.Count} records for {plans.Count} levels."];
        if (store.FindFault() is { } fault) return [fault];
        return plans.Select((plan, i) => (plan, line: lines[i])).AsParallel().AsOrdered()
            .SelectMany(level => FindFaults(level.plan, level.line).Select(fault => $"Level {level.plan.Number}, {level.plan.Name}: {fault}"));
    }

    /// <summary>Boards that look like an earlier one, on the map or in a scrapbook.</summary>
    public IEnumerable<string> FindTwins(IEnumerable<string> lines)
    {
        // Each pair is compared once and reported under the later board. The work grows with the
        // square of the number: 100 boards take 4950 comparisons.
        var boards = lines.Select(line => records.Read(line).Level).Select(level => (level.Name, Likeness: new Likeness(level))).ToList();
        return boards.SelectMany((board, i) => boards.Take(i)
            .Where(earlier => board.Likeness.To(earlier.Likeness) > Likeness.Max)
            .Select(earlier => $"{board.Name} looks like {earlier.Name}"));
    }

    /// <summary>
    /// An unreadable record or one that differs from the plan ends the checks; the faults after
    /// those are collected together.
    /// </summary>
    public IEnumerable<string> FindFaults(LevelPlan plan, string line)
    {
        var (record, level) = records.Read(line);
        if (!level.IsValid)
        {
            yield return "the record cannot be read";
            yield break;
        }

        // The kinds and the seeds are what LevelMaker searched for, so they are taken from the
        // record and the rest is built anew. The text must match exactly: a change to the builder,
        // the prizes or the format can make stored levels fail here until they are made again.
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
        // The sets alone would miss a position that is listed twice: A, B, B equals the set of A
        // and B, but counts three.
        if (!teleporting.SetEquals(order) || order.Count != teleporting.Count) yield return "the order of the teleporting tiles is not complete";

        if (Visibility.FindMostHidden(level) is { Share: > Visibility.MaxHidden } hidden) yield return $"{hidden.Share:P0} of the tile at {hidden.Position} are hidden when it is free";
        if (level.Seeds.Length < 2) yield return "it has too few tested deals";

        var helpSteps = Help.GetSteps(plan, level.TileIcons.Count);
        // Each deal is tested at each step of help. A level of 10 kinds has the steps 10, 7 and 4,
        // so 6 seeds make 18 deals, each played 20 times by the careful player.
        foreach (var (iconTypes, seed) in helpSteps.SelectMany(iconTypes => level.Seeds.Select(seed => (iconTypes, seed))))
        {
            if (!LevelMaker.IsMixed(level, iconTypes, seed)) yield return $"deal {seed} with {iconTypes} kinds begins with little but one picture";
            if (!LevelMaker.IsAlwaysWon(level, iconTypes, seed)) yield return $"a careful player loses deal {seed} with {iconTypes} kinds";
        }

        // The first share belongs to the level's own kinds, the later ones to the steps after
        // defeats. The noise widens the limits of both checks below. Without it, a level won 60
        // percent of the time must reach 66 percent at the next step, as only 85 percent of the
        // losses may remain.
        var shares = LevelMaker.MeasureHelp(level, helpSteps, level.Seeds, LevelMaker.GamesPerSeed);
        if (!LevelMaker.IsMarkedRightly(plan, shares[0], noise)) yield return $"a careless player wins {shares[0]:P0}, which does not fit a level that is{(plan.IsHard ? "" : " not")} marked as hard";
        if (!LevelMaker.IsHelped(shares, noise)) yield return $"a defeat does not make it easier: a careless player wins {string.Join(", then ", shares.Select(share => $"{share:P0}"))}";
    }
}
