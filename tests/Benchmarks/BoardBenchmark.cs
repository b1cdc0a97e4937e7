/*
 * Takes its figures from one generated level: the time to deal a board, the time and garbage of a
 * tap that completes a match, and the time of 10,000 games. Level and taps come from fixed seeds,
 * so that runs can be compared. Run plays 500 games first, so that the code is compiled and warm
 * before anything is measured.
 */
using Tiles;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks;

/// <summary>Levels are judged by playing them thousands of times, so a game must cost next to nothing.</summary>
static class BoardBenchmark
{
    /// <summary>
    /// Divisible by three, the size of a set: 67 sets.
    /// </summary>
    const int TilesCount = 201;
    const int IconsCount = 12;

    public static void Run()
    {
        var level = MakeLevel();
        Play(level, games: 500);

        var dealing = Stopwatch.StartNew();
        const int deals = 1000;
        for (var seed = 0; seed < deals; seed++) _ = new HeadlessGame(level, seed);
        Figures.Print($"deal a board of {TilesCount} tiles", dealing.Elapsed.TotalMilliseconds / deals, "ms", 1);

        var (time, bytes) = MeasureTaps(level);
        Figures.Print("tap that completes a match", time, "us", 20);
        Figures.Print("garbage of such a tap", bytes, "bytes", 500);

        var playing = Stopwatch.StartNew();
        Play(level, games: 10_000);
        Figures.Print("10,000 games by random taps", playing.Elapsed.TotalSeconds, "s", 10);
    }

    static void Play(Level level, int games)
    {
        var random = new Random(1);
        var free = new List<Tile>();
        for (var seed = 0; seed < games; seed++)
        {
            new HeadlessGame(level, seed).Play(game =>
            {
                free.Clear();
                free.AddRange(game.SelectableTiles);
                // With nothing to select the answer is null, because random.Next(0) gives 0 and
                // indexing the empty list would throw.
                return free.Count == 0 ? null : free[random.Next(free.Count)];
            });
        }
    }

    /// <summary>Clears boards icon by icon and measures each third tap alone.</summary>
    static (double microseconds, double bytes) MeasureTaps(Level level)
    {
        var (ticks, bytes, taps) = (0L, 0L, 0);
        for (var seed = 0; seed < 200; seed++)
        {
            var game = new HeadlessGame(level, seed);
            // Cuts the tiles of each icon into threes and drops an incomplete rest: seven tiles
            // give two sets. ToList settles the sets before any tile leaves the board.
            foreach (var set in game.Game.Board.GroupBy(tile => tile.TileIcon).SelectMany(icon => icon.Chunk(3)).Where(set => set.Length == 3).ToList())
            {
                // The first two go to the hand unmeasured. Sets are formed without regard to what
                // covers a tile, hence ignoreTilesAbove.
                foreach (var tile in set[..2]) game.Game.MoveToHand(tile, ignoreTilesAbove: true, clickedByPlayer: false, moveImmediate: false);
                // Bytes are read before the clock here and after it below, so reading them stays
                // out of the measured time.
                var (bytesBefore, before) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
                game.Game.MoveToHand(set[2], ignoreTilesAbove: true, clickedByPlayer: true, moveImmediate: false);
                ticks += Stopwatch.GetTimestamp() - before;
                bytes += GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
                taps++;
            }
        }
        // With 1e9 ticks a second, 5,000,000 ticks over 1,000 taps make 5 microseconds a tap.
        return (ticks * 1e6 / Stopwatch.Frequency / taps, (double)bytes / taps);
    }

    static Level MakeLevel()
    {
        var random = new Random(5);
        var level = new Level { Id = 1 };
        for (var layer = 0; layer < 8; layer++) level.AddNewLayerToTop(shouldUpdateLevelDetails: true);
        var cells = level.Layers.SelectMany(layer => layer.Cells).ToArray();
        // Shuffling the cells of all layers and taking the first ones scatters the tiles without
        // using a cell twice.
        random.Shuffle(cells);
        foreach (var cell in cells.Take(TilesCount)) cell.TileType = TileType.ClassicTile;
        level.LevelDetails.TileIconsCount.Value = IconsCount;
        return level;
    }
}
