namespace Benchmarks;

static class Figures
{
    /// <summary>Prints a figure beside its target.</summary>
    public static void Print(string what, double value, string unit, double target) =>
        Console.WriteLine($"{what,-36}{value,10:0.###} {unit,-6} target {target:0.###} {unit}{(value > target ? "  MISSED" : "")}");
}
