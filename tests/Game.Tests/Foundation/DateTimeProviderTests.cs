/*
 * Checks the provider of the current time against the host's clock, first without and then with an
 * override for testing. Settings and provider share that clock, so advancing the host moves the
 * overridden time as well.
 */
using Engine;

namespace Tiles.Tests;

public class DateTimeProviderTests : IDisposable
{
    readonly TestHost host = new();
    readonly DateTimeProviderSettings settings;
    readonly DateTimeProvider provider;

    public DateTimeProviderTests()
    {
        host.Frame(1);
        settings = new(host.App.Clock);
        provider = new(settings, host.App.Clock);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Normally_it_is_now()
    {
        Assert.Equal(host.App.Clock.GetUtcNow().UtcDateTime, provider.CurrentUtcDateTime);
        Assert.Equal(host.App.Clock.GetLocalNow().DateTime, provider.CurrentDateTime);
        // Before anything is set, the override holds today's local date at midnight.
        Assert.Equal(host.App.Clock.GetLocalNow().Date, settings.DateTimeOverride);
    }

    [Fact]
    public void The_clock_for_testing_runs_at_its_own_speed()
    {
        settings.IsOverrideEnabled = true;
        settings.DateTimeOverride = new(2024, 3, 10, 8, 0, 0);
        settings.TimeMultiplier = 60;
        settings.TimeZoneModifier = 2;

        host.Advance(10);

        // 10 seconds at 60 times the speed are 10 minutes. Added to 8:00 and the 2 hours of the
        // zone, they make 10:10.
        Assert.Equal(new(2024, 3, 10, 10, 10, 0), provider.CurrentDateTime, TimeSpan.FromMilliseconds(10));
        // With the override on, the zone modifier goes into both times, so they don't differ.
        Assert.Equal(provider.CurrentDateTime, provider.CurrentUtcDateTime);
    }

    [Theory]
    [InlineData(int.MaxValue, int.MaxValue)]
    [InlineData(int.MinValue, int.MinValue)]
    public void Whatever_is_set_the_clock_goes_on(int hours, int multiplier)
    {
        (settings.IsOverrideEnabled, settings.TimeZoneModifier, settings.TimeMultiplier) = (true, hours, multiplier);
        // Hours of this size reach far beyond what a DateTime can hold, so adding them unchecked
        // would throw.
        host.Advance(1);
        // The two dates can't be equal. What counts is that AddYears throws outside the years 1 to
        // 9999, so the clock has to stay 100 years clear of both ends.
        Assert.NotEqual(provider.CurrentDateTime.AddYears(100), provider.CurrentDateTime.AddYears(-100));
    }

    [Fact]
    public void Setting_one_part_keeps_the_others()
    {
        settings.DateTimeOverride = new(2024, 1, 31, 8, 30, 0);
        // February has no 31st, so the day is cut to 29 in the leap year 2024, and to 28 once the
        // year is 2025.
        settings.SetMonth(2);
        Assert.Equal(new(2024, 2, 29, 8, 30, 0), settings.DateTimeOverride);

        settings.SetYear(2025);
        Assert.Equal(new(2025, 2, 28, 8, 30, 0), settings.DateTimeOverride);

        // Day 0 rolls back to the last day of the month before, and hour 25 below rolls on to 1:00
        // of the next day.
        settings.SetDay(0);
        Assert.Equal(new(2025, 1, 31, 8, 30, 0), settings.DateTimeOverride);

        settings.SetHour(25);
        Assert.Equal(new(2025, 2, 1, 1, 30, 0), settings.DateTimeOverride);
    }
}
