/*
 * Reads well-known entries out of an event's Data and turns a pipeline event into the Event that
 * the trackers and the upload take.
 */
using System.Globalization;

namespace Halvark;

public static class AnalyticsEventExtensions
{
    /// <summary>Null when the event has no argument.</summary>
    public static string? GetArgumentType(this AnalyticsEvent e) => e.Data.GetValueOrDefault("argument_type") as string;

    /// <summary>
    /// A value that is not a string gives null here, while ToEvent converts it to text.
    /// </summary>
    public static string? GetArgumentValue(this AnalyticsEvent e) => e.Data.GetValueOrDefault("argument_value") as string;

    /// <summary>In the form that the trackers take.</summary>
    internal static Event ToEvent(this AnalyticsEvent e)
    {
        return new()
        {
            Name = e.Name,
            GameType = Text("game_type"),
            ScreenName = Text("screen_name"),
            ArgumentType = Text("argument_type"),
            ArgumentValue = Text("argument_value"),
            Subgame = Text("subgame"),
            Payload = e.Payload.Count == 0 ? null : e.Payload,
        };

        // A missing key and a null value both give null. The invariant culture writes 1.5 as "1.5"
        // on systems with a decimal comma too.
        string? Text(string key) => e.Data.GetValueOrDefault(key) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;
    }
}
