/*
 * Builds a tab that edits the overriding date and time one part at a time through the settings.
 * The fields start from the stored override, while the text below them shows what the time
 * provider returns now, so the two can differ until the app is restarted.
 */
using System.Globalization;
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Lets testers travel in time.</summary>
public sealed class DebugViewDateTimeModel(DateTimeProviderSettings settings, IDateTimeProvider dateTimeProvider) : IDebugViewModel
{
    public DebugViewTabOrder TabOrder => DebugViewTabOrder.DateTime;

    public bool IsOnlyDebugMode => true;

    public string TabName => "DateTime";

    public bool ShouldShow => true;

    public IReadOnlyList<IElementModel> GetView()
    {
        // One copy serves all six fields, so they belong to the same moment.
        var time = settings.DateTimeOverride;
        return
        [
            Lines.Switch("Override Current Time", settings.IsOverrideEnabled, isOn => settings.IsOverrideEnabled = isOn),
            Lines.Number("Year", time.Year, settings.SetYear),
            Lines.Number("Month", time.Month, settings.SetMonth),
            Lines.Number("Day", time.Day, settings.SetDay),
            Lines.Number("Hour", time.Hour, settings.SetHour),
            Lines.Number("Minute", time.Minute, settings.SetMinute),
            Lines.Number("Second", time.Second, settings.SetSecond),
            Lines.Number("Time Multiplier", settings.TimeMultiplier, value => settings.TimeMultiplier = value),
            Lines.Number("Time Zone Modifier", settings.TimeZoneModifier, value => settings.TimeZoneModifier = value),
            Lines.Text(GetOverrideTimeString()),
            Lines.Text("When you have set up DateTime, restart the app to override."),
            Lines.Text("Changing Time Multiplier and Time Zone Modifier will override the set up time."),
        ];
    }

    /// <summary>
    /// The text is made once with the view and does not tick. The invariant culture keeps "/" and
    /// ":" as written, since in a custom format they stand for the separators of the culture.
    /// </summary>
    string GetOverrideTimeString() => "Overridden Current Time: "
        + (settings.IsOverrideEnabled ? dateTimeProvider.CurrentDateTime.ToString("dd/MM/yyyy - HH:mm:ss", CultureInfo.InvariantCulture) : "Not Enabled");
}
