/*
 * Times ten seconds of the largest level and weighs the memory that replaying it leaves behind.
 * Run lets the first ten seconds pass unmeasured, so that loading and compiling do not count. The
 * saved progress is written before the host starts, so that the game comes up with it.
 */
using Engine;
using Tiles;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks;

/// <summary>A whole game without a window, as the tests play it: thousands of seconds must pass in each run of theirs.</summary>
static class LevelBenchmark
{
    /// <summary>The one with the most tiles.</summary>
    const int LevelNumber = 150;

    const float Seconds = 10;

    public static void Run()
    {
        using var host = OpenLargestLevel();
        host.Advance(Seconds);

        var before = Stopwatch.GetTimestamp();
        host.Advance(Seconds);
        Figures.Print($"{Seconds} seconds of a level in a test", Stopwatch.GetElapsedTime(before).TotalMilliseconds, "ms", 50);

        // Twenty replays come before the baseline, so what is built up just once drops out of the
        // difference.
        var early = MemoryAfter(host, levels: 20);
        Figures.Print("memory that 180 more levels take", MemoryAfter(host, levels: 180) - early, "kB", 500);
    }

    /// <summary>Its play button has just been pressed.</summary>
    public static TestHost OpenLargestLevel(TestOptions? options = null)
    {
        var host = new TestHost(options);
        // 149 levels won make 150 the next one to play.
        host.App.Preferences.Set("tiles_last_level_won", LevelNumber - 1);
        host.App.Preferences.Set("TilesMapLastLevelUnlockShown", LevelNumber);
        host.Start(ProjectScene.Recipe);
        host.Advance(5);
        host.Click(host.App.Scenes.Find("Play")!);
        return host;
    }

    static double MemoryAfter(TestHost host, int levels)
    {
        for (var i = 0; i < levels; i++)
        {
            host.App.Scenes.Current!.Container.Get<GameProcess>().ReplayGame("Game_End", "");
            host.Advance(5);
        }

        // Collects fully first, so that garbage does not count, and turns bytes into kB.
        return GC.GetTotalMemory(forceFullCollection: true) / 1e3;
    }

    public static bool IsInGameScene(TestHost host) => host.App.Scenes.Current!.Name == TileGameScenes.GameScene;

    public static bool HasTiles(TestHost host) => host.App.Scenes.Current!.Root.Below<BaseTileView>().Any();
}
