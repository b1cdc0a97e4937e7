using Engine;
using Tiles;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks;

/// <summary>A whole game without a window, as the tests play it: thousands of seconds must pass in each run of theirs.</summary>
static class LevelBenchmark
{
    const int LevelNumber = 147;
    const float Seconds = 10;

    public static void Run()
    {
        using var host = new TestHost();
        host.App.Preferences.Set("tiles_last_level_won", LevelNumber - 1);
        host.Start(ProjectScene.Recipe);
        host.Advance(5);
        host.Click(host.App.Scenes.Find("Play")!);
        host.Advance(Seconds);

        var before = Stopwatch.GetTimestamp();
        host.Advance(Seconds);
        Figures.Print($"{Seconds} seconds of a level in a test", Stopwatch.GetElapsedTime(before).TotalMilliseconds, "ms", 50);
    }
}
