using Engine;

namespace Tiles;

/// <summary>The device's clock or, for testing, one that starts at a chosen time and runs at its own speed.</summary>
public sealed class DateTimeProvider(DateTimeProviderSettings settings, Clock clock) : IDateTimeProvider
{
    /// <summary>Between them others can still count some years on and back.</summary>
    static readonly DateTime Earliest = DateTime.UnixEpoch, Latest = new(9000, 1, 1);

    readonly float baseTimeStamp = (float)clock.Time;

    public DateTime CurrentDateTime => settings.IsOverrideEnabled ? VirtualTime : clock.LocalNow;

    public DateTime CurrentUtcDateTime => settings.IsOverrideEnabled ? VirtualTime : clock.GetUtcNow().UtcDateTime;

    DateTime VirtualTime
    {
        get
        {
            var start = settings.DateTimeOverride;
            var seconds = ((float)clock.Time - baseTimeStamp) * settings.TimeMultiplier + settings.TimeZoneModifier * 3600.0;
            return start.AddSeconds(Math.Clamp(seconds, (Earliest - start).TotalSeconds, (Latest - start).TotalSeconds));
        }
    }
}
