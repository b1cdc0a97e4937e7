using System.Globalization;

namespace Benchmarks;

/// <summary>
/// What players wait for, and what the program costs while nobody touches it. It needs a real window, which only Linux
/// has without a display.
/// </summary>
static class PlayerBenchmark
{
    /// <summary>Less than elsewhere for what players wait for: much of it is time that passes alike on every machine.</summary>
    const double WaitTolerance = 1.25;

    /// <summary>
    /// More than elsewhere: a processor that is mostly asleep works at a pace of its own, and the same version takes twice as
    /// much an hour later. To draw what has not changed would take ten times as much.
    /// </summary>
    const double IdleTolerance = 3;

    public static void Run()
    {
        if (!OperatingSystem.IsLinux()) return;
        Published.Publish("tests/Benchmarks");

        // Whatever else runs on the machine can only make them worse, as do the popups of the first session.
        var best = new Dictionary<string, double>();
        Published.Run(".ci/play", ["tests/Benchmarks/sessions"], new Dictionary<string, string>(), line =>
        {
            if (line.Split(' ') is not [var name, var text] || !double.TryParse(text, CultureInfo.InvariantCulture, out var value)) return true;
            best[name] = Math.Min(value, best.GetValueOrDefault(name, double.MaxValue));
            return true;
        });

        Print("first frame after the process start", "first-frame", "s", 1, WaitTolerance);
        Print("first tap that is answered", "first-tap", "s", 1.8, WaitTolerance);
        Print("from Play to the first tile", "first-tile", "s", 1.2, WaitTolerance);
        Print("  its longest frame, in medians", "longest-frame", "", 3);
        Print("  from a win to the map, 1080 x 1920", "longest-frame-home", "", 3);
        Print("an idle home screen", "home-work", "% core", 3, IdleTolerance);
        Print("  with its drawing by software", "home-all", "% core", 4, IdleTolerance);
        Print("  its garbage", "home-garbage", "kB/s", 1000);
        Print("the largest level, idle", "level-work", "% core", 2, IdleTolerance);
        Print("  with its drawing by software", "level-all", "% core", 3, IdleTolerance);

        void Print(string what, string name, string unit, double target, double tolerance = Figures.Tolerance) =>
            Figures.Print(what, best.GetValueOrDefault(name, double.NaN), unit, target, tolerance);
    }
}
