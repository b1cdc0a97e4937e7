using System.Globalization;

namespace Benchmarks;

/// <summary>What the published program costs while nothing moves. It needs a real window, which only Linux has without a display.</summary>
static class IdleBenchmark
{
    public static void Run()
    {
        if (!OperatingSystem.IsLinux()) return;
        var figures = 0;
        Published.Run(".ci/play", ["tests/Benchmarks/idle"], new Dictionary<string, string>(), line =>
        {
            if (line.Split(' ') is not [("home" or "level") and var place, var own, var whole]) return true;
            var name = place == "home" ? "an idle home screen" : "the largest level, idle";
            Figures.Print(name, double.Parse(own, CultureInfo.InvariantCulture), "% core", 10);
            Figures.Print("  with its drawing by software", double.Parse(whole, CultureInfo.InvariantCulture), "% core", 25);
            figures++;
            return true;
        });
        if (figures < 2) throw new InvalidOperationException("The program could not be played.");
    }
}
