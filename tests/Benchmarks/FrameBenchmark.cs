using System.Diagnostics;
using Engine;
using Engine.Tests;

namespace Benchmarks;

/// <summary>Frames of the specimen scene, which shows every feature of the engine at once.</summary>
static class FrameBenchmark
{
    const int FramesCount = 600;

    /// <summary>With a driver that draws nothing only our own work is left.</summary>
    public const string NoDrawing = "GALLIUM_NOOP";

    public static void Run()
    {
        var isOwnWork = Environment.GetEnvironmentVariable(NoDrawing) == "1";
        using var host = new TestHost();
        host.Start(Specimen.Recipe);
        Offscreen.Play(Ambient.Get<Renderer>(), host.App.Screen.Size, draw =>
        {
            var times = new double[FramesCount];
            for (var i = -120; i < FramesCount; i++)
            {
                var before = Stopwatch.GetTimestamp();
                host.Frame(1 / 60.0);
                draw();
                if (i >= 0) times[i] = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
            }

            Array.Sort(times);
            if (isOwnWork) Figures.Print("our own work for a frame", times[FramesCount / 2], "ms", 2);
            else Figures.Print("frame drawn by software", times[FramesCount / 2], "ms", 1000 / 60.0);
        });
        if (!isOwnWork) Figures.Print("most memory with the specimen scene", Process.GetCurrentProcess().PeakWorkingSet64 / 1e6, "MB", 250);
    }
}
