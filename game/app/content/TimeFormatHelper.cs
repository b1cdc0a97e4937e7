/*
 * Turns a remaining time into a short text of one or two units. Each formatter first raises
 * negative times to zero, then picks the units by the size of the whole span and prints them
 * through WithUnit, which takes the unit's text from the current language.
 */
using Engine;

namespace Tiles;

/// <summary>Short countdown texts with the units of the player's language.</summary>
public static class TimeFormatHelper
{
    public static string FormatScrapbookTime(TimeSpan timeSpan) => FormatEventRemaining(timeSpan);

    public static string FormatLiveOpsEventEndTime(TimeSpan timeSpan) => FormatEventRemaining(timeSpan);

    /// <summary>The largest unit alone; days are not counted.</summary>
    public static string FormatSegmentTime(TimeSpan timeSpan) => Positive(timeSpan) switch
    {
        { TotalSeconds: < 60 } time => Seconds(time),
        { TotalMinutes: < 60 } time => Minutes(time),
        var time => Hours(time),
    };

    /// <summary>Until midnight, or until the scrapbook ends if that comes first.</summary>
    public static TimeSpan GetRemainingDcTimeForToday(TimeSpan scrapbookTimeRemaining, IDateTimeProvider dateTimeProvider)
    {
        var now = dateTimeProvider.CurrentDateTime;
        // At 22:30 this is one and a half hours; a scrapbook with 40 minutes left then wins and 40
        // minutes are returned.
        var untilMidnight = now.Date.AddDays(1) - now;
        return untilMidnight < scrapbookTimeRemaining ? untilMidnight : scrapbookTimeRemaining;
    }

    /// <summary>
    /// The arms are tried from top to bottom, so each needs only an upper limit. 90 seconds give 01
    /// minutes and 30 seconds, 25 hours give 01 days and 01 hours, and from seven days on the days
    /// stand alone.
    /// </summary>
    static string FormatEventRemaining(TimeSpan timeSpan) => Positive(timeSpan) switch
    {
        { TotalSeconds: < 60 } time => Seconds(time),
        { TotalMinutes: < 60 } time => $"{Minutes(time)} {Seconds(time)}",
        { TotalHours: < 24 } time => $"{Hours(time)} {Minutes(time)}",
        { TotalDays: < 7 } time => $"{Days(time)} {Hours(time)}",
        var time => Days(time),
    };

    /// <summary>
    /// A countdown that has run out shows 00 seconds instead of a negative number.
    /// </summary>
    static TimeSpan Positive(TimeSpan timeSpan) => timeSpan < TimeSpan.Zero ? TimeSpan.Zero : timeSpan;

    static string Days(TimeSpan time) => WithUnit(time.Days, "timer/days");

    static string Hours(TimeSpan time) => WithUnit(time.Hours, "timer/hours");

    /// <summary>
    /// Takes the minutes left over after whole hours, so 90 minutes give 30 here, beside the 01 of
    /// Hours.
    /// </summary>
    static string Minutes(TimeSpan time) => WithUnit(time.Minutes, "timer/minutes");

    static string Seconds(TimeSpan time) => WithUnit(time.Seconds, "timer/seconds");

    /// <summary>
    /// Pads to at least two digits; the translated unit follows with no space.
    /// </summary>
    static string WithUnit(int value, string term) => $"{value:00}{App.Current.Language.Translate(term)}";
}
