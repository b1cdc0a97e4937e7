namespace Levels;

/// <summary>How many of its games a careless player should win. Hard levels stand out, and each chapter begins with a rest.</summary>
static class Difficulty
{
    const double HardFactor = 0.4;

    public static double GetTarget(LevelPlan plan)
    {
        var first = plan.Chapter.Levels[0].Number;
        var way = (double)(plan.Number - first) / plan.Chapter.Levels.Count;
        var (start, end) = plan.Chapter.Id switch
        {
            1 => (1.0, 0.8),
            2 => (0.85, 0.65),
            3 => (0.75, 0.5),
            4 => (0.65, 0.4),
            5 => (0.6, 0.35),
            _ => (0.55, 0.3),
        };
        return (start + (end - start) * way) * (plan.IsHard ? HardFactor : 1);
    }
}
