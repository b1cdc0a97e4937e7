using System.Diagnostics;
using Benchmarks;

var benchmarks = new Dictionary<string, Action>
{
    ["board"] = BoardBenchmark.Run,
    ["paths"] = PathBenchmark.Run,
    ["sorting"] = SortingBenchmark.Run,
    ["analytics"] = AnalyticsBenchmark.Run,
    ["tests"] = TestBenchmark.Run,
    ["work"] = FrameBenchmark.MeasureWork,
    ["map"] = MapBenchmark.MeasureOpening,
    ["dragging"] = MapBenchmark.MeasureDragging,
    ["scrapbook"] = ScrapbookBenchmark.Run,
    ["drawing"] = FrameBenchmark.MeasureDrawing,
    ["memory"] = MemoryBenchmark.Run,
    ["player"] = PlayerBenchmark.Run,
};
if (args is ["session"])
{
    PlayerSession.Run();
    return;
}

if (args is ["session", "large"])
{
    PlayerSession.RunLarge();
    return;
}

if (args is [var wanted])
{
    benchmarks[wanted]();
    return;
}

// Each in a process of its own, so that none disturbs the others, and a missed one once more: something else may have run beside it.
foreach (var name in benchmarks.Keys)
{
    if (!Measure(name) && !Measure(name)) Environment.ExitCode = 1;
}

static bool Measure(string name)
{
    var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Benchmarks"), [name]);

    // With a driver that draws nothing only our own work is left. It reads the variable when its process starts.
    if (name is "work" or "dragging" or "scrapbook") start.Environment["GALLIUM_NOOP"] = "1";
    using var benchmark = Process.Start(start)!;
    benchmark.WaitForExit();
    return benchmark.ExitCode == 0;
}
