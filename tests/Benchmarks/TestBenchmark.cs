using System.Diagnostics;

namespace Benchmarks;

/// <summary>A whole game without a window, as the tests play it: thousands of seconds must pass in each run of theirs.</summary>
static class TestBenchmark
{
    const float Seconds = 10;

    public static void Run()
    {
        using var player = new LevelPlayer(LevelPlayer.LargestLevel);
        player.PressPlay();
        player.Host.Advance(Seconds);

        var before = Stopwatch.GetTimestamp();
        for (var i = 0; i < Seconds; i++)
        {
            player.TapTile();
            player.Host.Advance(1);
        }

        Figures.Print($"{Seconds} seconds of a level in a test", Stopwatch.GetElapsedTime(before).TotalMilliseconds, "ms", 100);
    }
}
