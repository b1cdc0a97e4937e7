namespace Levels;

/// <summary>
/// How many of its games a careless player should win. It gets harder in waves: up to a
/// hard level, then a rest.
/// </summary>
static class Difficulty
{
    /// <summary>What is won more often does not deserve to be marked as hard.</summary>
    public const double MaxHardShare = 0.4;

    const double HardFactor = 0.4;

    /// <summary>Other levels stay clear of the hard ones, however late they come.</summary>
    public const double MinPlainShare = 0.53;

    const int RestLevels = 3;

    public static double GetTarget(LevelPlan plan)
    {
        var first = plan.Chapter.Levels[0].Number;
        var way = (double)(plan.Number - first) / plan.Chapter.Levels.Count;
        var (start, end) = plan.Chapter.Id switch
        {
            _ when plan.Chapter.IsPicture => (0.9, 0.6),
            1 => (1.0, 0.8),
            2 => (0.85, 0.65),
            3 => (0.75, 0.5),
            4 => (0.65, 0.4),
            5 => (0.6, 0.35),
            _ => (0.55, 0.3),
        };
        var share = start + (end - start) * way;
        return plan.IsHard ? share * HardFactor : Math.Max(share + (1 - share) * GetRest(plan) / 2, MinPlainShare);
    }

    /// <summary>1 at the start of a chapter and right after a hard level, then less and less.</summary>
    static double GetRest(LevelPlan plan)
    {
        var levelsBefore = plan.Number - plan.Chapter.Levels[0].Number;
        var levelsSinceHard = plan.Chapter.Levels.Take(levelsBefore).Reverse().TakeWhile(level => !level.IsHard).Count();
        return Math.Max(0, 1 - (double)levelsSinceHard / RestLevels);
    }
}
