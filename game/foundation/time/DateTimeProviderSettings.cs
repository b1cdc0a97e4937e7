/*
 * Keeps the test clock's settings in preferences, from which DateTimeProvider calculates its
 * virtual time on each read. Property setters write through at once, and the Set methods change
 * one part of the override date by adding the difference to its current value.
 */
using Engine;

namespace Tiles;

/// <summary>The clock for testing. What is set here survives restarts.</summary>
public sealed class DateTimeProviderSettings(Clock clock)
{
    public const string KeyEnabled = "SystemDateTimeOverrideEnabled";
    public const string KeyDateTimeOverride = "SystemDateTimeOverride";
    public const string KeyTimeMultiplier = "SystemDateTimeMultiplier";
    public const string KeyTimeZoneModifier = "SystemDateTimeZoneModifier";
    public const string KeyTimeZoneIndex = "SystemDateTimeZoneIndex";

    readonly PreferenceValueBool isOverrideEnabled = new(KeyEnabled, false, forceSave: true);
    /// <summary>
    /// The default is the start of the local day. Since forceSave writes it at once, later starts
    /// read that same day instead of their own.
    /// </summary>
    readonly PreferenceValueDateTime dateTimeOverride = new(KeyDateTimeOverride, clock.LocalNow.Date, forceSave: true);
    readonly PreferenceValueInt timeMultiplier = new(KeyTimeMultiplier, 1, forceSave: true);
    readonly PreferenceValueInt timeZoneModifier = new(KeyTimeZoneModifier, 0, forceSave: true);
    readonly PreferenceValueInt timeZoneIndex = new(KeyTimeZoneIndex, 0, forceSave: true);

    public bool IsOverrideEnabled { get => isOverrideEnabled; set => isOverrideEnabled.Value = value; }

    public DateTime DateTimeOverride { get => dateTimeOverride; set => dateTimeOverride.Value = value; }

    /// <summary>
    /// Scales all time elapsed since DateTimeProvider was created: at 60, one real minute counts as
    /// an hour, and changing the value makes the virtual clock jump.
    /// </summary>
    public int TimeMultiplier { get => timeMultiplier; set => timeMultiplier.Value = value; }

    /// <summary>In hours.</summary>
    public int TimeZoneModifier { get => timeZoneModifier; set => timeZoneModifier.Value = value; }

    public int TimeZoneIndex { get => timeZoneIndex; set => timeZoneIndex.Value = value; }

    /// <summary>
    /// AddYears turns 29 February into 28 February when the target year isn't a leap year.
    /// </summary>
    public void SetYear(int year) => DateTimeOverride = DateTimeOverride.AddYears(year - DateTimeOverride.Year);

    /// <summary>
    /// A day the target month lacks becomes its last day, so the 31st moved to month 4 gives the
    /// 30th.
    /// </summary>
    public void SetMonth(int month) => DateTimeOverride = DateTimeOverride.AddMonths(month - DateTimeOverride.Month);

    /// <summary>A day beyond the month runs into the next one, a day below 1 into the one before.</summary>
    public void SetDay(int day) => DateTimeOverride = DateTimeOverride.AddDays(day - DateTimeOverride.Day);

    /// <summary>
    /// Hours outside 0 to 23 carry into the neighbouring day: 24 set at hour 23 adds one hour and
    /// gives hour 0 of the next day.
    /// </summary>
    public void SetHour(int hour) => DateTimeOverride = DateTimeOverride.AddHours(hour - DateTimeOverride.Hour);

    public void SetMinute(int minute) => DateTimeOverride = DateTimeOverride.AddMinutes(minute - DateTimeOverride.Minute);

    public void SetSecond(int second) => DateTimeOverride = DateTimeOverride.AddSeconds(second - DateTimeOverride.Second);
}
