/*
 * Turns stored levels into a text table, one row each, with shares of games won that come from
 * simulated play. Print runs Describe for the levels in parallel, and Describe has Judge play each
 * level with three kinds of players.
 */
using Tiles;

namespace Levels;

/// <summary>Prints what each level is like.</summary>
static class LevelTable
{
    const int GamesPerSeed = 20;

    public static void Print(IEnumerable<(LevelPlan Plan, Level Level)> levels)
    {
        Console.WriteLine("level  name                  type         tiles  layers  icons  won at random  carefully  carelessly, and after each defeat");
        // AsOrdered keeps the rows in play order although they are measured in parallel.
        foreach (var line in levels.AsParallel().AsOrdered().Select(level => Describe(level.Plan, level.Level))) Console.WriteLine(line);
    }

    static string Describe(LevelPlan plan, Level level)
    {
        var tilesCount = level.CountCellsSupportingTileIcons() + level.CountCellsOfType(TileType.Match4);
        var iconTypes = level.TileIcons.Count;
        var afterDefeats = Help.GetSteps(plan, iconTypes).Select(left => $"{Measure(left, random => new CarelessPlayer(random)),5:P0}");
        return $"{level.Id,5}  {level.Name,-20}  {level.Type,-11}  {tilesCount,5}  {level.Layers.Count,6}  {iconTypes,5}  "
            + $"{Measure(iconTypes, random => new RandomPlayer(random)),13:P0}  {Measure(iconTypes, random => new CarefulPlayer(random)),9:P0}  {string.Join("  ", afterDefeats)}";

        // The parameter hides the outer iconTypes, so that afterDefeats can measure the same level
        // with the other counts from GetSteps.
        double Measure(int iconTypes, Func<Random, IPlayer> makePlayer) => Judge.Measure(level, iconTypes, level.Seeds, GamesPerSeed, makePlayer);
    }
}
