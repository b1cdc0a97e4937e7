using System.Globalization;

namespace Tiles;

/// <summary>Numbers and flags as events carry them.</summary>
static class AnalyticsText
{
    public static string Of(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>"True" or "False".</summary>
    public static string Of(bool flag) => flag.ToString();

    /// <summary>Whatever has not happened goes without a number.</summary>
    public static string OfCount(int count) => count >= 1 ? Of(count) : "";

    public static string OfMilliseconds(double seconds) => Of((long)Math.Round(seconds * 1000));
}
