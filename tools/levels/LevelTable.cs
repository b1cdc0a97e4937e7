using Tiles;

namespace Levels;

/// <summary>Prints what each level is like.</summary>
static class LevelTable
{
    const int GamesPerSeed = 20;

    public static void Print(IReadOnlyList<Level> levels)
    {
        Console.WriteLine("level  name                  type         tiles  layers  icons  won at random  carelessly  carefully");
        foreach (var line in levels.AsParallel().AsOrdered().Select(Describe)) Console.WriteLine(line);
    }

    static string Describe(Level level)
    {
        var tilesCount = level.CountCellsSupportingTileIcons() + level.CountCellsOfType(TileType.Match4);
        return $"{level.Id,5}  {level.Name,-20}  {level.Type,-11}  {tilesCount,5}  {level.Layers.Count,6}  {level.TileIcons.Count,5}  "
            + $"{Measure(random => new RandomPlayer(random)),13:P0}  {Measure(random => new CarelessPlayer(random)),10:P0}  {Measure(random => new CarefulPlayer(random)),9:P0}";

        double Measure(Func<Random, IPlayer> makePlayer) => Judge.Measure(level, level.Seeds, GamesPerSeed, makePlayer);
    }
}
