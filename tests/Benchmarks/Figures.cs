namespace Benchmarks;

static class Figures
{
    /// <summary>The targets are meant for a machine with eight cores that has nothing else to do.</summary>
    public const double Tolerance = 2;

    /// <summary>Prints a figure beside its target. One that is far off makes the run fail.</summary>
    public static void Print(string what, double value, string unit, double target, double tolerance = Tolerance)
    {
        Console.WriteLine($"{what,-38}{value,10:0.###} {unit,-6} target {target:0.###} {unit}{(value <= target ? "" : "  MISSED")}");
        if (!(value <= target * tolerance)) Environment.ExitCode = 1;
    }
}
