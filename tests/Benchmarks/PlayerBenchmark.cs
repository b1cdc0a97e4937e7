using System.Globalization;

namespace Benchmarks;

/// <summary>
/// What players wait for, and what the program costs while nobody touches it. It needs a real window, which only Linux
/// has without a display.
/// </summary>
static class PlayerBenchmark
{
    /// <summary>Less than elsewhere: much of it is waiting, which takes as long on every machine.</summary>
    const double Tolerance = 1.25;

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

        Print("first frame after the process start", "first-frame", "s", 1);
        Print("first tap that is answered", "first-tap", "s", 1.8);
        Print("from Play to the first tile", "first-tile", "s", 1.2);
        Print("  its longest frame, in medians", "longest-frame", "", 3);
        Print("  from a win to the map, 1080 x 1920", "longest-frame-home", "", 3);
        Print("an idle home screen", "home-work", "% core", 3);
        Print("  with its drawing by software", "home-all", "% core", 4);
        Print("  its garbage", "home-garbage", "kB/s", 1000);
        Print("the largest level, idle", "level-work", "% core", 2);
        Print("  with its drawing by software", "level-all", "% core", 3);

        void Print(string what, string name, string unit, double target) =>
            Figures.Print(what, best.GetValueOrDefault(name, double.NaN), unit, target, Tolerance);
    }
}
