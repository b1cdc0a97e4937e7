using Tiles;

namespace Levels;

/// <summary>
/// Finds the number of icon types that makes a level as hard as planned, and deals that a careful player
/// always wins without power-ups, and that get easier with each defeat.
/// </summary>
sealed class LevelMaker(LevelBuilder builder, LevelRecords records)
{
    public const int SeedsCount = 6;
    public const int AttemptsPerSeed = 20;
    public const int GamesPerSeed = 200;

    /// <summary>More pictures than this are hard to tell apart on one board.</summary>
    public const int MaxIconTypes = 18;

    /// <summary>A hand of seven cannot fill up with three kinds. After the first level it must, or nobody needs help.</summary>
    public const int MinIconTypes = 4;

    /// <summary>With more tiles of each kind a board plays itself, however long it takes.</summary>
    const double MaxTilesPerIconType = 10;

    /// <summary>Among many deals there are always some that are this much easier than the others.</summary>
    const double Margin = 0.05;

    /// <summary>The share of the free tiles of a new board that may show the same picture.</summary>
    const double MaxAlike = 0.4;

    /// <summary>Of the games lost at one step of help, the next may lose so many again.</summary>
    const double MaxLostAgain = 0.85;

    /// <summary>Who wins this often needs no more help.</summary>
    const double EasyEnough = 0.95;

    const int TriedSeeds = 300;
    const int GamesPerTriedSeed = 80;

    static readonly int[] SampleSeeds = [.. Enumerable.Range(0, 80)];

    public string Make(LevelPlan plan)
    {
        var target = Difficulty.GetTarget(plan);
        var board = builder.Build(plan, MinIconTypes);
        if (Visibility.FindMostHidden(board) is { Share: > Visibility.MaxHidden } hidden) throw Fail($"hides too much of the free tile at {hidden.Position}");
        var minIconTypes = GetMinIconTypes(plan, board);
        for (var iconTypes = FindIconTypes(plan, target, minIconTypes); iconTypes >= minIconTypes; iconTypes--)
        {
            var (level, helpSteps) = (builder.Build(plan, iconTypes), Help.GetSteps(plan, iconTypes));
            var seeds = FindSeeds(level, helpSteps, target);
            if (seeds.Length < SeedsCount) continue;
            var shares = MeasureHelp(level, helpSteps, seeds, GamesPerSeed);
            if (IsMarkedRightly(plan, shares[0]) && IsHelped(shares)) return Describe(plan, iconTypes, seeds);
        }
        throw Fail("has no deals that can be won");

        InvalidDataException Fail(string reason) => new($"Level {plan.Number}, {plan.Name}, {reason}.");
    }

    /// <summary>The record of the level with these choices.</summary>
    public string Describe(LevelPlan plan, int iconTypes, int[] seeds)
    {
        var level = builder.Build(plan, iconTypes);
        level.Seeds = seeds;
        return records.Write(level, Prizes.OfLevel(plan));
    }

    public static int GetMinIconTypes(LevelPlan plan, Level board) => plan is { Number: 1, Chapter.IsPicture: false }
        ? MinIconTypes - 1
        : Math.Max(MinIconTypes, (int)Math.Ceiling(board.CountCellsSupportingTileIcons() / MaxTilesPerIconType));

    int FindIconTypes(LevelPlan plan, double target, int low)
    {
        var tilesCount = builder.Build(plan, low).CountCellsSupportingTileIcons();
        var high = Math.Min(MaxIconTypes, tilesCount / 3);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            var share = Judge.Measure(builder.Build(plan, middle), middle, SampleSeeds, 1, random => new CarelessPlayer(random));
            if (share >= target - Margin) low = middle;
            else high = middle - 1;
        }
        return low;
    }

    static int[] FindSeeds(Level level, int[] helpSteps, double target) =>
    [
        .. Enumerable.Range(1, TriedSeeds)
            .Where(seed => helpSteps.All(iconTypes => IsMixed(level, iconTypes, seed)) && helpSteps.All(iconTypes => IsAlwaysWon(level, iconTypes, seed)))
            .Select(seed => (seed, shares: MeasureHelp(level, helpSteps, [seed], GamesPerTriedSeed)))
            .Where(deal => IsHelped(deal.shares))
            .Take(4 * SeedsCount)
            .OrderBy(deal => Math.Abs(deal.shares[0] - target))
            .Take(SeedsCount)
            .Select(deal => deal.seed)
            .Order(),
    ];

    /// <summary>The share of games that a careless player wins at each step of help.</summary>
    public static double[] MeasureHelp(Level level, int[] helpSteps, int[] seeds, int gamesPerSeed) =>
        [.. helpSteps.Select(iconTypes => Judge.Measure(level, iconTypes, seeds, gamesPerSeed, random => new CarelessPlayer(random)))];

    /// <summary>Whether this share of won games is right for a level that is marked as hard, or that is not.</summary>
    public static bool IsMarkedRightly(LevelPlan plan, double share, double noise = 0)
    {
        var (min, max) = plan.IsHard ? (Difficulty.GetTarget(plan), Difficulty.MaxHardShare) : (Difficulty.MinPlainShare, 1);
        return share >= min - Margin - noise && share <= max + noise;
    }

    /// <summary>Whether each step helps, as far as it is needed.</summary>
    public static bool IsHelped(double[] shares, double noise = 0) => shares.Zip(shares.Skip(1))
        .All(step => step.Second >= EasyEnough - noise || 1 - step.Second <= MaxLostAgain * (1 - step.First) + noise);

    /// <summary>The icons run out one after the other while a board is dealt, so its top can end up showing little but one.</summary>
    public static bool IsMixed(Level level, int iconTypes, int seed)
    {
        var free = new HeadlessGame(level, seed, layoutFactory: new Help.LayoutFactory(iconTypes)).SelectableTiles.ToList();
        return free.CountBy(tile => tile.TileIcon).Max(kind => kind.Value) <= Math.Max(4, MaxAlike * free.Count);
    }

    /// <summary>Goals and teleports differ from attempt to attempt.</summary>
    public static bool IsAlwaysWon(Level level, int iconTypes, int seed) =>
        Enumerable.Range(0, AttemptsPerSeed).All(attempt => Judge.IsWon(level, iconTypes, seed, attempt, random => new CarefulPlayer(random)));
}
