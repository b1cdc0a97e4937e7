/*
 * Measures time and garbage of single frames and reports their medians. Play turns a host into a
 * delegate that runs, draws and times one frame; PlaySpecimen and PlayLevel set up the scenes and
 * pass that delegate on. Measure calls it for the warm-up and then for the frames that count.
 */
using System.Diagnostics;
using Engine;
using Engine.Tests;

namespace Benchmarks;

/// <summary>Frames of the specimen scene, which shows every feature of the engine at once, and of the largest level.</summary>
static class FrameBenchmark
{
    const int FramesCount = 600;
    const int WarmUpCount = 120;

    /// <summary>From the first cloud to the last bolt.</summary>
    const int StormFramesCount = 150;
    const double FrameLength = 1 / 60.0;
    /// <summary>
    /// About 16.7, the share of one frame at 60 a second.
    /// </summary>
    public const double FrameMilliseconds = 1000 * FrameLength;

    /// <summary>For a driver that draws nothing.</summary>
    public static void MeasureWork()
    {
        PlaySpecimen(frame =>
        {
            var (median, garbage) = Measure(frame);
            Figures.Print("our own work for a frame", median, "ms", 2);
            Figures.Print("garbage of most frames", garbage, "bytes", 0);
        });
        PlayLevel();
    }

    public static void MeasureDrawing()
    {
        PlaySpecimen(frame => Figures.Print("frame drawn by software", Measure(frame).Median, "ms", FrameMilliseconds));
        // The peak covers the whole life of the process, so whatever ran in it earlier counts too.
        Figures.Print("most memory with the specimen scene", Process.GetCurrentProcess().PeakWorkingSet64 / 1e6, "MB", 250);
    }

    static void PlaySpecimen(Action<Func<double>> measure)
    {
        using var host = new TestHost();
        host.Start(Specimen.Recipe);
        Play(host, measure);
    }

    static void PlayLevel()
    {
        using var player = new LevelPlayer(LevelPlayer.LargestLevel, new() { WorksBesideFrames = true });
        Play(player.Host, frame =>
        {
            player.PressPlay();
            // About 300 frames go by unmeasured once the tiles are there.
            for (var seconds = 0.0; seconds < 5; seconds += FrameLength) frame();
            var frames = 0;
            var (median, garbage) = Measure(() =>
            {
                // Taps before every twentieth frame, those of the warm-up included. The tap is
                // outside the time that the frame returns but inside its garbage, where one frame
                // in twenty hardly moves the median.
                if (frames++ % 20 == 0) player.TapTile();
                return frame();
            });
            Figures.Print("our own work in the largest level", median, "ms", 2);
            Figures.Print("garbage of most of its frames", garbage, "bytes", 0);

            // Measured at once and without warm-up, since the storm lasts only about as long as
            // the frames counted.
            player.StartStorm();
            (median, garbage) = Measure(frame, StormFramesCount, warmUpCount: 0);
            Figures.Print("our own work in a storm over it", median, "ms", 2);
            Figures.Print("garbage of most frames of the storm", garbage, "bytes", 0);
        });
    }

    /// <summary>Hands over an action that plays and draws one frame and tells its milliseconds.</summary>
    public static void Play(TestHost host, Action<Func<double>> play) => Offscreen.Play(Ambient.Get<Renderer>(), host.App.Screen.Size, draw => play(() =>
    {
        // The clock covers the host's frame and the drawing together, but not what the caller does
        // between frames.
        var before = Stopwatch.GetTimestamp();
        host.Frame(FrameLength);
        draw();
        return Stopwatch.GetElapsedTime(before).TotalMilliseconds;
    }));

    static (double Median, long Garbage) Measure(Func<double> frame, int framesCount = FramesCount, int warmUpCount = WarmUpCount)
    {
        for (var i = 0; i < warmUpCount; i++) frame();
        var (times, garbage) = (new double[framesCount], new long[framesCount]);
        for (var i = 0; i < framesCount; i++)
        {
            // Counts the allocations of this thread alone; work on other threads does not show.
            var before = GC.GetAllocatedBytesForCurrentThread();
            times[i] = frame();
            garbage[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // The arrays are sorted apart, so the two medians may stem from different frames. Of 600
        // values index 300 is taken, the upper of the middle two.
        Array.Sort(times);
        Array.Sort(garbage);
        return (times[framesCount / 2], garbage[framesCount / 2]);
    }
}
