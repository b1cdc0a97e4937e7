namespace Engine;

public static class RandomRange
{
    /// <summary>A number from a to b, both included.</summary>
    public static float Range(this Random random, float a, float b) => a + (b - a) * (float)random.NextDouble();

    /// <summary>A whole number from a to b, without b.</summary>
    public static int Range(this Random random, int a, int b) => b > a ? random.Next(a, b) : a;
}
