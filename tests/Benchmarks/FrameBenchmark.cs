using System.Diagnostics;
using Engine;
using Engine.Tests;

namespace Benchmarks;

/// <summary>Frames of the specimen scene, which shows every feature of the engine at once, and of the largest level.</summary>
static class FrameBenchmark
{
    const int FramesCount = 600;
    const int WarmUpCount = 120;
    const double FrameLength = 1 / 60.0;
    public const double FrameMilliseconds = 1000 * FrameLength;

    /// <summary>With a driver that draws nothing only our own work is left.</summary>
    public const string NoDrawing = "GALLIUM_NOOP";

    public static void Run()
    {
        var isOwnWork = Environment.GetEnvironmentVariable(NoDrawing) == "1";
        PlaySpecimen(isOwnWork);
        if (isOwnWork)
        {
            PlayLevel();
            MapBenchmark.Run();
            return;
        }

        Figures.Print("most memory with the specimen scene", Process.GetCurrentProcess().PeakWorkingSet64 / 1e6, "MB", 250);
    }

    static void PlaySpecimen(bool isOwnWork)
    {
        using var host = new TestHost();
        host.Start(Specimen.Recipe);
        Play(host, frame =>
        {
            var (median, garbage) = Measure(frame);
            if (!isOwnWork)
            {
                Figures.Print("frame drawn by software", median, "ms", 1000 * FrameLength);
                return;
            }

            Figures.Print("our own work for a frame", median, "ms", 2);
            Figures.Print("garbage of most frames", garbage, "bytes", 0);
        });
    }

    static void PlayLevel()
    {
        using var host = LevelBenchmark.OpenLargestLevel(new() { WorksBesideFrames = true });
        Play(host, frame =>
        {
            while (!LevelBenchmark.IsInGameScene(host)) frame();
            var start = 0.0;
            while (!LevelBenchmark.HasTiles(host)) start += Math.Max(frame(), 1000 * FrameLength);
            Figures.Print("from the scene's switch to the deal", start, "ms", 300);

            for (var seconds = 0.0; seconds < 5; seconds += FrameLength) frame();
            var (median, garbage) = Measure(frame);
            Figures.Print("our own work in the largest level", median, "ms", 2);
            Figures.Print("garbage of most of its frames", garbage, "bytes", 0);
        });
    }

    /// <summary>Hands over an action that plays and draws one frame and tells its milliseconds.</summary>
    public static void Play(TestHost host, Action<Func<double>> play) => Offscreen.Play(Ambient.Get<Renderer>(), host.App.Screen.Size, draw => play(() =>
    {
        var before = Stopwatch.GetTimestamp();
        host.Frame(FrameLength);
        draw();
        return Stopwatch.GetElapsedTime(before).TotalMilliseconds;
    }));

    static (double Median, long Garbage) Measure(Func<double> frame)
    {
        for (var i = 0; i < WarmUpCount; i++) frame();
        var (times, garbage) = (new double[FramesCount], new long[FramesCount]);
        for (var i = 0; i < FramesCount; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            times[i] = frame();
            garbage[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Array.Sort(times);
        Array.Sort(garbage);
        return (times[FramesCount / 2], garbage[FramesCount / 2]);
    }
}
