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

        PrintWait("first frame after the process start", "first-frame", "s", 1);
        PrintWait("first tap that is answered", "first-tap", "s", 1.8);
        PrintWait("from Play to the first tile", "first-tile", "s", 1.2);
        PrintWait("  its longest frame, in medians", "longest-frame", "", 3);
        PrintWait("  from a win to the map, 1080 x 1920", "longest-frame-home", "", 3);
        Print("an idle home screen", "home-work", "% core", 3);
        Print("  with its drawing by software", "home-all", "% core", 4);
        Print("  its garbage", "home-garbage", "kB/s", 1000);
        Print("the largest level, idle", "level-work", "% core", 2);
        Print("  with its drawing by software", "level-all", "% core", 3);

        void PrintWait(string what, string name, string unit, double target) => Figures.Print(what, Best(name), unit, target, WaitTolerance);

        void Print(string what, string name, string unit, double target) => Figures.Print(what, Best(name), unit, target);

        double Best(string name) => best.GetValueOrDefault(name, double.NaN);
    }
}
