/*
 * Turns dates into month numbers, month starts and culture-independent text.
 */
using System.Globalization;

namespace Halvark;

public static class HalvarkDateTimeExtensions
{
    /// <summary>A number that grows by one each month.</summary>
    public static int TotalMonth(this DateTime date) => date.Year * 12 + date.Month;

    /// <summary>
    /// The result is midnight with an unspecified kind, whatever the input's kind.
    /// </summary>
    public static DateTime FirstDayOfMonth(this DateTime date) => new(date.Year, date.Month, 1);

    public static string ToISODateString(this DateTime date) => date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
}
