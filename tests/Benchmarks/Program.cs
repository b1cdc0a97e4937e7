using System.Diagnostics;
using Benchmarks;

if (args is ["frames"])
{
    FrameBenchmark.Run();
    return;
}

if (args is ["--analytics"])
{
    AnalyticsBenchmark.Run();
    return;
}

if (args is ["--start"])
{
    StartBenchmark.Run();
    return;
}

BoardBenchmark.Run();
AnalyticsBenchmark.Run();
LevelBenchmark.Run();
PlayFrames("1");
PlayFrames("0");
StartBenchmark.Run();

// The driver reads the variable when its process starts.
static void PlayFrames(string drawsNothing)
{
    var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Benchmarks"), "frames") { Environment = { [FrameBenchmark.NoDrawing] = drawsNothing } };
    using var frames = Process.Start(start)!;
    frames.WaitForExit();
    if (frames.ExitCode != 0) Environment.ExitCode = 1;
}
