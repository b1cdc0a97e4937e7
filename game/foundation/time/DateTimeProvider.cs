using Engine;

namespace Tiles;

/// <summary>The device's clock or, for testing, one that starts at a chosen time and runs at its own speed.</summary>
public sealed class DateTimeProvider(DateTimeProviderSettings settings, Clock clock) : IDateTimeProvider
{
    readonly float baseTimeStamp = (float)clock.Time;

    public DateTime CurrentDateTime => settings.IsOverrideEnabled ? VirtualTime : clock.GetLocalNow().LocalDateTime;

    public DateTime CurrentUtcDateTime => settings.IsOverrideEnabled ? VirtualTime : clock.GetUtcNow().UtcDateTime;

    DateTime VirtualTime => settings.DateTimeOverride
        .AddSeconds(((float)clock.Time - baseTimeStamp) * settings.TimeMultiplier)
        .AddHours(settings.TimeZoneModifier);
}
