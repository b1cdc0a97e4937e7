/*
 * Writes numbers as English text, whatever the current culture.
 */
using System.Globalization;

namespace Halvark;

public static class TextExtensions
{
    /// <summary>1st, 2nd, 3rd, 4th, 11th.</summary>
    public static string GetOrdinal(this int number)
    {
        // The last two digits single out the teens: 21 gives (1, 21) and "st", but 111 gives (1,
        // 11) and falls through to "th".
        var ending = (number % 10, number % 100) switch
        {
            (1, not 11) => "st",
            (2, not 12) => "nd",
            (3, not 13) => "rd",
            _ => "th",
        };
        return number.ToString(CultureInfo.InvariantCulture) + ending;
    }

    /// <summary>1,234,567.</summary>
    public static string GetDelimiterFormattedNumber(this long number) => number.ToString("n0", CultureInfo.InvariantCulture);
}
